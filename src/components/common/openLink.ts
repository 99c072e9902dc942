import { Linking } from "react-native";
import { reportError } from "@/client/reportError";

export const openLink = (target: string): void =>
  // Don't report the original error: its message contains the link, which may be private.
  void Linking.openURL(target).catch(() => reportError(new Error("A link did not open")));
