import { Share } from "react-native";
import { waitForForeground } from "./foreground";

/** Time in milliseconds that a share sheet needs to open. */
const SHEET_OPENING_TIME_MS = 1000;

let previousSheetOpening = Promise.resolve();

/** Opens the iOS share sheet, where the user can save a file, send it or open it in another app. */
export async function openShareSheet(uri: string): Promise<void> {
  // iOS shows no sheet while the app is in the background or the previous sheet is still opening.
  const turn = previousSheetOpening.then(waitForForeground);
  previousSheetOpening = turn.then(
    () => new Promise((resolve) => setTimeout(resolve, SHEET_OPENING_TIME_MS)),
  );
  await turn;
  await Share.share({ url: uri });
}
