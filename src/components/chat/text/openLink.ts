import { Linking } from "react-native";
import { reportError } from "@/client/reportError";

export const openLink = (target: string): void =>
  void Linking.openURL(target).catch((error) => reportError(error));
