import { Refusal } from "../Refusal";
import { pick, routes } from "../routing";

export const accountRoutes = routes({
  "POST authenticate/password": ({ data, body, signIn }) => {
    const email = String(body["login"]).toLowerCase();
    const user = data.find("user", { email });
    if (!user || !data.hasPassword(user.id, String(body["password"]))) {
      throw new Refusal(401, "Unauthorized");
    }
    if (user.status === "deleted") throw new Refusal(403, "Account deleted");
    signIn(user.id);
    return user;
  },

  "POST deauthenticate": ({ signOut }) => signOut(),

  "GET users/self": ({ person }) => person,

  "PATCH users/self": ({ data, person, body }) =>
    data.update(
      "user",
      person.id,
      pick(body, "firstName", "lastName", "avatarUrl", "nickname", "email", "locale"),
    ),
});
