export const RequestStatus = {
  LOADING: "LOADING",
  SUCCESS: "SUCCESS",
  FAILURE: "FAILURE",
} as const;
export type RequestStatus = (typeof RequestStatus)[keyof typeof RequestStatus];

/** HTTP statuses that need special handling. */
export const ResponseCode = {
  UNAUTHORIZED: 401,
  RESOURCE_NOT_FOUND: 404,
  FORBIDDEN: 403,
  CONFLICT: 409,
  TOO_MANY_REQUESTS: 429,
} as const;

export const RequestError = { FETCH_ERROR: "FETCH_ERROR" } as const;

/** Status of a single item, in responses about several items. */
export const APIResultStatus = { OK: 0 } as const;
