type ContentType = string | null | undefined;

/** Whether a content type is of a picture that can be shown. */
export const isImage = (contentType: ContentType): boolean =>
  !!contentType?.startsWith("image") && contentType !== "image/vnd.adobe.photoshop";
export const isVideo = (contentType: ContentType): boolean => !!contentType?.startsWith("video");
export const isAudio = (contentType: ContentType): boolean => !!contentType?.startsWith("audio");
export const isGif = (contentType: ContentType): boolean => contentType === "image/gif";
