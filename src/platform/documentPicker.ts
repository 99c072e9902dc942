import { getDocumentAsync } from "expo-document-picker";
import { Image } from "react-native";
import { keepPickedFile } from "./sendFile";

/** A file that the user has picked. On Android, the URI may refer to a file of another app. */
export interface PickedDocument {
  readonly uri: string;
  readonly name: string;
  /** Media type. Empty if the device doesn't know it. */
  readonly type: string;
  /** Size in bytes. 0 if a cloud storage app does not report it. */
  readonly size: number;
  /** Size in pixels, only for images that the device can decode. */
  readonly width?: number;
  readonly height?: number;
}

/** Lets the user choose files of any type. Rejects if a file can't be read. */
export async function pickDocuments(): Promise<readonly PickedDocument[]> {
  const { assets } = await getDocumentAsync({
    multiple: true,
    base64: false,
    // On Android, copying would freeze the app until all files are copied or downloaded.
    copyToCacheDirectory: false,
  }).catch((error: unknown) => {
    // Ignore a second press on the button while the file picker is already open.
    if (Object(error).code === "ERR_PICKING_IN_PROGRESS") return { assets: null };
    throw error;
  });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, mimeType, size }) => ({
      name,
      type: mimeType ?? "",
      size: size ?? 0,
      ...(mimeType?.startsWith("image/") && (await getImageSize(uri))),
      // On iOS, move the file last: `getImageSize` fails for the new URI, which has no extension.
      uri: await keepPickedFile(uri),
    })),
  );
}

const getImageSize = (uri: string) =>
  new Promise<Pick<PickedDocument, "width" | "height">>((resolve) => {
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      () => resolve({}),
    );
  });
