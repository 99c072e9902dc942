import { phone, type Phone } from "./phone";

/** Whether this is an iPhone; otherwise it is an Android phone. */
export const isIPhone = phone === "ios";

/** True on every iPhone: the app runs on iOS 16.4 and later. */
export const isIOS13 = isIPhone;

export const getPlatformSpecificModule = <Ios, Android>(ios: Ios, android: Android) =>
  isIPhone ? ios : android;

/** The name by which the service knows this kind of device. */
export const getDeviceType = (): Phone => phone;

/** Whether this is the phone client and not the web client, also when a browser shows it. */
export const isNativeApp = () => true;
