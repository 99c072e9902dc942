import "react-native";

// Exported by the library, and missing from its types.
declare module "react-native" {
  export const Networking: { clearCookies(done: (hadCookies: boolean) => void): void };
}

declare global {
  interface XMLHttpRequest {
    /** On a phone also a file, by its address. */
    send(body?: string | Blob | { readonly uri: string }): void;
  }
}
