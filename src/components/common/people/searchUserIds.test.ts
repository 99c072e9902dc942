import { OrderedMap } from "immutable";
import { searchUserIds } from "./searchUserIds";

const names = OrderedMap({
  adam: "Adam Winter adam@example.com",
  mia: "Mia Larsen mia@example.com",
  ian: "Ian Moss ian@example.com",
  anna: "Anna Nowak anna@example.com",
});

test.each([
  { phrase: "", found: "adam mia ian anna" },
  { phrase: "AN", found: "anna ian adam mia" },
  { phrase: "a z", found: "" },
])("$phrase finds: $found", ({ phrase, found }) => {
  expect(searchUserIds(names, phrase).join(" ")).toBe(found);
});
