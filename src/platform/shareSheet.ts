import { Share } from "react-native";
import { untilInFront } from "./inFront";

/** Time in milliseconds that a share sheet needs to open. */
const OPENING = 1000;

let lastOpening = Promise.resolve();

/** Opens the iOS share sheet, where the user can save a file, send it or open it in another app. */
export async function openShareSheet(uri: string): Promise<void> {
  // Wait until the app is in the foreground and the previous sheet has opened. Otherwise, iOS shows
  // no sheet and reports no error.
  const turn = lastOpening.then(untilInFront);
  lastOpening = turn.then(() => new Promise((resolve) => setTimeout(resolve, OPENING)));
  await turn;
  await Share.share({ url: uri });
}
