/** Creates an identity token like those of Google and Apple, but without a valid signature. */
export const createIdentityToken = (name: string) => {
  const claims = { email: `${name}@vendaro.test`, given_name: name };
  return `.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.`;
};
