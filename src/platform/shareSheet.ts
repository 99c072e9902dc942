import { Share } from "react-native";

/** Offers all that an iPhone can do with a file: save it, send it, open it in another app. */
export const openShareSheet = async (uri: string): Promise<void> => {
  await Share.share({ url: uri });
};
