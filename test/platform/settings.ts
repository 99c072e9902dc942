/** Tests talk to the local service, whatever this machine's settings say. */
export const settings: unknown = null;
