import "react-native";

// Exported by the library, and missing from its types.
declare module "react-native" {
  export const Networking: { clearCookies(done: (hadCookies: boolean) => void): void };
}
