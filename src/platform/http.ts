import { Networking } from "react-native";

export { xhrRequest as sendRequest, type HttpAnswer, type HttpRequest } from "./xhrRequest";

/** Forgets the sign-in cookie; says whether this platform can. */
export const dropCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)));
