// Browsers always send cookies to the page's own server, even without `credentials`.
export { sendXhrRequest as sendRequest, type HttpResponse, type HttpRequest } from "./xhrRequest";

/** Does nothing, because only a response of the service can delete the session cookie. */
export const deleteCookies = async (): Promise<boolean> => false;
