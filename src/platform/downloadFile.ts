import { Linking } from "react-native";

/**
 * Saves a file on the phone. The phone's browser does it: it knows where the system keeps such files,
 * tells the person in a notification, and needs no permission of the app's.
 */
export const downloadFile = async (_name: string, url: string): Promise<void> => {
  await Linking.openURL(url);
};
