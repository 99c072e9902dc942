/** Reasons why a user can't sign in with an account of another provider, such as Google. */
export const SignInErrorCode = {
  POP_UP_CLOSED_BY_USER_ERROR: "popup_closed_by_user",
  ACCESS_DENIED_ERROR: "access_denied",
  ACCOUNT_DOES_NOT_EXIST: "account_does_not_exists",
  SIGN_IN_CANCELLED: "sign_in_cancelled",
  IN_PROGRESS: "in_progress",
  PLAY_SERVICES_NOT_AVAILABLE: "play_services_not_available",
} as const;
export type SignInErrorCode = (typeof SignInErrorCode)[keyof typeof SignInErrorCode];
