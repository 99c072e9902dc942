import type { RootState } from "@/store/rootState";
import { createSelector } from "@/store/selectors";
import type { File } from "./File";
import type { FilesState } from "./reducer";

interface FileProps {
  readonly fileId: string;
}

const filesDomain = (state: RootState): FilesState => state.FilesModel;
const selectFilesData = (state: RootState) => filesDomain(state).filesData;
const selectImageGallery = (state: RootState) => filesDomain(state).imageGallery;

const selectFile = (state: RootState, { fileId }: FileProps): File | undefined =>
  selectFilesData(state).get(fileId);

const createFieldSelector =
  <Name extends keyof File>(name: Name) =>
  (state: RootState, props: FileProps): File[Name] | undefined =>
    selectFile(state, props)?.[name];

export const filesSelectors = {
  filesDomain,
  selectFilesData,
  selectFile,
  selectFileContentType: createFieldSelector("contentType"),
  selectFileName: createFieldSelector("name"),
  selectFileWidth: createFieldSelector("width"),
  selectFileHeight: createFieldSelector("height"),
  selectFileUrl: createFieldSelector("url"),
  selectFileTimestamp: createFieldSelector("timestamp"),
  selectFileUserId: createFieldSelector("userId"),
  /** Content types by file id. */
  selectFilesContentTypes: createSelector([selectFilesData], (files) =>
    files.map(({ contentType }) => contentType),
  ),

  selectImageGallery,
  selectImageGalleryObjectId: (state: RootState) => selectImageGallery(state).objectId,
  selectImageGalleryStartImageId: (state: RootState) => selectImageGallery(state).startImageId,
  selectImageGalleryType: (state: RootState) => selectImageGallery(state).imageGalleryType,

  selectFileInUploadName: (state: RootState) => filesDomain(state).fileInUploadName,
  selectFileUploadProgress: (state: RootState) => filesDomain(state).fileUploadProgress,
};
