import type { PickedDocument } from "@/platform/documentPicker";

export type { PickedDocument };

/** A test says what the person picks; otherwise they pick nothing. */
export const pickDocuments = jest.fn(async (): Promise<readonly PickedDocument[]> => []);
