import { Networking } from "react-native";

export { sendXhrRequest as sendRequest, type HttpResponse, type HttpRequest } from "./xhrRequest";

/** Deletes all cookies, including the session cookie. Resolves to whether that was possible. */
export const deleteCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)));
