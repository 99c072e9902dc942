import type { LocalFile, UploadResponse } from "./sendFile";
import { sendXhrRequest } from "./xhrRequest";

// A browser can read a picked file directly, so no copy is needed.

export const keepPickedFile = async (uri: string): Promise<string> => uri;

export const withFileCopy = <Picked extends LocalFile, Result>(
  picked: Picked,
  send: (own: Picked) => Promise<Result>,
): Promise<Result> => send(picked);

export async function sendFile(
  url: string,
  { uri, type }: LocalFile,
  stallTimeoutMs: number,
  onProgress: (part: number) => void,
): Promise<UploadResponse> {
  const body = await (await fetch(uri)).blob();
  const headers = { "Content-Type": type || "application/octet-stream" };
  return sendXhrRequest(
    url,
    { method: "PUT", headers, credentials: "omit", body, onProgress },
    stallTimeoutMs,
  );
}
