import { getDocumentAsync } from "expo-document-picker";
import { Image } from "react-native";
import { keepPicked } from "./sendFile";

/** A file that a person has chosen: on Android it still lies in another app. */
export interface PickedDocument {
  readonly uri: string;
  readonly name: string;
  /** Its media type, empty when the phone does not know it. */
  readonly type: string;
  /** 0 when a cloud does not tell it. */
  readonly size: number;
  /** In pixels, for pictures that the phone can draw. */
  readonly width?: number;
  readonly height?: number;
}

/** Lets a person choose files of any type. Fails when one of them can't be read. */
export async function pickDocuments(): Promise<readonly PickedDocument[]> {
  const { assets } = await getDocumentAsync({
    multiple: true,
    base64: false,
    // The app would stand still until all is copied, from a cloud as well.
    copyToCacheDirectory: false,
  }).catch((error: unknown) => {
    // Somebody has pressed the button twice.
    if (Object(error).code === "ERR_PICKING_IN_PROGRESS") return { assets: null };
    throw error;
  });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, mimeType, size }) => ({
      name,
      type: mimeType ?? "",
      size: size ?? 0,
      ...(mimeType?.startsWith("image/") && (await pixelSizeOf(uri))),
      // Comes last: there an iPhone finds no picture, as the address has no ending.
      uri: await keepPicked(uri),
    })),
  );
}

const pixelSizeOf = (uri: string) =>
  new Promise<Pick<PickedDocument, "width" | "height">>((resolve) => {
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      () => resolve({}),
    );
  });
