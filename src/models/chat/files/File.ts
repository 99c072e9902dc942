import { defineRecord, field, isObject, number, text, type RecordOf } from "@/store/records";

export const File = defineRecord({
  id: field(text, ""),
  /** User who uploaded the file. */
  userId: field(text),
  /** Time when the service stored the file. Undefined if this device has just uploaded the file. */
  timestamp: field(number),
  url: field(text),
  name: field(text),
  contentType: field(text),
  height: field(number),
  width: field(number),
});
export type File = RecordOf<typeof File>;

export const getFileRecordFromRestResponse = (file: unknown): File =>
  File.from(isObject(file) && { ...file, timestamp: file.createdAt });

/** A file on the device that the user has selected to send. */
export interface PickedFile {
  readonly uri: string;
  /** Media type, such as "image/png". */
  readonly type: string;
  readonly name: string;
  readonly size: number;
  /** Width and height in pixels. Only images have them. */
  readonly width?: number;
  readonly height?: number;
}
