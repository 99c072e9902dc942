// The service that the page comes from gets its cookie with every request.
export { xhrRequest as sendRequest, type HttpAnswer, type HttpRequest } from "./xhrRequest";

/** A page cannot touch the sign-in cookie: only the service's own answer removes it. */
export const dropCookies = async (): Promise<boolean> => false;
