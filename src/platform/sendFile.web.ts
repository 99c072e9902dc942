import type { LocalFile, UploadAnswer } from "./sendFile";
import { xhrRequest } from "./xhrRequest";

// A browser can read a picked file directly, so no copy is needed.

export const keepPicked = async (uri: string): Promise<string> => uri;

export const withOwnCopy = <Picked extends LocalFile, Result>(
  picked: Picked,
  send: (own: Picked) => Promise<Result>,
): Promise<Result> => send(picked);

export async function sendFile(
  url: string,
  { uri, type }: LocalFile,
  patience: number,
  onProgress: (part: number) => void,
): Promise<UploadAnswer> {
  const body = await (await fetch(uri)).blob();
  const headers = { "Content-Type": type || "application/octet-stream" };
  return xhrRequest(
    url,
    { method: "PUT", headers, credentials: "omit", body, onProgress },
    patience,
  );
}
