import type { PhonePlatform } from "@/platform/phone";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, type Control } from "../test/control";
import { startDevice, type Device, type StartOptions } from "../test/device/Device";
import { signIn as signInPerson } from "../test/otherUser";

/** A local service for a test file, and phones that run the installed app. */
export function devicesForFile() {
  jest.setTimeout(180_000); // each step has a shorter limit of its own, which says what it waits for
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
    /** Ends the app, and starts it again. */
    restart: (device: Device, how?: StartOptions) => watch(device.restart(how)),
    /** Somebody else, on a phone that nobody watches. */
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
