// Here, `credentials` has no effect on requests to the page's own server: browsers always send the
// server's cookies with them.
export { sendXhrRequest as sendRequest, type HttpResponse, type HttpRequest } from "./xhrRequest";

/** Does nothing, because only a response of the service can delete the session cookie. */
export const deleteCookies = async (): Promise<boolean> => false;
