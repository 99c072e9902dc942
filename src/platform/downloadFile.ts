import { Directory, File, Paths } from "expo-file-system";
import { Linking } from "react-native";
import { fileNameOf, numberedName } from "./fileName";
import { isIPhone } from "./platformInfo";
import { randomUuid } from "./randomUuid";
import { openShareSheet } from "./shareSheet";
import { waitForTransfer } from "./transfer";

const PATIENCE = 30_000;

/**
 * Downloads a file. Resolves to true if it is now in Android's Downloads folder. Resolves to false
 * on iOS, where the user chooses what to do with the file.
 */
export const downloadFile = (name: string, url: string): Promise<boolean> =>
  isIPhone ? offerFile(fileNameOf(name), url) : saveFile(fileNameOf(name), url);

/** Downloads a file on iOS and opens the share sheet, where the user can save or send it. */
async function offerFile(name: string, url: string): Promise<boolean> {
  const folder = new Directory(Paths.cache, randomUuid());
  folder.create();
  try {
    const file = fileIn(folder.uri, name);
    await fetchInto(file, url);
    await openShareSheet(file.uri);
  } finally {
    folder.delete();
  }
  return false;
}

async function saveFile(name: string, url: string): Promise<boolean> {
  let file: File;
  try {
    file = createDownload(name);
  } catch {
    // Before Android 11, only apps with a special permission can write to Downloads. This app lacks
    // it, so let the browser download the file.
    await Linking.openURL(url);
    return false;
  }
  try {
    await fetchInto(file, url);
  } catch (error) {
    file.delete();
    throw error;
  }
  return true;
}

/**
 * Downloads with a task. On Android, `downloadFileAsync` would block other native calls, such as
 * copying text, until the download has finished.
 */
const fetchInto = (file: File, url: string) =>
  waitForTransfer(
    ({ signal, onMove }) =>
      File.createDownloadTask(url, file, { signal, onProgress: onMove }).downloadAsync(),
    PATIENCE,
  );

const DOWNLOADS = "file:///sdcard/Download/";

/** Creates an empty file in Downloads. Adds a number to the name if it is already used. */
function createDownload(name: string): File {
  let copy = 0;
  // Check the size, because `exists` is false for files of other apps.
  while (fileIn(DOWNLOADS, numberedName(name, copy)).size > 0) copy += 1;
  return new Directory(DOWNLOADS).createFile(numberedName(name, copy), null);
}

/** Encodes the name, because the library misses some characters that Android refuses in a URI. */
const fileIn = (folder: string, name: string) => new File(`${folder}${encodeURIComponent(name)}`);
