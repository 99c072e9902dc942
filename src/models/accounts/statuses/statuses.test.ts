import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { usersStatusActions } from "./actions";

const client = webClientForTestFile();
const getStatusTitles = () =>
  [...client.state().UsersStatusModel.userStatusData.values()].map(({ title }) => title);

beforeAll(() => client.signIn("anna"));

test("shows the status of each user until the user removes it", async () => {
  const adam = await client.signInElsewhere("adam");
  const status = `users/self/${idOf("acme")}/userStatus`;
  await adam.call(`PATCH ${status}`, { title: "On holiday" });
  client.dispatch(usersStatusActions.onInit());
  await until(() => getStatusTitles().includes("On holiday"));

  client.dispatch(usersStatusActions.onSetUserStatus({ title: "Ill", emojiCode: "1f912" }));
  await until(() => getStatusTitles().includes("Ill"));
  expect(await adam.call(`GET ${status}es`)).toMatchObject({
    response: [{ title: "On holiday" }, { title: "Ill", userId: idOf("anna") }],
  });

  await adam.call(`DELETE ${status}`);
  client.dispatch(usersStatusActions.onRemoveUserStatus());
  await until(() => getStatusTitles().length === 0);
});
