import { getRecordedRequests } from "../test/control";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn, control } = devicesForTestFile();

test.each(["ios", "android"] as const)(
  "removes only the sent text from the message field when the user sends a message on %s",
  async (phone) => {
    const anna = await signIn(phone, "anna");
    const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));
    // For 400 ms after a screen opens, the app ignores a repeated press as a possible double tap.
    await wait(400);
    const field = "Message Website";
    const waitForText = (text: string) => until(async () => (await anna.textIn(field)) === text);
    // iOS autocorrects the last word when the app clears the text field.
    for (const message of ["Open teh", "So am i", "Wait im"]) {
      await anna.type(field, message);
      await anna.see(message);
      await anna.press("Send");
      await wait(100);
      await waitForText("");
    }
    await anna.type(field, "ok");
    await anna.press("Send");
    await anna.type(field, "okay");
    await waitForText("okay");
    await anna.press("Send");
    await anna.type(field, "!");
    // Press Send before the device has removed the previous message from the text field.
    await anna.press("Send");
    await anna.type(field, "ok");
    await waitForText("ok");
    await anna.press("Send");
    for (const letter of "ok") {
      await wait(100);
      await anna.type(field, letter);
    }
    await waitForText("ok");
    await anna.see("okay");
  },
);

test("saves an email address only when the user leaves the field", async () => {
  const device = await signIn("android", "anna");
  for (const button of ["Menu", "Hi Anna!", "Your account", "Profile settings"])
    await device.press(button);
  await device.type("Nickname:", "2");
  await device.type("Email:", ".example");
  device.moveTo("background");
  const findWrite = async (text: string) =>
    (await getRecordedRequests(control)).some(({ body }) => JSON.stringify(body)?.includes(text));
  await until(() => findWrite("anna2"));
  expect(await findWrite(".example")).toBe(false);

  device.moveTo("active");
  await device.pressReturn("Email:");
  await until(() => findWrite(".example"));
});
