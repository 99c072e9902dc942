import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { accessibleProjectsSelectors } from "./accessibleProjects";

const client = clientForTestFile();

const canSeeSpace = (name: string) =>
  accessibleProjectsSelectors.selectHasAccessToProject(client.state(), {
    projectId: idOf(name),
  });

test("shows or hides a space after another user has changed its members, its privacy or the user's role", async () => {
  await client.signIn("mia");
  const adam = await client.signInElsewhere("adam");
  const [acme, mia, garden] = [idOf("acme"), idOf("mia"), idOf("Garden")];
  const giveRole = (role: string) =>
    adam.call(`PATCH organizations/${acme}/people/${mia}/role`, { role });

  const space = { organizationId: acme, projectType: "project", name: "Garden", projectPeople: [] };
  await adam.call(`PUT projects/${garden}`, space);
  await until(() => canSeeSpace("Garden"));

  // Guests see only spaces of which they are members.
  await giveRole("guest");
  await until(() => !canSeeSpace("Garden"));
  expect(canSeeSpace("Website")).toBe(true);
  await adam.call(`PUT projects/${garden}/people/${mia}`);
  await until(() => canSeeSpace("Garden"));

  await adam.call(`DELETE projects/${garden}/people/${mia}`);
  await until(() => !canSeeSpace("Garden"));
  await giveRole("member");
  await until(() => canSeeSpace("Garden"));
  await adam.call(`PATCH projects/${garden}`, { isPrivate: true });
  await until(() => !canSeeSpace("Garden"));
});
