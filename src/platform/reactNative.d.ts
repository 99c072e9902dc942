import "react-native";

// React Native exports `Networking`, but its types lack it.
declare module "react-native" {
  export const Networking: { clearCookies(done: (hadCookies: boolean) => void): void };
}
