import { getRandomProjectColor, ProjectColors } from "@/models/spaces/projects/ProjectColors";
import { prepareProjectPeople } from "./projectPeople";

test("a random colour is never the same twice in a row", () => {
  jest.spyOn(Math, "random").mockReturnValue(0.99);
  const picked = [1, 2, 3].map(getRandomProjectColor);
  expect(picked.map((color) => ProjectColors.projectColors.indexOf(color))).toEqual([8, 7, 8]);
});

test.each([
  ["alone", undefined, { me: "manager" }, ["me manager"]],
  ["with others", ["Ann", "me"], { me: "member", Ann: "member" }, ["Ann member", "me member"]],
  ["for others", ["Ann"], { me: "manager", Ann: "member" }, ["Ann member"]],
])("the roles in a project that somebody makes %s", (_name, people, roles, sent) => {
  const { projectPeopleRole, rawProjectPeople } = prepareProjectPeople(people, "me", "s");
  expect(projectPeopleRole.toObject()).toEqual(roles);
  expect(rawProjectPeople.map(({ userId, role }) => `${userId} ${role}`)).toEqual(sent);
});
