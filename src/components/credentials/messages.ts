// Messages of several sign-in and sign-up screens. They are not translated.

export const OFFLINE_MESSAGE = "Something went wrong. Please check your internet connection";

export const TERMS_NOT_ACCEPTED_MESSAGE =
  "You have to agree to the Terms of Service and Privacy Policy in order to use Vendaro.";
