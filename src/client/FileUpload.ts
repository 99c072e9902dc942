import { buffers, channel, type Channel } from "redux-saga";
import { runInForeground } from "@/platform/foreground";
import { sendFile, withFileCopy, type LocalFile } from "@/platform/sendFile";
import { promiseOf } from "./Callback";
import { throwIfErrorStatus } from "./processFetchErrorAndResponse";
import { FetchError } from "./serviceErrors";
import type { VendaroClient } from "./VendaroClient";

interface PickedFile extends LocalFile {
  readonly name: string;
}

/** Progress of an upload in percent. The last step has an error or the file's URL instead. */
export type UploadStep =
  { readonly progress: number } | { readonly error: unknown } | { readonly url: string };

/** URLs from the service: one to upload the file to, and one to download it from later. */
interface UploadUrls {
  readonly uploadUrl: string;
  readonly url: string;
}

/** An upload fails after this time without progress, so that the next upload can start. */
const UPLOAD_STALL_TIMEOUT_MS = 30_000;

export class FileUpload {
  constructor(private readonly client: VendaroClient) {}

  readonly createUploadFileChannel = (file: PickedFile, organizationId: string) => {
    const steps: Channel<UploadStep> = channel(buffers.expanding());
    const showProgress = (part: number) => steps.put({ progress: Math.floor(part * 100) });
    withFileCopy(file, (own) =>
      runInForeground(() => this.upload(own, organizationId, showProgress)),
    ).then(
      (url) => steps.put({ url }),
      (error: unknown) => steps.put({ error }),
    );
    return steps;
  };

  private async upload(
    file: PickedFile,
    organizationId: string,
    onProgress: (part: number) => void,
  ): Promise<string> {
    const { authorizeFileUpload } = this.client.restApiClient;
    // Encode the file name, because the service may use it in the file's URL.
    const name = encodeURIComponent(file.name);
    const permit = await promiseOf(authorizeFileUpload, name, file.size, organizationId);
    const { uploadUrl, url } = permit as UploadUrls;
    const response = await sendFile(uploadUrl, file, UPLOAD_STALL_TIMEOUT_MS, onProgress).catch(
      (failure) => {
        throw new FetchError(failure);
      },
    );
    throwIfErrorStatus(response, await response.text());
    return url;
  }
}
