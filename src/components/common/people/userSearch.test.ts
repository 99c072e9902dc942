import { OrderedMap } from "immutable";
import { searchUserIdsByText } from "./userSearch";

const names = OrderedMap({
  adam: "Adam Winter adam@example.com",
  mia: "Mia Larsen mia@example.com",
  ian: "Ian Moss ian@example.com",
  anna: "Anna Nowak anna@example.com",
  zoe: "Zoe\u0308 Bush zoe@example.com",
});

test.each([
  { text: "", found: "adam mia ian anna zoe" },
  { text: "AN", found: "anna ian adam mia" },
  { text: "an", excludedIds: ["anna", "mia"], found: "ian adam" },
  { text: "Zo\u00eb\u3000Bush", found: "zoe" },
  { text: "a z", found: "" },
])("a search for '$text' finds the users '$found'", ({ text, excludedIds, found }) => {
  expect(searchUserIdsByText(names, text, excludedIds).join(" ")).toBe(found);
});
