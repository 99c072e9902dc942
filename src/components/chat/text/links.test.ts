import { Config } from "@/client/serviceContainer";
import { getAST } from "@/models/chat/text/chatMarkdown";
import { extractLinkDescriptors } from "./extractLinkDescriptors";
import { findLinkedCardId, findLinkedSpace, isInternalLink, isSafeLink } from "./links";

const webClientUrl = `https://${Config.webAppHost}`;
const id = "0f3b1a2c-1111-2222-3333-444455556666";

test.each([
  ["https://a.b", true, false],
  ["mailto:mia@vendaro.test", true, false],
  ["javascript:alert(1)", false, false],
  ["tel:1", false, false],
  [`${webClientUrl}/projects/${id}`, true, true],
  [`https://a.b/?${Config.webAppHost}`, true, false],
  [`${webClientUrl}.a.b`, true, false],
  [`${webClientUrl}@a.b`, true, false],
])(
  "link %s: safe to open = %j, opens a card or space in this app = %j",
  (target, opens, opensHere) => {
    expect([isSafeLink(target), isInternalLink(target)]).toEqual([opens, opensHere]);
  },
);

test("finds the card or space to which an internal link leads", () => {
  const spaceLink = `${webClientUrl}/projects/${id}`;
  expect(findLinkedCardId(`${spaceLink}/chat/tasks?a=1&taskId=${id}`)).toBe(id);
  expect(findLinkedCardId(`${spaceLink}?taskId=../users`)).toBeUndefined();
  expect(findLinkedSpace(`${spaceLink}/kanban`)).toEqual({ projectId: id, selectedTab: "Board" });
  expect(findLinkedSpace(`${spaceLink}/`)).toEqual({ projectId: id, selectedTab: "Chat" });
  expect(findLinkedSpace(`${webClientUrl}/conversations/${id}`)).toBeUndefined();
});

test("shows previews for all URLs in a message except internal links", () => {
  const text = `> _https://a.b_ [x](https://c.d)\n\nhttps://a.b ${webClientUrl}/projects/${id} \`https://e.f g\` ![i](https://h.i) [j](mailto:k)`;
  expect(extractLinkDescriptors(getAST(text))).toEqual([
    "https://a.b",
    "https://c.d",
    "https://e.f g",
    "https://h.i",
  ]);
});
