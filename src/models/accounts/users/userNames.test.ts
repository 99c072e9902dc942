import { Map as Table } from "immutable";
import { User } from "./User";
import { getInitials } from "./userInitials";
import { getUserName, getUserNickname, sortUserIdsByNames } from "./userNames";

test.each([
  ["ann", "lee", "", "AL"],
  ["", "lee", "", "LE"],
  ["ann", "", "", "AN"],
  ["a", null, "xy@z", "XY"],
  [undefined, undefined, undefined, ""],
  // An emoji is never cut in half. Next to an empty name, it is the only initial.
  ["🦊 fox", "lee", "", "🦊L"],
  ["👩🏽‍🚀", "", "", "👩🏽‍🚀"],
  ["🇵🇱 team", "🏴󠁧󠁢󠁷󠁬󠁳󠁿", "", "🇵🇱🏴󠁧󠁢󠁷󠁬󠁳󠁿"],
  ["a⭐b", "lee", "", "⭐L"],
  ["a🦊", "lee", "", "AL"],
  ["1st", "#2", "", "1#"],
  ["1️⃣ first", "", "", "1️⃣"],
  // A letter that consists of two UTF-16 code units is never cut in half.
  ["𝒜nn", "lee", "", "𝒜L"],
  ["", "a𝒜b", "", "A𝒜"],
])(
  "returns the initials for the first name %j and the last name %j",
  (firstName, lastName, email, initials) => {
    expect(getInitials(firstName, lastName, email)).toBe(initials);
  },
);

test.each([
  ["Ann", "Lee", false, "Ann Lee"],
  ["Ann", "Lee", true, "Lee Ann"],
  ["Ann", "", true, "Ann"],
  ["", "Lee", false, "ann@x"],
  ["Ann", null, false, "ann@x"],
])(
  "returns the full name for the first name %j and the last name %j",
  (firstName, lastName, lastNameFirst, name) => {
    expect(getUserName(firstName, lastName, "ann@x", lastNameFirst)).toBe(name);
  },
);

test.each([
  [{ nickname: "annie", email: "ann@x" }, "annie"],
  [{ nickname: "", email: "ann@x@y" }, "ann"],
  [{ email: "@x" }, ""],
  [{}, ""],
])("returns the nickname for a user with the fields %j", (fields, nickname) => {
  expect(getUserNickname(User.make(fields))).toBe(nickname);
});

test("sorts users by name without regard to upper and lower case", () => {
  const names = Table({ b: "bob", a: "Anna", c: "Carl" });
  expect(sortUserIdsByNames(["c", "b", "x", "a"], names)).toEqual(["x", "a", "b", "c"]);
});
