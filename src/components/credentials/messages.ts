// What several of these screens say, always in English.

export const offline = "Something went wrong. Please check your internet connection";

export const termsNotAccepted =
  "You have to agree to the Terms of Service and Privacy Policy in order to use Vendaro.";
