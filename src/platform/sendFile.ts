import { File, Paths } from "expo-file-system";
import { copyAsync } from "expo-file-system/legacy";
import { isIPhone } from "./platformInfo";
import { randomUuid } from "./randomUuid";
import { waitForTransfer } from "./transfer";
import type { HttpAnswer } from "./xhrRequest";

export interface LocalFile {
  readonly uri: string;
  /** Empty when the phone does not know it. */
  readonly type: string;
  readonly size: number;
}

export type UploadAnswer = Pick<HttpAnswer, "status" | "statusText" | "url" | "text">;

/** Gives the address at which a picked file waits until it is sent. */
export async function keepPicked(uri: string): Promise<string> {
  if (!isIPhone) return uri;
  // An iPhone has copied it, and may put the next file of that name in its place.
  const own = new File(Paths.cache, randomUuid());
  await new File(uri).move(own);
  return own.uri;
}

/** Gives a picked file to `send` as one of the app's own, which is gone after that. */
export async function withOwnCopy<Picked extends LocalFile, Result>(
  picked: Picked,
  send: (own: Picked) => Promise<Result>,
): Promise<Result> {
  const source = new File(picked.uri);
  // An iPhone has copied it already. On Android it lies in another app, maybe still in a cloud.
  const own = isIPhone ? source : new File(Paths.cache, randomUuid());
  try {
    if (own !== source) await copy(source, own);
    return await send({ ...picked, uri: own.uri, size: own.size });
  } finally {
    forget(own);
  }
}

async function copy(source: File, own: File) {
  await source.copy(own);
  // A cloud may give a file through a pipe, of which Android's library copies nothing. This reads it
  // to its end, but other calls to the phone wait for that, such as "Copy text".
  if (own.size === 0) await copyAsync({ from: source.uri, to: own.uri });
}

function forget(file: File) {
  try {
    file.delete();
  } catch {
    // What is sent is sent, and the phone clears these folders now and then.
  }
}

/** Puts a file under an address. An iPhone goes on with it while the app is not in front. */
export async function sendFile(
  url: string,
  { uri, type }: LocalFile,
  patience: number,
  onProgress: (part: number) => void,
): Promise<UploadAnswer> {
  const { status, body } = await waitForTransfer(
    ({ signal, onMove }) =>
      new File(uri).upload(url, {
        httpMethod: "PUT",
        headers: { "Content-Type": type || "application/octet-stream" },
        signal,
        onProgress({ bytesSent, totalBytes }) {
          onMove();
          if (totalBytes > 0) onProgress(bytesSent / totalBytes);
        },
      }),
    patience,
  );
  return { status, statusText: "", url, text: async () => body };
}
