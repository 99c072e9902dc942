import { defineRecord, field, isObject, number, text, type RecordOf } from "@/store/records";

export const File = defineRecord({
  id: field(text, ""),
  /** Who uploaded it. */
  userId: field(text),
  /** When the service learned of it; unknown for a file that this phone has just uploaded. */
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

/** A file on the phone that a person chose to send. */
export interface PickedFile {
  readonly uri: string;
  /** Its media type. */
  readonly type: string;
  readonly name: string;
  readonly size: number;
  /** In pixels, for images. */
  readonly width?: number;
  readonly height?: number;
}
