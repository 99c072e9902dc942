import { getRandomProjectColor, ProjectColors } from "@/models/spaces/projects/ProjectColors";
import { prepareProjectPeople } from "./projectPeople";

test("never gives the same color to two new spaces in a row", () => {
  jest.spyOn(Math, "random").mockReturnValue(0.99);
  const picked = [1, 2, 3].map(getRandomProjectColor);
  expect(picked.map((color) => ProjectColors.projectColors.indexOf(color))).toEqual([8, 7, 8]);
});

test.each([
  ["if there is no list of members", undefined, { me: "manager" }, ["me manager"]],
  [
    "unless the list of members includes the creator",
    ["Ann", "me"],
    { me: "member", Ann: "member" },
    ["Ann member", "me member"],
  ],
  [
    "if the list of members does not include the creator",
    ["Ann"],
    { me: "manager", Ann: "member" },
    ["Ann member"],
  ],
])("makes the creator of a project its manager %s", (_name, people, roles, sent) => {
  const { projectPeopleRole, rawProjectPeople } = prepareProjectPeople(people, "me", "s");
  expect(projectPeopleRole.toObject()).toEqual(roles);
  expect(rawProjectPeople.map(({ userId, role }) => `${userId} ${role}`)).toEqual(sent);
});
