import { Map as Table } from "immutable";
import { Project, ProjectType } from "@/models/spaces/projects/Project";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import {
  getCurrentUserAccessibleProjects,
  getCurrentUserAccessibleTaskIds,
} from "./projectAccessRules";

test("hides cards in spaces that the user may not see", () => {
  const space = Project.make({ projectType: ProjectType.PROJECT });
  const projects = Table({
    open: space,
    closed: { ...space, isPrivate: true },
    own: { ...space, isPrivate: true },
    unknown: space,
  });
  const none = Table<string, ProjectPeopleRole>();
  const roles = Table({ open: none, closed: none, own: none.set("me", ProjectPeopleRole.MEMBER) });
  const seen = [...getCurrentUserAccessibleProjects("me", projects, roles).keys()];
  expect(seen).toEqual(["open", "own"]);
  const cards = Table({
    open: Table({ a: 1, b: 2 }),
    closed: Table({ c: 3 }),
    own: Table({ d: 4 }),
  });
  expect(getCurrentUserAccessibleTaskIds(seen, cards)).toEqual(["a", "b", "d"]);
});
