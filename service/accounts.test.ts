import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

const createRegistration = (name: string) => ({
  email: `${name}@vendaro.test`,
  password: "secret",
  firstName: name,
  lastName: "",
  timeZone: "europe/warsaw",
});

test("an invited user joins the workspace by signing up", async () => {
  const nora = await signIn(service.address, "nora");
  await nora.call(`PUT users/${idOf("zoe")}`, createRegistration("zoe"));
  const zoe = await signIn(service.address, "zoe", "secret");
  expect(await zoe.call("GET users/self/initialData/null")).toMatchObject({ response: {} });

  const workspace = idOf("zoe's workspace");
  await zoe.call(`PUT organizations/${workspace}/workspace`, { name: "Bakery" });
  expect(await zoe.call("GET users/self/initialData/null")).toMatchObject({
    response: {
      currentOrganization: { id: workspace, name: "Bakery" },
      firstProject: { name: "First steps" },
      firstProjectPeople: [{ userId: idOf("zoe"), role: "manager" }],
    },
  });

  const users = [
    { email: "yan@vendaro.test", userId: idOf("yan") },
    { email: "zoe@vendaro.test", userId: idOf("another") },
  ];
  const path = `PUT organizations/${workspace}/conversations/people`;
  expect(await zoe.call(path, { users })).toMatchObject({
    response: [
      { status: 0, userId: idOf("yan"), project: { projectType: "direct-chat" } },
      { status: "USER_ALREADY_IN_ORGANIZATION", userId: idOf("zoe") },
    ],
  });

  await nora.call(`PUT users/${idOf("new yan")}`, createRegistration("yan"));
  const yan = await signIn(service.address, "yan", "secret");
  expect(await yan.call("GET users/self/organizations")).toMatchObject({
    response: { organizations: [{ name: "Bakery" }] },
  });
  expect(await zoe.call("GET users/self/unreadNotifications")).toMatchObject({
    response: [{ notificationType: 16, data: { userValue: "yan@vendaro.test" } }],
  });
});

test.each([
  [
    "an email address that already has an account",
    idOf("new"),
    "anna",
    409,
    "ERROR_DUPLICATE_USER",
  ],
  ["the id of another user", idOf("anna"), "new", 409, "ERROR_OBJECT_ALREADY_EXISTS"],
  ["no password", idOf("new"), "new", 400, "ERROR_VALIDATION_FAILED", ""],
  ["no email address", idOf("new"), "", 400, "ERROR_VALIDATION_FAILED"],
])("refuses a sign-up with %s", async (_what, id, name, code, message, password = "secret") => {
  const nora = await signIn(service.address, "nora");
  expect(
    await nora.call(`PUT users/${id}`, { ...createRegistration(name), password }),
  ).toMatchObject({
    code,
    message,
  });
});
