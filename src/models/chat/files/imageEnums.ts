/** The edge of a square thumbnail in pixels; a number gives its name, too. */
export enum ImageSize {
  TINY = 20,
  SMALL = 95,
  MEDIUM = 360,
}

/** How the resize service fits an image: what follows the size in its address. */
export const CropRule = { FILL_CONTENT: "_b", CROP_TO_SIZE: "" } as const;
export type CropRule = (typeof CropRule)[keyof typeof CropRule];

export const ImageGalleryType = {
  TASK_ATTACHMENT: "TaskAttachmentsGallery",
  TASK_MESSAGE_ATTACHMENT: "TaskMessageAttachmentsGallery",
  PROJECT_MESSAGE_ATTACHMENT: "ProjectMessageAttachmentsGallery",
} as const;
export type ImageGalleryType = (typeof ImageGalleryType)[keyof typeof ImageGalleryType];
