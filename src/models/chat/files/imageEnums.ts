/** Edge lengths of square thumbnails in pixels. */
export enum ImageSize {
  TINY = 20,
  SMALL = 95,
  MEDIUM = 360,
}

/** How the service fits an image into the requested size. URLs contain the value after the size. */
export const CropRule = { FILL_CONTENT: "_b", CROP_TO_SIZE: "" } as const;
export type CropRule = (typeof CropRule)[keyof typeof CropRule];

export const ImageGalleryType = {
  TASK_ATTACHMENT: "TaskAttachmentsGallery",
  TASK_MESSAGE_ATTACHMENT: "TaskMessageAttachmentsGallery",
  PROJECT_MESSAGE_ATTACHMENT: "ProjectMessageAttachmentsGallery",
} as const;
export type ImageGalleryType = (typeof ImageGalleryType)[keyof typeof ImageGalleryType];
