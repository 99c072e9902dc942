import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test.each(["ios", "android"] as const)(
  "once a message is sent, only what is typed anew stays in the field, on %s",
  async (phone) => {
    const anna = await signIn(phone, "anna");
    const wait = (duration: number) => new Promise((goOn) => setTimeout(goOn, duration));
    // Right after a screen has opened, a second press on the same thing counts as a double tap.
    await wait(400);
    const field = "Message Website";
    const holds = (text: string) => until(async () => (await anna.textIn(field)) === text);
    // An iPhone corrects the last word as the app takes it away.
    for (const message of ["Open teh", "So am i", "Wait im"]) {
      await anna.type(field, message);
      await anna.see(message);
      await anna.press("Send");
      await wait(100);
      await holds("");
    }
    await anna.type(field, "ok");
    await anna.press("Send");
    await anna.type(field, "okay");
    await holds("okay");
    await anna.press("Send");
    await anna.type(field, "!");
    await anna.press("Send"); // the phone has not even shown yet that the message before is gone
    await anna.type(field, "ok");
    await holds("ok");
    await anna.press("Send");
    for (const letter of "ok") {
      await wait(100);
      await anna.type(field, letter);
    }
    await holds("ok");
    await anna.see("okay");
  },
);
