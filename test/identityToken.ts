/** The token by which Google and Apple vouch for somebody. */
export const identityToken = (name: string) => {
  const claims = { email: `${name}@vendaro.test`, given_name: name };
  return `.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.`;
};
