import { File, Paths } from "expo-file-system";
import { copyAsync } from "expo-file-system/legacy";
import { isIOS } from "./platformInfo";
import { randomUuid } from "./randomUuid";
import { waitForTransfer } from "./transfer";
import type { HttpResponse } from "./xhrRequest";

export interface LocalFile {
  readonly uri: string;
  /** Media type. Empty if the device doesn't know it. */
  readonly type: string;
  readonly size: number;
}

export type UploadResponse = Pick<HttpResponse, "status" | "statusText" | "url" | "text">;

/** Keeps a picked file available until it is sent. Returns the file's URI, which may be new. */
export async function keepPickedFile(uri: string): Promise<string> {
  if (!isIOS) return uri;
  // Move iOS's temporary copy, because the next picked file with the same name may overwrite it.
  const own = new File(Paths.cache, randomUuid());
  await new File(uri).move(own);
  return own.uri;
}

/** Calls `send` with the app's own copy of a picked file, and then deletes the copy. */
export async function withFileCopy<Picked extends LocalFile, Result>(
  picked: Picked,
  send: (own: Picked) => Promise<Result>,
): Promise<Result> {
  const source = new File(picked.uri);
  // On iOS, the picked file is already a copy. On Android, it may still be in cloud storage.
  const own = isIOS ? source : new File(Paths.cache, randomUuid());
  try {
    if (own !== source) await copy(source, own);
    return await send({ ...picked, uri: own.uri, size: own.size });
  } finally {
    deleteIfPossible(own);
  }
}

async function copy(source: File, own: File) {
  await source.copy(own);
  // On Android, `copy` copies nothing if the file is a stream from cloud storage. `copyAsync`
  // copies the whole stream, but blocks other native calls meanwhile, so use it only here.
  if (own.size === 0) await copyAsync({ from: source.uri, to: own.uri });
}

function deleteIfPossible(file: File) {
  try {
    file.delete();
  } catch {
    // Ignore the error: the upload may have succeeded, and the system deletes old cache files.
  }
}

/** Uploads a file with a PUT request. On iOS, this continues while the app is in the background. */
export async function sendFile(
  url: string,
  { uri, type }: LocalFile,
  stallTimeoutMs: number,
  onProgress: (part: number) => void,
): Promise<UploadResponse> {
  const { status, body } = await waitForTransfer(
    ({ signal, onActivity }) =>
      new File(uri).upload(url, {
        httpMethod: "PUT",
        headers: { "Content-Type": type || "application/octet-stream" },
        signal,
        onProgress({ bytesSent, totalBytes }) {
          onActivity();
          if (totalBytes > 0) onProgress(bytesSent / totalBytes);
        },
      }),
    stallTimeoutMs,
  );
  return { status, statusText: "", url, text: async () => body };
}
