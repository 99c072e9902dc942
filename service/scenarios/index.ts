import type { Data } from "../Data";
import type { Files } from "../Files";
import { fillAcme } from "./acme";
import { idOf } from "./ids";
import { addLargeScenario } from "./large";
import { addUser, addWorkspace } from "./people";
import { addSpace } from "./spaces";
import { fillTeam } from "./team";

export { idOf } from "./ids";
export { DEMO_PASSWORD as PASSWORD } from "./people";

/** Fills the service with data. The URLs of uploaded files begin with `address`. */
type Scenario = (data: Data, files: Files, address: string) => void;

/** Sets of demo data. The service loads one when it starts, or when a test resets it. */
export const scenarios: Readonly<Record<string, Scenario>> = {
  /** Data for the tests, which rely on its details. */
  demo: fillDemo,

  /** Realistic data for trying out the app. `npm start` uses it. */
  team: fillTeam,

  /** The data for the tests, and thousands of additional cards and messages for benchmarks. */
  large(data) {
    fillDemo(data);
    addLargeScenario(data);
  },

  empty() {},
};

function fillDemo(data: Data) {
  addUser(data, "anna", "Anna", "Nowak");
  addUser(data, "adam", "Adam", "Kowalski");
  addUser(data, "mia", "Mia", "Larsen");
  addUser(data, "gus", "Gus", "Tremblay");
  addUser(data, "nora", "Nora", "Szabo");
  addUser(data, "dora", "Dora", "Weiss", { status: "deleted" });
  addUser(data, "igor", "Igor", "Petrov");
  addUser(data, "robo", "Robo", "Helper", { isBot: true });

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
