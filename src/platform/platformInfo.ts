import { phone, type PhonePlatform } from "./phone";

/** Whether the app shows its iOS variant. Otherwise, it shows its Android variant. */
export const isIOS = phone === "ios";

/** Always true on iOS, because the app requires iOS 16.4 or later. */
export const isIOS13 = isIOS;

export const getPlatformSpecificModule = <Ios, Android>(ios: Ios, android: Android) =>
  isIOS ? ios : android;

/** Returns the value by which the service knows this type of device: "ios" or "android". */
export const getDeviceType = (): PhonePlatform => phone;

/** Whether this is the app, and not the web client. Also true if the app runs in a browser. */
export const isNativeApp = () => true;
