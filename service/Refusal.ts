/** Error that a route throws to refuse a request. The app chooses its error text by `message`. */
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
