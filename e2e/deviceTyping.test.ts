import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test.each(["ios", "android"] as const)(
  "once a message is sent, only what is typed anew stays in the field, on %s",
  async (phone) => {
    const anna = await signIn(phone, "anna");
    // Right after a screen has opened, a second press on the same thing counts as a double tap.
    await new Promise((goOn) => setTimeout(goOn, 400));
    const field = "Message Website";
    const holds = (text: string) => until(async () => (await anna.textIn(field)) === text);
    await anna.type(field, "Open teh");
    await anna.see("Open teh"); // an iPhone corrects the word as the app takes it away
    await anna.press("Send");
    await holds("");
    await anna.type(field, "ok");
    await anna.press("Send");
    await anna.type(field, "okay");
    await holds("okay");
    await anna.press("Send");
    await anna.see("okay");
  },
);
