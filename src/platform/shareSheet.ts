import { Share } from "react-native";
import { waitForForeground } from "./foreground";

/** Time in milliseconds that a share sheet needs to open. */
const SHEET_OPENING_TIME_MS = 1000;

let previousSheetOpening = Promise.resolve();

/** Opens the iOS share sheet, where the user can save a file, send it or open it in another app. */
export async function openShareSheet(uri: string): Promise<void> {
  // Wait until the app is in the foreground and the previous sheet has opened. Otherwise, iOS shows
  // no sheet and reports no error.
  const turn = previousSheetOpening.then(waitForForeground);
  previousSheetOpening = turn.then(
    () => new Promise((resolve) => setTimeout(resolve, SHEET_OPENING_TIME_MS)),
  );
  await turn;
  await Share.share({ url: uri });
}
