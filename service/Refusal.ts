/** Thrown by a route: the call is refused with an HTTP status and a message that the client compares. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly params: object = {},
  ) {
    super(message);
  }
}

export const invalid = () => new Refusal(400, "ERROR_VALIDATION_FAILED");
export const notFound = () => new Refusal(404, "ERROR_OBJECT_NOT_FOUND");
export const forbidden = () => new Refusal(403, "Forbidden");
