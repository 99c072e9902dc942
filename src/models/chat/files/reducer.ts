import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { mergeDeepSkipUndefined } from "@/store/merge";
import { filesActions } from "./actions";
import type { File } from "./File";
import type { ImageGalleryType } from "./imageEnums";

/** The open image gallery. All fields are null if no gallery is open. */
interface ImageGallery {
  /** Id of the chat or card whose images are shown. */
  readonly objectId: string | null;
  readonly startImageId: string | null;
  readonly imageGalleryType: ImageGalleryType | null;
}

export interface FilesState {
  readonly filesData: Table<string, File>;
  readonly imageGallery: ImageGallery;
  readonly fileInUploadName: string | null;
  /** Progress of the current upload in percent. */
  readonly fileUploadProgress: number;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly FilesModel: FilesState;
  }
}

const defaultImageGallery: ImageGallery = {
  objectId: null,
  startImageId: null,
  imageGalleryType: null,
};

const initialState: FilesState = {
  filesData: Table(),
  imageGallery: defaultImageGallery,
  fileInUploadName: null,
  fileUploadProgress: 0,
};

export const filesReducer = createReducer(initialState, (on) => {
  for (const action of [filesActions.onUploadFileSuccess, filesActions.onCreateFileData]) {
    on(action, (state, { payload: { file } }) =>
      file.id ? storeFiles(state, Table([[file.id, file]])) : state,
    );
  }
  on(filesActions.onBatchFilesData, (state, { payload }) => storeFiles(state, payload.files));

  on(filesActions.onDeleteFileSuccess, (state, { payload: { actionResult } }) =>
    removeFile(state, actionResult.data.id),
  );
  on(filesActions.onRemoveFileData, (state, { payload }) => removeFile(state, payload.fileId));

  on(filesActions.onStartUpload, (state, { payload }) =>
    change(state, { fileInUploadName: payload.name, fileUploadProgress: 0 }),
  );
  on(filesActions.onSetUploadProgress, (state, { payload }) =>
    change(state, { fileUploadProgress: payload.progress }),
  );
  on(filesActions.onFinishUpload, (state) =>
    change(state, { fileInUploadName: null, fileUploadProgress: 0 }),
  );

  on(filesActions.onOpenImageGallery, (state, { payload }) =>
    change(state, { imageGallery: payload }),
  );
  on(filesActions.onCloseImageGallery, (state) =>
    change(state, { imageGallery: defaultImageGallery }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

/** Merges files into the stored ones, because new data may lack some fields, such as the time. */
const storeFiles = (state: FilesState, files: Table<string, File>): FilesState =>
  change(state, { filesData: mergeDeepSkipUndefined(state.filesData, files) });

const removeFile = (state: FilesState, id: string): FilesState =>
  change(state, { filesData: state.filesData.delete(id) });
