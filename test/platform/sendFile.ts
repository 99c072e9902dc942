import type { LocalFile, UploadResponse } from "@/platform/sendFile";

export { keepPickedFile, withFileCopy } from "@/platform/sendFile.web";

const CHUNK_SIZE = 64 * 1024;

export async function sendFile(
  url: string,
  { uri, type }: LocalFile,
  _stallTimeoutMs: number,
  onProgress: (part: number) => void,
): Promise<UploadResponse> {
  const content = new Uint8Array(await (await fetch(uri)).arrayBuffer());
  let sent = 0;
  const body = new ReadableStream({
    pull(stream) {
      onProgress(sent / content.length);
      if (sent === content.length) return stream.close();
      const chunk = content.subarray(sent, sent + CHUNK_SIZE);
      sent += chunk.length;
      stream.enqueue(chunk);
    },
  });
  const request = { method: "PUT", headers: { "Content-Type": type }, body, duplex: "half" };
  return fetch(url, request);
}
