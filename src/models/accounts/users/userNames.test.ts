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
  "shortens the first name %j, last name %j and email address %j to the initials %j",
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
  "shows the first name %j and last name %j (last name first: %j) as %j",
  (firstName, lastName, lastNameFirst, name) => {
    expect(getUserName(firstName, lastName, "ann@x", lastNameFirst)).toBe(name);
  },
);

test.each([
  [{ nickname: "annie", email: "ann@x" }, "annie"],
  [{ nickname: "", email: "ann@x@y" }, "ann"],
  [{ email: "@x" }, ""],
  [{}, ""],
])("gives a user with the fields %j the nickname %j", (fields, nickname) => {
  expect(getUserNickname(User.make(fields))).toBe(nickname);
});

test("ignores upper and lower case when it sorts users by name", () => {
  const names = Table({ b: "bob", a: "Anna", c: "Carl" });
  expect(sortUserIdsByNames(["c", "b", "x", "a"], names)).toEqual(["x", "a", "b", "c"]);
});
