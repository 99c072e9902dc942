import { CryptoDigestAlgorithm, digestStringAsync } from "expo-crypto";

/** Returns the SHA-256 hash of a text as hexadecimal digits. */
export const sha256 = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
