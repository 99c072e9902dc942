import type { FileBody } from "./xhrRequest";

/** A file as the body of a request; the phone reads it while it sends. */
export const fileBody = async (uri: string): Promise<FileBody> => ({ uri });
