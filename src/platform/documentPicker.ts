import { getDocumentAsync } from "expo-document-picker";
import { File } from "expo-file-system";
import { Image } from "react-native";

/** A file that a person has chosen, copied to where the app can read it until it is sent. */
export interface PickedDocument {
  readonly uri: string;
  readonly name: string;
  /** Its media type, empty when the phone does not know it. */
  readonly type: string;
  readonly size: number;
  /** In pixels, for pictures that the phone can draw. */
  readonly width?: number;
  readonly height?: number;
}

/** Lets a person choose files of any type. Fails when one of them can't be read. */
export async function pickDocuments(): Promise<readonly PickedDocument[]> {
  const { assets } = await getDocumentAsync({ multiple: true, base64: false }).catch((error) => {
    // Somebody has pressed the button twice.
    if (Object(error).code === "ERR_PICKING_IN_PROGRESS") return { assets: null };
    throw error;
  });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, mimeType, size }) => ({
      uri,
      name,
      type: mimeType ?? "",
      // What comes from another app's storage may not tell its size.
      size: size ?? new File(uri).size,
      ...(mimeType?.startsWith("image/") && (await pixelSizeOf(uri))),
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
