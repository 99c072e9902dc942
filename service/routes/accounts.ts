import type { Data } from "../Data";
import { emailAddress, filledText, newId, orNull, readAll, readFields, text } from "../fields";
import { Refusal } from "../Refusal";
import { routes } from "../routing";
import { firstProjectOf, peopleOf } from "../spaces";

export const accountRoutes = routes({
  "POST authenticate/password": ({ data, body, signIn }) => {
    const { login, password } = readAll(body, { login: text, password: text });
    const user = data.find("user", { email: login.toLowerCase() });
    if (!user || !data.hasPassword(user.id, password)) throw new Refusal(401, "Unauthorized");
    if (user.status === "deleted") throw new Refusal(403, "Account deleted");
    signIn(user.id);
    return user;
  },

  "POST deauthenticate": ({ signOut }) => signOut(),

  // Signing up. Whoever was invited gets the account that waits for them, whatever the new id.
  "PUT users/{userId}": ({ data, params, body }) => {
    const { password, ...profile } = readAll(body, {
      email: emailAddress,
      password: filledText,
      firstName: text,
      lastName: text,
      timeZone: text,
    });
    refuseRegistered(data, profile.email, "ERROR_DUPLICATE_USER");
    const invited = data.find("user", { email: profile.email });
    const id = invited?.id ?? newId(data, "user", params.userId);
    data.setPassword(id, password);
    return data.put("user", {
      ...profile,
      id,
      locale: "en",
      registrationStatus: "registered",
      status: "exists",
    });
  },

  // Whether an e-mail address is free.
  "GET users/{email}": ({ data, params }) => {
    refuseRegistered(data, emailAddress(params.email), "Email already in use");
  },

  "GET users/self": ({ person }) => person,

  "PATCH users/self": ({ data, person, body }) => {
    const fields = readFields(body, {
      firstName: text,
      lastName: text,
      avatarUrl: orNull(text),
      nickname: text,
      email: emailAddress,
      locale: text,
    });
    const { email } = fields;
    if (email !== undefined && email !== person.email && data.find("user", { email })) {
      throw new Refusal(409, "ERROR_DUPLICATE_USER");
    }
    return data.update("user", person.id, fields);
  },

  // For the workspace that the phone was last in, or else the first. It says "null" for none.
  "GET users/self/initialData/{organizationId}": ({ data, person, params }) => {
    const membership = membershipOf(data, person.id, params.organizationId);
    if (!membership) return {};
    const { id, organizationId } = membership;
    const firstProject = firstProjectOf(data, person.id, organizationId);
    return {
      currentOrganization: data.get("organization", organizationId),
      currentUserInOrganization: { id },
      firstProject,
      firstProjectPeople: firstProject && peopleOf(data, firstProject.id),
    };
  },

  // No push messages go out from here, so no device is remembered.
  "PUT users/self/pushDevices/{deviceId}": ({ person }) => ({ userId: person.id }),
  "DELETE users/self/pushDevices/{deviceId}": ({ person }) => ({ userId: person.id }),
});

function refuseRegistered(data: Data, email: string, message: string) {
  const user = data.find("user", { email });
  if (user && user.registrationStatus !== "pending") throw new Refusal(409, message);
}

function membershipOf(data: Data, userId: string, organizationId: string) {
  const memberships = data.filter("userInOrganization", { userId, entityStatus: "exists" });
  return (
    memberships.find((membership) => membership.organizationId === organizationId) ??
    memberships.find(
      (other) => data.get("organization", other.organizationId)?.status === "exists",
    ) ??
    memberships[0]
  );
}
