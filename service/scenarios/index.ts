import type { Data } from "../Data";
import { fillAcme } from "./acme";
import { idOf } from "./ids";
import { addPerson, addWorkspace } from "./people";
import { addSpace } from "./spaces";

export { idOf } from "./ids";
export { PASSWORD } from "./people";

/** The data that the service starts with, by the name under which a test brings it back. */
export const scenarios: Readonly<Record<string, (data: Data) => void>> = {
  demo,

  /** The demo, and a space with 5,000 cards: "Warehouse". */
  large(data) {
    demo(data);
    addSpace(data, {
      workspace: "acme",
      name: "Warehouse",
      people: { anna: "manager", adam: "member", mia: "member" },
      board: warehouse(),
    });
  },

  empty() {},
};

function demo(data: Data) {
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
  data.update("userInOrganization", idOf("acme igor"), { entityStatus: "deleted" });
  fillAcme(data);

  addWorkspace(data, "bolt", "Bolt Studio", { adam: "owner", anna: "member" });
  addSpace(data, {
    workspace: "bolt",
    name: "Recordings",
    people: { adam: "manager", anna: "member" },
    board: { "To do": [{ name: "Tune the piano", people: ["adam"], due: 6 }], Done: [] },
  });
  addWorkspace(data, "oldies", "Oldies", { anna: "owner", mia: "member" }, "archived");
}

/** 40 lists of 125 cards, a part of them with people, tags and checklists. */
const warehouse = () =>
  Object.fromEntries(
    Array.from({ length: 40 }, (_shelf, shelf) => [
      `Shelf ${shelf + 1}`,
      Array.from({ length: 125 }, (_box, box) => ({
        name: `Box ${shelf + 1}-${box + 1}`,
        people: box % 2 ? ["mia"] : [],
        tags: box % 3 ? [] : ["bug", "urgent"],
        checklist: box % 5 ? [] : ["x Unpack it", "Count it"],
        ...(box % 4 === 0 && { due: box % 30 }),
      })),
    ]),
  );
