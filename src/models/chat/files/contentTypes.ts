type ContentType = string | null | undefined;

/** Whether the app can show the file as an image. It can't show Photoshop files. */
export const isImage = (contentType: ContentType): boolean =>
  !!contentType?.startsWith("image") && contentType !== "image/vnd.adobe.photoshop";
export const isVideo = (contentType: ContentType): boolean => !!contentType?.startsWith("video");
export const isAudio = (contentType: ContentType): boolean => !!contentType?.startsWith("audio");
export const isGif = (contentType: ContentType): boolean => contentType === "image/gif";
