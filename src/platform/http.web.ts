// For URLs of the page's own origin, browsers send the cookies even if `credentials` is "omit".
export { sendXhrRequest as sendRequest, type HttpResponse, type HttpRequest } from "./xhrRequest";

/** Does nothing, because only a response of the service can delete the session cookie. */
export const deleteCookies = async (): Promise<boolean> => false;
