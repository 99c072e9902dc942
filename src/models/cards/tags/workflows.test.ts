import { idOf } from "../../../../service/scenarios";
import { clientForFile } from "../../../../test/client";
import { tagsActions } from "./actions";
import { tagsSelectors } from "./selectors";

const client = clientForFile();
const { state } = client;

beforeAll(() => client.signIn("anna"));

test("a card gets the tag of a name, which is made where there is none", async () => {
  const cards = [idOf("Dark theme"), idOf("Plan the launch party")];
  const tagIds: (string | undefined)[] = [];
  for (const card of cards) {
    client.dispatch(tagsActions.onTagAssign(card, "party"));
    const tag = tagsSelectors.selectTagByName(state(), { name: "party" });
    expect(tag?.color).toMatch(/^#/);
    await client.hasEnded("attachTagToTask", tag?.id ?? "");
    tagIds.push(tag?.id);
  }
  const adam = await client.signInElsewhere("adam");
  expect(await adam.call(`GET projects/${idOf("Website")}/tasks`)).toMatchObject({
    response: { taskTags: Object.fromEntries(cards.map((card) => [card, [tagIds[0]]])) },
  });
});

test("a tag goes when the service has deleted it, and stays when that refuses", async () => {
  const tagId = idOf("bug");
  const deleteTag = async () => {
    client.dispatch(tagsActions.onDeleteTag(tagId));
    await client.hasEnded("deleteTag", tagId);
    return tagsSelectors.selectTag(state(), { tagId })?.name;
  };
  await client.control("POST faults", { path: "tags/*", status: 500, times: 1 });
  expect(await deleteTag()).toBe("bug");
  expect(await deleteTag()).toBeUndefined();
});
