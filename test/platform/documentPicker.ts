import type { PickedDocument } from "@/platform/documentPicker";

export type { PickedDocument };

/** By default, the user picks no files. A test can mock another result. */
export const pickDocuments = jest.fn(async (): Promise<readonly PickedDocument[]> => []);
