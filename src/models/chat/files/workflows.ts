import { VendaroClient } from "@/client/serviceContainer";
import { ServiceError } from "@/client/serviceErrors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { send } from "@/store/edits/edit";
import { put, select, takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { filesActions, type FilesAction } from "./actions";
import { File, type PickedFile } from "./File";
import { uploadFile } from "./uploadFile";

const { restApiClient } = VendaroClient;

export function* filesWorkflows(): Workflow {
  // After a sign-out, clear the queue, or the next user would upload files of the previous one.
  uploadQueue = [];
  yield* takeEvery(filesActions.onQueueFilesAndStartUploading, onQueueFilesAndStartUploading);
  yield* takeEvery(filesActions.onDeleteFile, ({ payload }) => onDeleteFile(payload));
}

type QueuedFiles = FilesAction<"onQueueFilesAndStartUploading">["payload"];

interface UploadEntry extends Omit<QueuedFiles, "files"> {
  readonly file: PickedFile;
  /** Workspace in which the user picked the file. Another may be open when the upload starts. */
  readonly organizationId: string;
}

/** Files of all chats and cards that wait for upload, in order. Only one is uploaded at a time. */
let uploadQueue: readonly UploadEntry[] = [];
let isUploading = false;

function* onQueueFilesAndStartUploading({
  payload: { files, ...target },
}: FilesAction<"onQueueFilesAndStartUploading">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  uploadQueue = [...uploadQueue, ...files.map((file) => ({ ...target, file, organizationId }))];
  if (isUploading) return;
  isUploading = true;
  try {
    yield* processUploadQueue();
  } finally {
    isUploading = false;
  }
}

function* processUploadQueue(): Workflow {
  while (uploadQueue.length > 0) {
    const [entry, ...others] = uploadQueue;
    uploadQueue = others;
    if (entry) yield* uploadQueuedFile(entry);
    if (uploadQueue.length === 0) yield* put(filesActions.onFinishUpload());
  }
}

function* uploadQueuedFile({
  file,
  organizationId,
  objectId,
  containerId,
  onFileUploaded,
}: UploadEntry): Workflow {
  const id = generateUuid("file");
  const { name, type: contentType, width, height, size } = file;
  yield* put(filesActions.onStartUpload(name));
  yield* trackRequest(
    "createFile",
    id,
    function* () {
      const url = yield* uploadFile(file, { organizationId, onProgress: storeUploadProgress });
      const { userId } = yield* select(selectCurrentIds);
      const record = File.make({ id, url, name, contentType, userId, width, height });
      yield* put(filesActions.onUploadFileSuccess(record));
      yield* send(restApiClient.createFile, id, { ...record, organizationId, size });
      yield* put(onFileUploaded(id, objectId, containerId));
    },
    { data: { objectId, containerId }, isExpected: isForbidden },
  );
}

function* storeUploadProgress(progress: number): Workflow {
  if (progress > 0) yield* put(filesActions.onSetUploadProgress(progress));
}

const isForbidden = (error: unknown) =>
  error instanceof ServiceError && error.params.statusCode === ResponseCode.FORBIDDEN;

/** Removes a file immediately, and does not restore it if the service refuses the deletion. */
export function* onDeleteFile({ id }: { readonly id: string }): Workflow {
  yield* trackRequest("removeFile", id, function* () {
    yield* put(filesActions.onDeleteFileSuccess(successResult("onDeleteFileSuccess", { id })));
    yield* send(restApiClient.removeFile, id);
  });
}
