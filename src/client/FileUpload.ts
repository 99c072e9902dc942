import { buffers, channel, type Channel } from "redux-saga";
import { inFront } from "@/platform/inFront";
import { sendFile, withOwnCopy, type LocalFile } from "@/platform/sendFile";
import { promiseOf } from "./Callback";
import { refuseByStatus } from "./processFetchErrorAndResponse";
import { FetchError } from "./serviceErrors";
import type { VendaroClient } from "./VendaroClient";

interface PickedFile extends LocalFile {
  readonly name: string;
}

/** Progress of an upload in percent. The last step has an error or the file's URL instead. */
export type UploadStep =
  { readonly progress: number } | { readonly error: unknown } | { readonly url: string };

/** URLs from the service: one to upload the file to, and one to download it from later. */
interface UploadPermit {
  readonly uploadUrl: string;
  readonly url: string;
}

/**
 * Time in milliseconds without progress after which an upload fails, so that the next can start.
 */
const PATIENCE = 30_000;

export class FileUpload {
  constructor(private readonly client: VendaroClient) {}

  readonly createUploadFileChannel = (file: PickedFile, organizationId: string) => {
    const steps: Channel<UploadStep> = channel(buffers.expanding());
    const showProgress = (part: number) => steps.put({ progress: Math.floor(part * 100) });
    withOwnCopy(file, (own) => inFront(() => this.upload(own, organizationId, showProgress))).then(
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
    const { uploadUrl, url } = permit as UploadPermit;
    const answer = await sendFile(uploadUrl, file, PATIENCE, onProgress).catch((failure) => {
      throw new FetchError(failure);
    });
    refuseByStatus(answer, await answer.text());
    return url;
  }
}
