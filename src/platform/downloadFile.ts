import { Directory, File, Paths } from "expo-file-system";
import { Linking } from "react-native";
import { fileNameOf, numberedName } from "./fileName";
import { isIPhone } from "./platformInfo";
import { randomUuid } from "./randomUuid";
import { openShareSheet } from "./shareSheet";
import { waitForTransfer } from "./transfer";

const PATIENCE = 30_000;

/** Saves a file on the phone, and tells whether it now lies among the phone's downloads. */
export const downloadFile = (name: string, url: string): Promise<boolean> =>
  isIPhone ? offerFile(fileNameOf(name), url) : saveFile(fileNameOf(name), url);

/** An iPhone leaves it to the person where a file goes. */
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
    // Before Android 11 this takes a permission, which the phone's browser has.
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

/** With `downloadFileAsync`, nobody could copy a text on Android until it is done. */
const fetchInto = (file: File, url: string) =>
  waitForTransfer(
    ({ signal, onMove }) =>
      File.createDownloadTask(url, file, { signal, onProgress: onMove }).downloadAsync(),
    PATIENCE,
  );

const DOWNLOADS = "file:///sdcard/Download/";

/** Creates an empty file, beside all that have the same name. */
function createDownload(name: string): File {
  let copy = 0;
  // Other apps' files do not `exist` for this one, but they have a size.
  while (fileIn(DOWNLOADS, numberedName(name, copy)).size > 0) copy += 1;
  return new Directory(DOWNLOADS).createFile(numberedName(name, copy), null);
}

/** The library by itself leaves some characters in an address that Android then refuses. */
const fileIn = (folder: string, name: string) => new File(`${folder}${encodeURIComponent(name)}`);
