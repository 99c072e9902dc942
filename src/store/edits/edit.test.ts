import { tagsActions } from "@/models/cards/tags/actions";
import { clientForFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

const client = clientForFile();
const { dispatch, state } = client;

beforeAll(async () => {
  await client.signIn("anna");
  await client.control("POST feed", { action: "silence" });
});

test("what was fetched while an edit waited for a gateway does not undo it", async () => {
  const path = `tags/${idOf("bug")}`;
  await client.control("POST faults", { path, status: 504, times: 1 });
  dispatch(tagsActions.onUpdateTagName(idOf("bug"), "fault"));
  dispatch(tagsActions.onInit());
  await until(() => state().EditsModel.edits.length === 0);
  expect(state().TagsModel.tagsData.get(idOf("bug"))?.name).toBe("fault");
});

test("an answer older than an edit does not undo it, however late it comes", async () => {
  const path = `organizations/${idOf("acme")}/tags`;
  await client.control("POST faults", { path, answerDelayMs: 2000, times: 1 });
  dispatch(tagsActions.onInit());
  await until(async () => (await client.requests()).some((one) => one.path === path && one.status));
  dispatch(tagsActions.onUpdateTagName(idOf("copy"), "duplicate"));
  await until(() => state().EditsModel.edits.length === 0);
  await until(client.isIdle);
  expect(state().TagsModel.tagsData.get(idOf("copy"))?.name).toBe("duplicate");
});

test("what the feed told before an edit was sent does not undo it", async () => {
  const tag = idOf("bug");
  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "resume" });
  await adam.call(`PATCH tags/${tag}`, { name: "Adam's" });
  await client.control("POST feed", { action: "silence" });
  dispatch(tagsActions.onUpdateTagName(tag, "Anna's"));
  await until(() => state().EditsModel.edits.length === 0);
  expect(state().TagsModel.tagsData.get(tag)?.name).toBe("Anna's");
});

test.each([
  ["before", 0],
  ["after", 2500],
])(
  "what somebody has changed in a new thing stays if it is fetched %s a repetition",
  async (name, answerDelayMs) => {
    const id = idOf(`tag ${name}`);
    const adam = await client.signInElsewhere("adam");
    await client.control("POST faults", { path: `tags/${id}`, dropAnswer: true, times: 1 });
    dispatch(tagsActions.onTagCreate({ id, name: "new" }));
    await until(async () => (await adam.call(`PATCH tags/${id}`, { name })).code === 200);
    const path = `organizations/${idOf("acme")}/tags`;
    await client.control("POST faults", { path, answerDelayMs, times: 1 });
    dispatch(tagsActions.onInit());
    await until(() => state().EditsModel.edits.length === 0);
    await until(client.isIdle);
    expect(state().TagsModel.tagsData.get(id)?.name).toBe(name);
  },
);
