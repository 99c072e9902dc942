/*
 * Defines named sets of starting data as functions that write into a given Data. The demo set adds
 * people first and then workspaces with their members. Ids are not passed between these steps:
 * each one derives them again with idOf, so a name must be spelled the same wherever it is used.
 */
import { textToUuid } from "../src/store/textToUuid";
import type { Data } from "./Data";
import type { Organization, Role, User } from "./entities";

/**
 * addPerson sets this for each person, also for the deleted one and the bot.
 */
export const PASSWORD = "vendaro";

/** The id of a demo entity, from its name: tests know it too. */
export const idOf = (name: string) => textToUuid(name);

/**
 * A fixed time gives the workspaces the same createdAt in each run.
 */
const START = Date.UTC(2026, 0, 5, 9);

/** The data that the service starts with, by the name under which a test brings it back. */
export const scenarios: Readonly<Record<string, (data: Data) => void>> = {
  demo(data) {
    addPerson(data, "anna", "Anna", "Nowak");
    addPerson(data, "adam", "Adam", "Kowalski");
    addPerson(data, "mia", "Mia", "Larsen");
    addPerson(data, "gus", "Gus", "Tremblay");
    addPerson(data, "nora", "Nora", "Szabo");
    addPerson(data, "dora", "Dora", "Weiss", { status: "deleted" });
    addPerson(data, "igor", "Igor", "Petrov");
    addPerson(data, "robo", "Robo", "Helper", { isBot: true });

    addWorkspace(data, "acme", "Acme", {
      anna: "owner",
      adam: "admin",
      mia: "member",
      gus: "guest",
      igor: "member",
      robo: "member",
    });
    // The id of a membership comes from the key of the workspace and the name of the person, with
    // a space between them. The row must exist by now, so this follows addWorkspace.
    data.update("userInOrganization", idOf("acme igor"), { entityStatus: "deleted" });
    addWorkspace(data, "bolt", "Bolt Studio", { adam: "owner", anna: "member" });
    addWorkspace(data, "oldies", "Oldies", { anna: "owner", mia: "member" }, "archived");
  },

  empty() {},
};

function addPerson(
  data: Data,
  name: string,
  firstName: string,
  lastName: string,
  more: Partial<User> = {},
) {
  const id = idOf(name);
  // The fields in more come last and so win over the defaults: Dora gets the status "deleted"
  // instead of "exists".
  data.insert("user", {
    id,
    email: `${name}@vendaro.test`,
    firstName,
    lastName,
    nickname: name,
    avatarUrl: null,
    isBot: false,
    locale: "en",
    status: "exists",
    ...more,
  });
  data.setPassword(id, PASSWORD);
}

function addWorkspace(
  data: Data,
  key: string,
  name: string,
  people: Readonly<Record<string, Role>>,
  status: Organization["status"] = "exists",
) {
  const organizationId = idOf(key);
  data.insert("organization", { id: organizationId, name, status, createdAt: START, logo: null });
  for (const [person, role] of Object.entries(people)) {
    data.insert("userInOrganization", {
      id: idOf(`${key} ${person}`),
      userId: idOf(person),
      organizationId,
      role,
      entityStatus: "exists",
    });
  }
}
