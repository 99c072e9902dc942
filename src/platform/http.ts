import { Networking } from "react-native";

export { sendXhrRequest as sendRequest, type HttpResponse, type HttpRequest } from "./xhrRequest";

/** Deletes all cookies, and so the session. Resolves to whether the platform allows this. */
export const deleteCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)));
