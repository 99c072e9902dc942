import { projectsSelectors } from "@/models/spaces/selectors";
import { clientForFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForFile();
beforeAll(() => client.signIn("anna"));

test("news come together and in their order, but those that a workflow waits for at once", async () => {
  const projectId = idOf("Website");
  const tell = (entityType: string, body: object, operation = "UPDATE") => {
    const message = { type: "entity", entityType, operation, entityId: projectId, body };
    return client.control("POST feed", { action: "send", message });
  };
  client.actions.length = 0;
  await tell("project", { id: projectId, name: "Site" });
  await tell("project", {}, "MOVE"); // which the client can't know, and which must not stop it
  await tell("organization", { id: idOf("acme"), name: "Acme" });
  await tell("userInOrganization", { userId: idOf("mia"), organizationId: idOf("acme") });
  await tell("project", { id: projectId, name: "Shop window" });
  const nameOf = () => projectsSelectors.selectProjectName(client.state(), { projectId });
  await until(() => nameOf() === "Shop window");
  expect(client.actions).toEqual([
    "OrganizationsModel/onUpdateUserInOrganizationData",
    "OrganizationsModel/onUpdateUserInOrganizationDataSuccess",
    "ProjectsModel/onUpdateProjectData",
    "OrganizationsModel/onUpdateOrganizationData",
    "ProjectsModel/onUpdateProjectData",
  ]);
});
