// For URLs of the page's own origin, browsers send the cookies even if `credentials` is "omit".
export { xhrRequest as sendRequest, type HttpAnswer, type HttpRequest } from "./xhrRequest";

/** Does nothing, because only a response of the service can delete the session cookie. */
export const dropCookies = async (): Promise<boolean> => false;
