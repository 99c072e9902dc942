import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { isImage } from "./contentTypes";
import type { File } from "./File";

/** Sorts files from newest to oldest. A file that was just sent has no time yet and comes first. */
export function sortNewestFirst(fileIds: Ids, files: Table<string, File>): Ids {
  const timeOf = (id: string) => files.get(id)?.timestamp ?? Number.MAX_VALUE;
  return [...fileIds].sort((a, b) => timeOf(b) - timeOf(a));
}

export const getImageIdsNewestFirst = (fileIds: Ids, files: Table<string, File>): Ids =>
  sortNewestFirst(fileIds, files).filter((id) => isImage(files.get(id)?.contentType));
