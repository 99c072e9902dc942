/*
 * Runs the tag workflows in a signed-in client against the test service, and checks both the store
 * and what the service has saved. The tests share one client, so changes made by one are still
 * there in the next.
 */
import { idOf } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { tagsActions } from "./actions";
import { tagsSelectors } from "./selectors";

const client = clientForTestFile();
const { state } = client;

beforeAll(() => client.signIn("anna"));

test("assigning a tag by name creates the tag if it does not exist", async () => {
  // Two cards, so that the first assignment has to create the tag and the second has to find it.
  const cards = [idOf("Dark theme"), idOf("Plan the launch party")];
  const tagIds: (string | undefined)[] = [];
  for (const card of cards) {
    client.dispatch(tagsActions.onTagAssign(card, "party"));
    // Read without waiting, so the new tag must be in the store as soon as the action is
    // dispatched.
    const tag = tagsSelectors.selectTagByName(state(), { name: "party" });
    expect(tag?.color).toMatch(/^#/);
    // Attaching is tracked by the id of the tag, not of the card.
    await client.hasEnded("attachTagToTask", tag?.id ?? "");
    tagIds.push(tag?.id);
  }
  const adam = await client.signInElsewhere("adam");
  expect(await adam.call(`GET projects/${idOf("Website")}/tasks`)).toMatchObject({
    response: { taskTags: Object.fromEntries(cards.map((card) => [card, [tagIds[0]]])) },
  });
});

test("keeps a tag if the service fails to delete it", async () => {
  const tagId = idOf("bug");
  const deleteTag = async () => {
    client.dispatch(tagsActions.onDeleteTag(tagId));
    await client.hasEnded("deleteTag", tagId);
    return tagsSelectors.selectTag(state(), { tagId })?.name;
  };
  // The fault applies to one request, so the first attempt fails and the second goes through.
  await client.control("POST faults", { path: "tags/*", status: 500, times: 1 });
  expect(await deleteTag()).toBe("bug");
  expect(await deleteTag()).toBeUndefined();
});
