import type { PhonePlatform } from "@/platform/phone";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, type Control } from "../test/control";
import { startDevice, type Device, type StartOptions } from "../test/device/Device";
import { signIn as signInPerson } from "../test/otherUser";

/** Starts a local service for a test file. Returns functions that start simulated devices. */
export function devicesForTestFile() {
  jest.setTimeout(180_000); // long: each step has its own timeout with a clearer message
  let service: Awaited<ReturnType<typeof startService>>;
  const devices: Device[] = [];
  beforeAll(async () => {
    service = await startService(0);
  });
  afterEach(() => {
    const used = devices.splice(0);
    for (const device of used) device.stop();
    expect(used.flatMap(({ failures }) => failures)).toEqual([]);
  });
  afterAll(() => service.close());

  const watch = (device: Device) => {
    devices.push(device);
    return device;
  };
  const start = (phone: PhonePlatform) => watch(startDevice(phone, service.address));
  const control: Control = (lever, order) => createControl(service.address)(lever, order);
  return {
    control,
    start,
    /** Ends the app, and starts it again on the same device. */
    restart: (device: Device, how?: StartOptions) => watch(device.restart(how)),
    /** Signs in another user, without a simulated device. */
    signInElsewhere: (name: string) => signInPerson(service.address, name),
    signIn: async (phone: PhonePlatform, person: string, device = start(phone)) => {
      await device.see("Sign in to Vendaro");
      await device.type("Email:", `${person}@vendaro.test`);
      await device.type("Password:", PASSWORD);
      await device.press("Sign in");
      await device.see("The new photos are here.");
      return device;
    },
  };
}
