import { buildRedirectUrl } from "./buildRedirectUrl";

const query = { code: "1", state: "a b" };

test.each([
  ["https://app.test/back", "https://app.test/back?code=1&state=a%20b"],
  ["https://app.test/?from=us#top", "https://app.test/?from=us&code=1&state=a%20b#top"],
  ["calendar://back", "calendar://back?code=1&state=a%20b"],
])("adds the parameters to the redirect URL %s", (address, extended) => {
  expect(buildRedirectUrl(address, query)).toBe(extended);
});

test.each(["javascript:alert(1)", " Java\nScript://%0aalert(1)", "data:text/html,x", "", null])(
  "refuses to redirect the user to %p",
  (address) => {
    expect(() => buildRedirectUrl(address, query)).toThrow("no address");
  },
);
