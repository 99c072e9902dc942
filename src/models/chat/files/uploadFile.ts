import { FileUpload } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { select, takeFrom, type Workflow } from "@/store/effects";
import type { PickedFile } from "./File";

interface UploadOptions {
  /** Without it, the current one. */
  readonly organizationId?: string;
  /** Told now and then how much is sent, from 0 to 100. */
  readonly onProgress?: (progress: number) => Workflow;
}

/** Sends a file for a workspace, and gives the address under which it is stored. */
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
