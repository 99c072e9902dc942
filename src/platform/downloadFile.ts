import { Directory, File, Paths } from "expo-file-system";
import { Linking } from "react-native";
import { toSafeFileName, addCopyNumber } from "./fileName";
import { isIOS } from "./platformInfo";
import { randomUuid } from "./randomUuid";
import { openShareSheet } from "./shareSheet";
import { waitForTransfer } from "./transfer";

const DOWNLOAD_STALL_TIMEOUT_MS = 30_000;

/** Downloads a file. Resolves to whether the app has saved it in Android's Downloads folder. */
export const downloadFile = (name: string, url: string): Promise<boolean> =>
  isIOS ? downloadAndShare(toSafeFileName(name), url) : saveToDownloads(toSafeFileName(name), url);

/** Downloads a file on iOS and opens the share sheet, where the user can save or send it. */
async function downloadAndShare(name: string, url: string): Promise<boolean> {
  const folder = new Directory(Paths.cache, randomUuid());
  folder.create();
  try {
    const file = getFileInFolder(folder.uri, name);
    await downloadTo(file, url);
    await openShareSheet(file.uri);
  } finally {
    folder.delete();
  }
  return false;
}

async function saveToDownloads(name: string, url: string): Promise<boolean> {
  let file: File;
  try {
    file = createFileInDownloads(name);
  } catch {
    // Before Android 11, this app can't write to Downloads, so let the browser download the file.
    await Linking.openURL(url);
    return false;
  }
  try {
    await downloadTo(file, url);
  } catch (error) {
    file.delete();
    throw error;
  }
  return true;
}

/** Downloads with a task, because `downloadFileAsync` blocks other native calls on Android. */
const downloadTo = (file: File, url: string) =>
  waitForTransfer(
    ({ signal, onActivity }) =>
      File.createDownloadTask(url, file, { signal, onProgress: onActivity }).downloadAsync(),
    DOWNLOAD_STALL_TIMEOUT_MS,
  );

const DOWNLOADS_FOLDER_URI = "file:///sdcard/Download/";

/** Creates an empty file in Downloads. Adds a number to the name if it is already used. */
function createFileInDownloads(name: string): File {
  let copy = 0;
  // Check the size, because `exists` is false for files that other apps have created.
  while (getFileInFolder(DOWNLOADS_FOLDER_URI, addCopyNumber(name, copy)).size > 0) copy += 1;
  return new Directory(DOWNLOADS_FOLDER_URI).createFile(addCopyNumber(name, copy), null);
}

/** Encodes the name, because the library leaves some characters that Android refuses in a URI. */
const getFileInFolder = (folder: string, name: string) =>
  new File(`${folder}${encodeURIComponent(name)}`);
