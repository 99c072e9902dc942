import { fileBody } from "./fileBody";
import { xhrRequest, type HttpAnswer } from "./xhrRequest";

export interface LocalFile {
  readonly uri: string;
  /** Empty when the phone does not know it. */
  readonly type: string;
}

/** Puts a file under an address. Neither needs nor sends the sign-in cookie. */
export const sendFile = async (
  url: string,
  { uri, type }: LocalFile,
  patience: number,
  onProgress: (part: number) => void,
): Promise<HttpAnswer> =>
  xhrRequest(
    url,
    {
      method: "PUT",
      headers: { "Content-Type": type || "application/octet-stream" },
      credentials: "omit",
      body: await fileBody(uri),
      onProgress,
    },
    patience,
  );
