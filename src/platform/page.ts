// Functions for the web client's browser page. This app has no such page, so they do nothing.

/** Returns the query parameters of the page's URL. */
export const getPageQuery = (): Readonly<Record<string, string | undefined>> => ({});

export const openUrl = (_address: string): void => undefined;

/** Opens another URL and removes the current page from the browser's history. */
export const replaceUrl = (_address: string): void => undefined;

/** Changes the path of the page's URL, which opens another part of the web client. */
export const openPagePath = (_path: string): void => undefined;

/** Returns the path of the page's URL, without the query. */
export const getPagePath = (): string => "";

/** Interface to the desktop app, if the web client runs in it. */
interface DesktopShell {
  readonly send: (message: string, ...values: readonly unknown[]) => void;
  readonly on: (message: string, listener: DesktopListener) => void;
  readonly off: (message: string, listener: DesktopListener) => void;
  /** Functions for calls with Jitsi Meet. */
  readonly jitsiUtils?: unknown;
}
export type DesktopListener = (...values: readonly unknown[]) => void;

export const getDesktopShell = (): DesktopShell | null => null;

/** Lets the user save a text as a file. */
export const saveTextFile = (_content: string, _contentType: string, _name: string): void =>
  undefined;
