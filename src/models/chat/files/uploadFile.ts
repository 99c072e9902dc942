import { FileUpload } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { select, takeFrom, type Workflow } from "@/store/effects";
import type { PickedFile } from "./File";

interface UploadOptions {
  /** Workspace in which the file is stored. The default is the current workspace. */
  readonly organizationId?: string;
  /** Called several times during the upload, with the progress in percent. */
  readonly onProgress?: (progress: number) => Workflow;
}

/** Uploads a file, and returns the URL from which it can be downloaded. */
export function* uploadFile(
  file: PickedFile,
  { organizationId, onProgress }: UploadOptions = {},
): Workflow<string> {
  const current = yield* select(selectCurrentIds);
  const steps = FileUpload.createUploadFileChannel(file, organizationId ?? current.organizationId);
  while (true) {
    const step = yield* takeFrom(steps);
    if ("error" in step) throw step.error;
    if ("url" in step) return step.url;
    if (onProgress) yield* onProgress(step.progress);
  }
}
