import { Networking } from "react-native";

export { xhrRequest as sendRequest, type HttpAnswer, type HttpRequest } from "./xhrRequest";

/** Deletes all cookies, and so the session. Resolves to whether the platform allows this. */
export const dropCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)));
