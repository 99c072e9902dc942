import { isHttpUrl } from "@/client/isHttpUrl";
import { anything, defineRecord, field, text, type Reader, type RecordOf } from "@/store/records";

/**
 * Accepts only web URLs of images. Otherwise, a web page could make the app load files from the
 * device.
 */
const parseImageUrl: Reader<string> = (value) => {
  const url = text(value);
  return url && isHttpUrl(url) ? url : undefined;
};

/** What a web page says about itself, for the preview of a link. */
export const LinkMetadata = defineRecord({
  description: field(text),
  logo: field(parseImageUrl),
  image: field(parseImageUrl),
  /** Name of the website. */
  publisher: field(text),
  title: field(text),
  video: field(anything),
});
export type LinkMetadata = RecordOf<typeof LinkMetadata>;
