import type { Data } from "../Data";
import type { User } from "../entities";
import {
  emailAddress,
  nonEmptyText,
  checkNewId,
  parseFields,
  parsePartialFields,
  text,
} from "../fields";
import { forbidden, invalid, notFound, Refusal } from "../Refusal";
import { routes, type Call } from "../routing";

export const signInRoutes = routes({
  "POST authenticate/password": ({ data, body, signIn }) => {
    const { login, password } = parseFields(body, { login: text, password: text });
    const user = data.find("user", { email: login.toLowerCase() });
    if (!user || !data.hasPassword(user.id, password)) throw new Refusal(401, "Unauthorized");
    if (user.status === "deleted") throw new Refusal(401, "Account deleted");
    signIn(user.id);
    return user;
  },
  "POST authenticate/openId": signInWithToken,
  "POST authenticate/apple": signInWithToken,
  "POST deauthenticate": ({ signOut }) => signOut(),

  // Sign-up with a password, with Google, and with Apple

  "PUT users/{userId}": ({ data, params, body }) => {
    const { password, ...profile } = parseFields(body, {
      email: emailAddress,
      password: nonEmptyText,
      firstName: text,
      lastName: text,
      timeZone: text,
    });
    const user = registerUser(data, params.userId, profile);
    data.setPassword(user.id, password);
    return user;
  },
  "PUT users/{userId}/openId": ({ data, params, body }) => {
    const { token, timeZone } = parseFields(body, { token: text, timeZone: text });
    const { email, given_name, family_name, picture } = readIdentityToken(token);
    return registerUser(data, params.userId, {
      email,
      firstName: given_name ?? "",
      lastName: family_name ?? "",
      avatarUrl: picture ?? null,
      timeZone,
    });
  },
  "PUT users/{userId}/apple": ({ data, params, body }) => {
    const { token, ...profile } = parseFields(body, {
      token: text,
      timeZone: text,
      firstName: text,
      lastName: text,
    });
    return registerUser(data, params.userId, { email: readIdentityToken(token).email, ...profile });
  },

  // Refuses the request if the email address already has an account.
  "GET users/{email}": ({ data, params }) => {
    refuseRegisteredEmail(data, emailAddress(params.email), "Email already in use");
  },

  // Password reset. This local service sends no emails: tokens come only from invitation links.

  "POST users/{email}/resetPassword": ({ data, params }) => {
    const user = data.find("user", { email: emailAddress(params.email) });
    if (!user) throw notFound();
  },
  "PATCH users/password/token": ({ data, body }) => {
    const { token, password } = parseFields(body, { token: text, password: nonEmptyText });
    const user = data.findUserByInvitationToken(token);
    if (user?.registrationStatus !== "pending") throw new Refusal(403, "ERROR_INVALID_TOKEN");
    data.setPassword(user.id, password);
    data.update("user", user.id, { registrationStatus: "registered" });
    return { userEmail: user.email };
  },
});

function signInWithToken({ data, body, signIn }: Call<never>) {
  const { token } = parseFields(body, { token: text });
  const user = data.find("user", { email: readIdentityToken(token).email });
  if (!user) throw forbidden();
  if (user.status === "deleted") throw new Refusal(401, "Account deleted");
  signIn(user.id);
  return user;
}

/** Reads a Google or Apple token. Unlike the real service, does not check its signature. */
function readIdentityToken(token: string) {
  const [, claims = ""] = token.split(".");
  try {
    const given = JSON.parse(Buffer.from(claims, "base64url").toString()) as Call["body"];
    return {
      ...parseFields(given, { email: emailAddress }),
      ...parsePartialFields(given, { given_name: text, family_name: text, picture: text }),
    };
  } catch {
    throw invalid();
  }
}

type Profile = Pick<User, "email" | "firstName" | "lastName" | "avatarUrl" | "timeZone">;

/** Creates an account. For an invited user, completes the existing account. */
function registerUser(data: Data, userId: string, profile: Profile): User {
  refuseRegisteredEmail(data, profile.email, "ERROR_DUPLICATE_USER");
  const invited = data.find("user", { email: profile.email });
  return data.put("user", {
    ...profile,
    id: invited?.id ?? checkNewId(data, "user", userId),
    locale: "en",
    registrationStatus: "registered",
    status: "exists",
  });
}

function refuseRegisteredEmail(data: Data, email: string, message: string) {
  const user = data.find("user", { email });
  if (user && user.registrationStatus !== "pending") throw new Refusal(409, message);
}
