import { OrderedMap } from "immutable";
import { searchUserIdsByText } from "./userSearch";

const names = OrderedMap({
  adam: "Adam Winter adam@example.com",
  mia: "Mia Larsen mia@example.com",
  ian: "Ian Moss ian@example.com",
  anna: "Anna Nowak anna@example.com",
});

test.each([
  { text: "", found: "adam mia ian anna" },
  { text: "AN", found: "anna ian adam mia" },
  { text: "an", excludedIds: ["anna", "mia"], found: "ian adam" },
  { text: "a z", found: "" },
])("$text without $excludedIds finds: $found", ({ text, excludedIds, found }) => {
  expect(searchUserIdsByText(names, text, excludedIds).join(" ")).toBe(found);
});
