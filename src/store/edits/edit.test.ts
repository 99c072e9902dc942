import { tagsActions } from "@/models/cards/tags/actions";
import { clientForFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

const client = clientForFile();
const { dispatch, state } = client;

beforeAll(() => client.signIn("anna"));

test("what was fetched while an edit waited for the connection does not undo it", async () => {
  await client.control("POST feed", { action: "silence" });
  const path = `tags/${idOf("bug")}`;
  await client.control("POST faults", { path, drop: true, times: 1 });
  dispatch(tagsActions.onUpdateTagName(idOf("bug"), "fault"));
  dispatch(tagsActions.onInit());
  await until(() => state().EditsModel.edits.length === 0);
  expect(state().TagsModel.tagsData.get(idOf("bug"))?.name).toBe("fault");
});
