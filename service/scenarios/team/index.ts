import type { Data } from "../../Data";
import type { Files } from "../../Files";
import { addConversation } from "../../spaces";
import { idOf } from "../ids";
import { addUser, addWorkspace } from "../people";
import { addSpace } from "../spaces";
import { cargoBikeBoard, hiring, marketing, website } from "./boards";
import { addTeamChats } from "./chats";
import { addEvents, followCards } from "./events";
import { addPortraits } from "./pictures";

const tags = {
  design: "#838CFF",
  copy: "#47B9EA",
  research: "#00D4A0",
  marketing: "#FBCB53",
  parts: "#7FC241",
  bug: "#FF693B",
  urgent: "#FF8C94",
};

/** Adds a bicycle company with eight members, who have used the app for a month. */
export function fillTeam(data: Data, files: Files, address: string) {
  addUser(data, "anna", "Anna", "Nowak");
  addUser(data, "adam", "Adam", "Kowalski");
  addUser(data, "mia", "Mia", "Larsen");
  addUser(data, "ben", "Ben", "Okafor");
  addUser(data, "lena", "Lena", "Hoffmann");
  addUser(data, "tom", "Tom", "Brennan");
  addUser(data, "sara", "Sara", "Haddad");
  addUser(data, "gus", "Gus", "Tremblay");
  addUser(data, "nora", "Nora", "Szabo");
  addPortraits(data, files, address);

  addWorkspace(data, "bikes", "Larkspur Bikes", {
    anna: "owner",
    adam: "admin",
    mia: "member",
    ben: "member",
    lena: "member",
    tom: "member",
    sara: "member",
    gus: "guest",
  });
  const organizationId = idOf("bikes");
  for (const [name, color] of Object.entries(tags)) {
    data.insert("tag", { id: idOf(name), organizationId, name, color });
  }
  addSpaces(data);
  for (const people of ["anna mia", "anna tom", "anna adam", "anna lena sara", "anna gus"]) {
    addConversation(data, organizationId, people.split(" ").map(idOf), idOf(people));
  }
  followCards(data);
  addTeamChats(data, files, address);
  addEvents(data);

  addWorkspace(data, "choir", "Harbour Choir", { anna: "member", sara: "owner" });
  addSpace(data, {
    workspace: "choir",
    name: "Summer concert",
    people: { sara: "manager", anna: "member" },
    board: {
      "To do": [{ name: "Find a church with a piano", people: ["anna"], due: 12 }],
      Done: [],
    },
  });
}

function addSpaces(data: Data) {
  const workspace = "bikes";
  const member = "member" as const;
  const office = { adam: member, mia: member, ben: member, lena: member, sara: member };
  addSpace(data, {
    workspace,
    name: "New web site",
    description: "Goes live in spring. Shop, stories and everything on repairs.",
    people: { anna: "manager", ...office, tom: "member" },
    followers: ["anna", "mia", "ben"],
    board: website,
  });
  addSpace(data, {
    workspace,
    name: "Cargo bike",
    color: "#57bec7",
    people: { tom: "manager", anna: "member", ...office, gus: "member" },
    followers: ["anna", "tom"],
    board: cargoBikeBoard,
  });
  addSpace(data, {
    workspace,
    name: "Marketing",
    color: "#f8c233",
    people: { sara: "manager", anna: "member", mia: "member", lena: "member" },
    followers: ["anna"],
    board: marketing,
  });
  addSpace(data, {
    workspace,
    name: "New colleagues",
    color: "#e94149",
    isPrivate: true,
    people: { anna: "manager", adam: "member", tom: "member", ben: "member", sara: "member" },
    board: hiring,
  });
  addSpace(data, {
    workspace,
    name: "Workshop",
    people: { tom: "manager", lena: "member" },
    board: { "To repair": [{ name: "Truing stand", people: ["tom"] }], Done: [] },
  });
}
