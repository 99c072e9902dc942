const secretNames = new Set([
  "password",
  "currentpassword",
  "newpassword",
  "token",
  "idtoken",
  "apikey",
  "secret",
  "clientsecret",
  "oauthtoken",
  "oauthverifier",
  "targeturl", // a link out of somebody's message
]);

/** `oauth_token` is as secret as `oauthToken`. */
const isSecret = (name: string) => secretNames.has(name.replace(/_/g, "").toLowerCase());

/** Blanks the secrets of all addresses in a text: in their queries, and in the paths that hold one. */
export const blankSecrets = (text: string) =>
  text
    .replace(/([?&;#]([\w.-]+)=)[^&#\s"'<>]*/g, (pair, start: string, name: string) =>
      isSecret(name) ? start : pair,
    )
    .replace(/(\/(?:pushDevices|chatWithMe\/\w+)\/)[^/?#\s"'<>]+/g, "$1");

/**
 * Copies a value as plain data, with its secrets blank. It may hold anything: records of the store,
 * which must stay as they are, objects that hold each other, and errors, whose name and message are
 * no fields like others.
 */
export function copyPlain(value: unknown, name = "", around: readonly object[] = []): unknown {
  if (value == null || typeof value === "function") return undefined;
  if (isSecret(name)) return "";
  if (typeof value === "string") return blankSecrets(value);
  if (typeof value !== "object") return typeof value === "bigint" ? String(value) : value;
  if (around.includes(value)) return "[Circular]";

  const inside = [...around, value];
  if ("toJSON" in value && typeof value.toJSON === "function") {
    return copyPlain(value.toJSON(), name, inside);
  }
  if (Array.isArray(value)) return value.map((item) => copyPlain(item, "", inside));
  const fields = Object.entries(value);
  if (value instanceof Error) fields.push(["name", value.name], ["message", value.message]);
  return Object.fromEntries(fields.map(([key, field]) => [key, copyPlain(field, key, inside)]));
}

/** Removes, at every depth, the fields without a value. A list keeps its length. */
export function removeEmptyFields(record: object) {
  for (const [name, value] of Object.entries(record) as [keyof typeof record, unknown][]) {
    if (value == null) delete record[name];
    else if (typeof value === "object") removeEmptyFields(value);
  }
}
