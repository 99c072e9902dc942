const secretFieldNames = new Set([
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
  "targeturl", // the URL of a link in a private chat message
]);

/** Ignores case and underscores, so that it finds both `oauth_token` and `oauthToken`. */
const isSecretFieldName = (name: string) =>
  secretFieldNames.has(name.replace(/_/g, "").toLowerCase());

/** Removes secrets from all URLs in a text, both in query parameters and in paths. */
export const removeUrlSecrets = (text: string) =>
  text
    .replace(/([?&;#]([\w.-]+)=)[^&#\s"'<>]*/g, (pair, start: string, name: string) =>
      isSecretFieldName(name) ? start : pair,
    )
    .replace(/(\/(?:pushDevices|chatWithMe\/\w+)\/)[^/?#\s"'<>]+/g, "$1");

/**
 * Copies a value of any type as plain data without secrets. The original does not change. Supports
 * circular references, and errors, whose name and message `Object.entries` leaves out.
 */
export function copyWithoutSecrets(
  value: unknown,
  name = "",
  around: readonly object[] = [],
): unknown {
  if (value == null || typeof value === "function") return undefined;
  if (isSecretFieldName(name)) return "";
  if (typeof value === "string") return removeUrlSecrets(value);
  if (typeof value !== "object") return typeof value === "bigint" ? String(value) : value;
  if (around.includes(value)) return "[Circular]";

  const inside = [...around, value];
  if ("toJSON" in value && typeof value.toJSON === "function") {
    return copyWithoutSecrets(value.toJSON(), name, inside);
  }
  if (Array.isArray(value)) return value.map((item) => copyWithoutSecrets(item, "", inside));
  const fields = Object.entries(value);
  if (value instanceof Error) fields.push(["name", value.name], ["message", value.message]);
  return Object.fromEntries(
    fields.map(([key, field]) => [key, copyWithoutSecrets(field, key, inside)]),
  );
}

/** Deletes null and undefined fields, also in nested objects. Arrays keep their length. */
export function removeEmptyFields(record: object) {
  for (const [name, value] of Object.entries(record) as [keyof typeof record, unknown][]) {
    if (value == null) delete record[name];
    else if (typeof value === "object") removeEmptyFields(value);
  }
}
