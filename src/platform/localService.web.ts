/** The local service hands out the page itself, on whatever port it was given. */
export const localServiceAddress = window.location.origin;
