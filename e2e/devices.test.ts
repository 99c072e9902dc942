import type { Phone } from "@/platform/phone";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { startDevice, type Device } from "../test/device/Device";

let service: Awaited<ReturnType<typeof startService>>;
const devices: Device[] = [];
beforeAll(async () => {
  service = await startService(0);
});
afterAll(async () => {
  for (const device of devices) device.stop();
  await service.close();
});

async function signIn(phone: Phone, person: string) {
  const device = startDevice(phone, service.address);
  devices.push(device);
  await device.see("Sign in to Vendaro");
  await device.type("Email:", `${person}@vendaro.test`);
  await device.type("Password:", PASSWORD);
  await device.press("Sign in");
  await device.see("The new photos are here.");
  return device;
}

test("people on an iPhone and an Android phone sign in, write to each other and open a card", async () => {
  const anna = await signIn("ios", "anna");
  const mia = await signIn("android", "mia");

  await anna.type("Message Website", "Is it *done*?");
  await anna.press("Send");
  await mia.see("Is it done?");
  await mia.type("Message Website", "Yes :tada:");
  await mia.press("Send");
  await anna.see("Yes");

  for (const device of [anna, mia]) {
    await device.press("Board");
    await device.press("Plan the launch party");
    await device.see("Description");

    const again = device.restart();
    devices.push(again);
    await again.see("Is it done?");
  }
  expect(devices.flatMap(({ failures }) => failures)).toEqual([]);
});
