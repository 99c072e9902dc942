// What a web client does with the page that it runs in. The phone has no page, so nothing happens here.

/** What the query of its address says. */
export const getPageQuery = (): Readonly<Record<string, string | undefined>> => ({});

/** Sends the person to another address. */
export const leavePage = (_address: string): void => undefined;

/** The same, but the way back does not lead to this page. */
export const replacePage = (_address: string): void => undefined;

/** Shows another part of the web client. */
export const openPagePath = (_path: string): void => undefined;

/** What its address names, without the query. */
export const getPagePath = (): string => "";

/** The desktop app, when the page is shown in one. */
interface DesktopShell {
  readonly send: (message: string, ...values: readonly unknown[]) => void;
  readonly on: (message: string, listener: DesktopListener) => void;
  readonly off: (message: string, listener: DesktopListener) => void;
  /** Serves calls with Jitsi Meet. */
  readonly jitsiUtils?: unknown;
}
export type DesktopListener = (...values: readonly unknown[]) => void;

export const getDesktopShell = (): DesktopShell | null => null;

/** Lets the person save a text as a file. */
export const savePageFile = (_content: string, _contentType: string, _name: string): void =>
  undefined;
