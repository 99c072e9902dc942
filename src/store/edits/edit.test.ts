import { tagsActions } from "@/models/cards/tags/actions";
import { clientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

const client = clientForTestFile();
const { dispatch, state } = client;

beforeAll(async () => {
  await client.signIn("anna");
  await client.control("POST feed", { action: "silence" });
});

test.each([
  ["before", () => undefined],
  ["after", () => client.hasEnded("updateTag", idOf("bug"))],
])(
  "keeps the changes of two users when an outdated response arrives %s the service accepts an edit",
  async (order, wait) => {
    const [own, other] = [idOf("bug"), idOf("copy")];
    const path = `organizations/${idOf("acme")}/tags`;
    const adam = await client.signInElsewhere("adam");
    await client.control("POST feed", { action: "resume" });
    await client.control("DELETE requests");
    await client.control("POST faults", { path, responseDelayMs: 60_000, times: 1 });
    dispatch(tagsActions.onInit());
    await until(async () =>
      (await client.requests()).some((one) => one.path === path && one.status),
    );

    const changedIds = new Set<unknown>();
    const feed = client.container.ActivityFeed.getEventEmitter();
    feed.on("message", ({ entityId }) => changedIds.add(entityId));
    for (const tag of [own, other])
      await adam.call(`PATCH tags/${tag}`, { name: `Adam's ${order}` });
    await until(() => changedIds.has(own) && changedIds.has(other));
    await client.control("POST feed", { action: "silence" });
    dispatch(tagsActions.onUpdateTagName(own, "Anna's"));
    await wait();
    // Let the response arrive now, while the app still buffers the feed messages.
    await client.control("DELETE faults");
    await until(() => state().EditsModel.edits.length === 0);
    expect(state().TagsModel.tagsData.get(other)?.name).toBe(`Adam's ${order}`);
    expect(state().TagsModel.tagsData.get(own)?.name).toBe("Anna's");
  },
);

test("keeps a tag's new name when the old name is fetched before the edit is retried", async () => {
  const path = `tags/${idOf("bug")}`;
  await client.control("POST faults", { path, status: 504, times: 1 });
  dispatch(tagsActions.onUpdateTagName(idOf("bug"), "fault"));
  dispatch(tagsActions.onInit());
  await until(() => state().EditsModel.edits.length === 0);
  expect(state().TagsModel.tagsData.get(idOf("bug"))?.name).toBe("fault");
});

test.each([
  ["after", 0],
  ["before", 2500],
])(
  "keeps a tag's new name when an earlier fetch responds %s the service accepts the name",
  async (order, delayMs) => {
    const path = `organizations/${idOf("acme")}/tags`;
    await client.control("DELETE requests");
    await client.control("POST faults", { path, responseDelayMs: 2000, times: 1 });
    await client.control("POST faults", { path: `tags/${idOf("copy")}`, delayMs, times: 1 });
    dispatch(tagsActions.onInit());
    await until(async () =>
      (await client.requests()).some((one) => one.path === path && one.status),
    );
    dispatch(tagsActions.onUpdateTagName(idOf("copy"), order));
    await until(() => state().EditsModel.edits.length === 0);
    await until(client.isIdle);
    expect(state().TagsModel.tagsData.get(idOf("copy"))?.name).toBe(order);
  },
);

test("keeps a tag's new name when a feed message with an older name arrives late", async () => {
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
  "retrying to create a tag keeps the name that another user gave it (tags fetched %s the retry)",
  async (name, responseDelayMs) => {
    const id = idOf(`tag ${name}`);
    const adam = await client.signInElsewhere("adam");
    await client.control("POST faults", { path: `tags/${id}`, dropResponse: true, times: 1 });
    dispatch(tagsActions.onTagCreate({ id, name: "new" }));
    await until(async () => (await adam.call(`PATCH tags/${id}`, { name })).code === 200);
    const path = `organizations/${idOf("acme")}/tags`;
    await client.control("POST faults", { path, responseDelayMs, times: 1 });
    dispatch(tagsActions.onInit());
    await until(() => state().EditsModel.edits.length === 0);
    await until(client.isIdle);
    expect(state().TagsModel.tagsData.get(id)?.name).toBe(name);
  },
);

test("keeps another user's change to a new tag when an outdated response arrives after a retry", async () => {
  const [retried, next] = [idOf("retried tag"), idOf("next tag")];
  const path = `organizations/${idOf("acme")}/tags`;
  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "resume" });
  await client.control("POST faults", { path: `tags/${retried}`, dropResponse: true, times: 1 });
  for (const id of [retried, next]) dispatch(tagsActions.onTagCreate({ id, name: "new" }));
  await until(
    async () => (await adam.call(`PATCH tags/${retried}`, { color: "#000000" })).code === 200,
  );
  await client.control("DELETE requests");
  await client.control("POST faults", { path, responseDelayMs: 60_000, times: 1 });
  dispatch(tagsActions.onInit());
  await until(async () => (await client.requests()).some((one) => one.path === path && one.status));
  await adam.call(`PATCH tags/${retried}`, { name: "Adam's" });
  await client.hasEnded("createTag", next);
  await client.control("DELETE faults"); // lets the response arrive
  await until(() => client.isIdle() && state().EditsModel.edits.length === 0);
  expect(state().TagsModel.tagsData.get(retried)?.name).toBe("Adam's");
});
