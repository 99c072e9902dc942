import { Linking } from "react-native";
import { reportError } from "@/client/reportError";

export const openLink = (target: string): void =>
  // The phone's own error would put the link into the report.
  void Linking.openURL(target).catch(() => reportError(new Error("A link did not open")));
