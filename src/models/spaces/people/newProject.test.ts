import { getRandomProjectColor, ProjectColors } from "@/models/spaces/projects/ProjectColors";
import { prepareProjectPeople } from "./projectPeople";

test("never picks the same random color twice in a row", () => {
  jest.spyOn(Math, "random").mockReturnValue(0.99);
  const picked = [1, 2, 3].map(getRandomProjectColor);
  expect(picked.map((color) => ProjectColors.projectColors.indexOf(color))).toEqual([8, 7, 8]);
});

test.each([
  ["without a list of members", undefined, { me: "manager" }, ["me manager"]],
  [
    "whose list of members includes its creator",
    ["Ann", "me"],
    { me: "member", Ann: "member" },
    ["Ann member", "me member"],
  ],
  [
    "whose list of members lacks its creator",
    ["Ann"],
    { me: "manager", Ann: "member" },
    ["Ann member"],
  ],
])("sets the roles in a project %s", (_name, people, roles, sent) => {
  const { projectPeopleRole, rawProjectPeople } = prepareProjectPeople(people, "me", "s");
  expect(projectPeopleRole.toObject()).toEqual(roles);
  expect(rawProjectPeople.map(({ userId, role }) => `${userId} ${role}`)).toEqual(sent);
});
