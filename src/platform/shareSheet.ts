import { Share } from "react-native";
import { untilInFront } from "./inFront";

/** Time enough for a sheet to open. */
const OPENING = 1000;

let lastOpening = Promise.resolve();

/** Offers all that an iPhone can do with a file: save it, send it, open it in another app. */
export async function openShareSheet(uri: string): Promise<void> {
  // Behind another app, or over a sheet that is still opening, nothing would show, nor ever fail.
  const turn = lastOpening.then(untilInFront);
  lastOpening = turn.then(() => new Promise((resolve) => setTimeout(resolve, OPENING)));
  await turn;
  await Share.share({ url: uri });
}
