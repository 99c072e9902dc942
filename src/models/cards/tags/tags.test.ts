/*
 * Checks how the tag reducer and selectors work together on data in the form that the service
 * sends. One parsed response with two cards that share a tag serves both tests.
 */
import type { AnyAction } from "@/store/actions";
import { stateAfter } from "../../../../test/state";
import { tagsActions } from "./actions";
import { tagsSelectors } from "./selectors";
import { parseTaskTagsDataFromAPI } from "./Tag";

const { tagsData, tagIdsByObjectIds } = parseTaskTagsDataFromAPI({
  card: [
    { id: "2", name: "bug", color: "#7FC241" },
    { id: "1", name: "Art" },
  ],
  other: [{ id: "2", name: "bug", color: "#7FC241" }],
});
const cardTagsAction = tagsActions.onBatchTags(tagsData, tagIdsByObjectIds);

test("returns the tags of a card in their order, without deleted tags", () => {
  // The body is not a list, so the action carries no valid ids and the stored ones must survive.
  const broken = tagsActions.onCreateTagsByObjectId("card", { tags: "?" });
  const deleted = tagsActions.onDeleteTagData({
    type: "entity",
    entityType: "tag",
    operation: "DELETE",
    entityId: "2",
    body: null,
  });
  const namesAfter = (...actions: readonly AnyAction[]) =>
    tagsSelectors
      .selectTagList(stateAfter(...actions), { objectId: "card" })
      .map(({ name }) => name);
  expect(namesAfter(cardTagsAction)).toEqual(["bug", "Art"]);
  // The id "2" is still in the list of the card, but it no longer leads to a tag.
  expect(namesAfter(cardTagsAction, deleted)).toEqual(["Art"]);
  expect(namesAfter(cardTagsAction, broken)).toEqual(["bug", "Art"]);
});

test("groups all tags by first letter, with the cards that have them", () => {
  // The second batch replaces the first, so "gone" must not show up. `cardTagsAction` comes last
  // and adds its tags to "3" and "4".
  const state = stateAfter(
    tagsActions.onBatchTagsData([{ id: "gone", name: "gone" }]),
    tagsActions.onBatchTagsData([
      { id: "3", name: "blue" },
      { id: "4", name: "" },
    ]),
    cardTagsAction,
  );
  // "bug" comes before "blue" because two cards have it and none has "blue".
  expect(tagsSelectors.selectAllCurrentUserAccessibleTagsInOrder(state)).toEqual([
    { firstLetter: "", tagsTaskIds: [{ tagId: "4", taskIds: [] }] },
    { firstLetter: "a", tagsTaskIds: [{ tagId: "1", taskIds: ["card"] }] },
    {
      firstLetter: "b",
      tagsTaskIds: [
        { tagId: "2", taskIds: ["card", "other"] },
        { tagId: "3", taskIds: [] },
      ],
    },
  ]);
});
