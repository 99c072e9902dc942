import { defineActions, type AnyAction } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { getFileRecordFromRestResponse, type File, type PickedFile } from "./File";
import type { ImageGalleryType } from "./imageEnums";

/** Creates the action that is dispatched after a file was uploaded. */
type OnFileUploaded = (fileId: string, objectId: string, containerId: string) => AnyAction;

export const filesActions = defineActions("FilesModel", {
  onQueueFilesAndStartUploading: (
    files: readonly PickedFile[],
    objectId: string,
    containerId: string,
    onFileUploaded: OnFileUploaded,
  ) => ({ files, objectId, containerId, onFileUploaded }),
  onStartUpload: (name: string) => ({ name }),
  onSetUploadProgress: (progress: number) => ({ progress }),
  onUploadFileSuccess: (file: File) => ({ file }),
  onFinishUpload: () => undefined,

  onDeleteFile: (id: string, objectId: string) => ({ id, objectId }),
  onDeleteFileSuccess: (actionResult: ActionResult<{ readonly id: string }>) => ({ actionResult }),

  // Data from the service
  onCreateFileData: (file: unknown) => ({ file: getFileRecordFromRestResponse(file) }),
  onRemoveFileData: (file: unknown) => ({ fileId: getFileRecordFromRestResponse(file).id }),
  onBatchFilesData: (files: unknown) => ({
    files: getMapOfRecords(parseEntities(files), getFileRecordFromRestResponse),
  }),

  onOpenImageGallery: (
    objectId: string,
    startImageId: string,
    imageGalleryType: ImageGalleryType,
  ) => ({ objectId, startImageId, imageGalleryType }),
  onCloseImageGallery: () => undefined,
});

export type FilesAction<Name extends keyof typeof filesActions> = ReturnType<
  (typeof filesActions)[Name]
>;
