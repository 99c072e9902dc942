import { isHttpUrl } from "@/client/isHttpUrl";
import { anything, defineRecord, field, text, type Reader, type RecordOf } from "@/store/records";

/** Accepts only web URLs, so that a web page can't make the app load files from the device. */
const parseImageUrl: Reader<string> = (value) => {
  const url = text(value);
  return url && isHttpUrl(url) ? url : undefined;
};

/** Data about a web page, for the preview of a link to it. */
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
