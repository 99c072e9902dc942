import { isWebAddress } from "@/client/isWebAddress";
import { anything, defineRecord, field, text, type Reader, type RecordOf } from "@/store/records";

/** The address of a picture, which must not lead into the phone. */
const pictureUrl: Reader<string> = (value) => {
  const url = text(value);
  return url && isWebAddress(url) ? url : undefined;
};

/** How a page presents itself. */
export const LinkMetadata = defineRecord({
  description: field(text),
  logo: field(pictureUrl),
  image: field(pictureUrl),
  /** The name of the site. */
  publisher: field(text),
  title: field(text),
  video: field(anything),
});
export type LinkMetadata = RecordOf<typeof LinkMetadata>;
