import { Map as Table } from "immutable";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { Extension } from "@/models/workspaces/extensions/Extension";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import { generateConversationId } from "@/store/ids";
import { requestActions } from "@/store/requests/actions";
import { createActionResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { reduce, stateAfter } from "../../../test/state";
import { sortedSpacesSelectors } from "./finding/sortedSpacesSelectors";
import { selectCanUserInviteToProject, selectIsProjectEditable } from "./people/projectRights";
import { projectsActions } from "./projects/actions";
import { projectsSelectors } from "./selectors";

const join = (userId: string, role = "member", entityStatus = "exists") =>
  organizationsActions.onCreateUserInOrganizationData({
    userId,
    organizationId: "w",
    userInOrganization: { id: `m-${userId}`, role, entityStatus },
    user: { id: userId, email: `${userId}@x` },
  });

/** Creates a space or conversation whose members all have the same role. */
const project = (id: string, people: readonly string[], fields: object = {}, role = "member") => [
  projectsActions.onCreateProjectData({ id, name: id, organizationId: "w", ...fields }),
  projectsActions.onUpdateProjectPeopleSuccess(id, people, Table(people.map((one) => [one, role]))),
];
const chat = (id: string, ...people: readonly string[]) =>
  project(id, people, { name: "", projectType: people.length > 2 ? "group-chat" : "direct-chat" });

const createState = (role: string, ...actions: readonly AnyAction[]) =>
  stateAfter(
    usersActions.setCurrentUserId("me"),
    organizationsActions.onSetCurrentOrganizationId("w"),
    join("me", role),
    join("bob"),
    join("Ann"),
    join("guest", "guest"),
    join("gone", "member", "deleted"),
    ...actions,
  );

const getConversationIdWith = (...people: readonly string[]) =>
  generateConversationId(["me", ...people], "w");

test.each([
  // Role in the workspace, name of the space, and what the user may do there
  ["member", "open", "see"],
  ["member", "private", ""],
  ["member", "joined", "see, invite"],
  ["member", "managed", "see, edit, invite"],
  ["admin", "open", "see, edit, invite"],
  ["admin", "private", "edit, invite"],
  ["guest", "open", ""],
  ["guest", "joined", "see"],
  ["guest", "managed", "see"],
  ["member", "chat", "see, edit, invite"],
  ["guest", "chat", "see, edit"],
  ["member", "others' chat", "see"],
  ["member", "unknown", ""],
])(
  "a user with the workspace role %s has these permissions in the space %j: [%s]",
  (role, projectId, rights) => {
    const state = createState(
      role,
      ...project("open", ["bob"]),
      ...project("private", ["bob"], { isPrivate: true }),
      ...project("joined", ["me", "bob"], { isPrivate: true }),
      ...project("managed", ["me"], {}, "manager"),
      ...chat("chat", "me", "bob"),
      ...chat("others' chat", "Ann", "bob"),
    );
    const props = { projectId };
    const found = [
      projectsSelectors.selectHasAccessToProject(state, props) && "see",
      selectIsProjectEditable(state, props) && "edit",
      selectCanUserInviteToProject(state, props) && "invite",
    ];
    expect(found.filter(Boolean).join(", ")).toBe(rights);
  },
);

test("the side menu lists the spaces that the user has joined, with muted spaces last", () => {
  const state = createState(
    "member",
    ...project("beta", ["me"]),
    ...project("Aardvark", ["me"]),
    ...project("Alpha", ["me"], { isPrivate: true }),
    ...project("old", ["me"], { status: "archived" }),
    ...project("elsewhere", ["me"], { organizationId: "other" }),
    ...project("open", ["bob"]),
    ...project("private", ["bob"], { isPrivate: true }),
    notificationsActions.onUpdateChatNotificationSettings("Aardvark", "nothing"),
  );
  const { selectSortedAvailableVisibleSpacesIds: selectSorted } = sortedSpacesSelectors;
  expect(selectSorted(state)).toEqual(["Alpha", "beta", "Aardvark"]);
  expect(projectsSelectors.selectAvailableInvisibleSpacesIds(state)).toEqual(["open"]);
  expect(projectsSelectors.selectUserArchivedSpaceIds(state)).toEqual(["old"]);

  const recolored = reduce(state, projectsActions.onColorUpdate("beta", "red"));
  expect(selectSorted(recolored)).toBe(selectSorted(state));
});

test("the side menu lists a direct chat with every user, and all group chats", () => {
  const state = createState(
    "member",
    ...chat("with Ann", "me", "Ann"),
    ...chat("group", "me", "Ann", "bob"),
    ...chat("with a stranger", "me", "Ann", "stranger"),
    ...chat("of others", "Ann", "bob"),
    projectsActions.onBatchConversationsVisibility(
      Table(["guest", "Ann"].map((id) => [getConversationIdWith(id), false])),
    ),
  );
  const list = (from: RootState) =>
    projectsSelectors
      .selectSortedConversationDescriptors(from)
      .map(({ name, type, projectId }) => [name, type, projectId].join());
  expect(list(state)).toEqual([
    "me@x,direct-chat,",
    "bob@x,direct-chat,",
    "bob@x, Ann@x,group-chat,group",
  ]);

  const later = [
    projectsActions.onSetProjectHasUnreadMessages("with Ann", true),
    ...chat("with who has left", "me", "gone"),
  ].reduce(reduce, state);
  expect(list(later)).toEqual([
    "me@x,direct-chat,",
    "Ann@x,direct-chat,with Ann",
    "bob@x,direct-chat,",
    "bob@x, Ann@x,group-chat,group",
    "gone@x,direct-chat,with who has left",
  ]);
});

test("a guest has direct chats only with members of shared spaces and with the inviter", () => {
  const extension = Extension.make({ id: "e", namespace: "chat-with-me" });
  const state = createState(
    "guest",
    ...project("shared", ["me", "Ann"]),
    ...chat("with Ann", "me", "Ann"),
    ...chat("with bob", "me", "bob"),
    ...chat("group", "me", "bob", "gone"),
    ...chat("own", "me"),
    extensionsActions.onFetchOrganizationExtensionsSuccess(
      createActionResult({
        isOk: true,
        data: {
          organizationExtensions: Table({ e: extension }),
          isExtensionEnabledForOrganization: Table(),
        },
      }),
    ),
  );
  const { selectCurrentUserConversationsProjectIds: selectOwn } = projectsSelectors;
  expect(selectOwn(state)).toEqual(["with Ann", "group", "own"]);

  const invited = extensionsActions.onSetExtensionCustomFieldValue(
    "e",
    "user-in-organization",
    "m-me",
    "inviterId",
    "bob",
  );
  expect(selectOwn(reduce(state, invited))).toEqual(["with Ann", "with bob", "group", "own"]);
});

test.each([
  [
    "the first space in the side menu if the service has chosen none",
    "",
    { projectId: "beta", projectType: "project" },
  ],
  [
    "the space that the service has chosen",
    "other",
    { projectId: "other", projectType: "project" },
  ],
  [
    "the conversation that the service has chosen",
    "group",
    {
      projectId: "group",
      projectType: "group-chat",
      conversationHash: getConversationIdWith("Ann", "bob"),
    },
  ],
  ["the chosen space even if it is not in the store", "?", { projectId: "?" }],
  [
    "the first space if the members of the chosen conversation are not loaded",
    "empty",
    { projectId: "beta", projectType: "project" },
  ],
  [
    "the first space if the service refused to create the chosen one",
    "a refused one",
    { projectId: "beta", projectType: "project" },
  ],
  [
    "the first space if the user has left the chosen one",
    "left",
    { projectId: "beta", projectType: "project" },
  ],
  [
    "the first space if the user may not see the chosen one",
    "private",
    { projectId: "beta", projectType: "project" },
  ],
])("after the start, opens %s", (_name, firstProjectId, opened) => {
  const state = createState(
    "member",
    ...project("other", ["me"]),
    ...project("beta", ["me"]),
    ...chat("group", "me", "Ann", "bob"),
    ...chat("empty"),
    ...project("a refused one", ["me"]),
    requestActions.onSetRequestStatus("createProject", "a refused one", "FAILURE"),
    ...project("left", ["bob"]),
    requestActions.onSetContainerAccessLossTimestamp("project", "left", 1),
    ...project("private", ["bob"], { isPrivate: true }),
    projectsActions.onGetFirstProjectSuccess("w", firstProjectId),
  );
  expect(sortedSpacesSelectors.selectFirstProjectData(state)).toEqual(opened);
});

test("converts a conversation id to its project id, and returns any other id unchanged", () => {
  const state = createState("member", ...chat("with Ann", "me", "Ann"));
  const lookUp = (objectId: string) =>
    projectsSelectors.selectProjectIdByObjectId(state, { objectId });
  expect([getConversationIdWith("Ann"), "with Ann", "a card"].map(lookUp)).toEqual([
    "with Ann",
    "with Ann",
    "a card",
  ]);
  expect(projectsSelectors.selectConversationId(state, { people: ["Ann", "me", "Ann"] })).toBe(
    "with Ann",
  );
});

test.each([
  ["?", "Message"],
  ["Plans", "Message Plans"],
  ["a space without a name", "Message "],
  ["group", "Message Ann@x, bob@x"],
  ["own", "Jot something down."],
  ["with Ann", "Message Ann@x"],
  ["with a stranger", "Message"],
])("the message field of the chat %j has the placeholder %j", (projectId, placeholder) => {
  const state = createState(
    "member",
    ...project("Plans", ["me"]),
    ...project("a space without a name", ["me", "Ann"], { name: "" }),
    ...chat("group", "me", "Ann", "bob"),
    ...chat("own", "me"),
    ...chat("with Ann", "me", "Ann"),
    ...chat("with a stranger", "me", "stranger"),
  );
  expect(projectsSelectors.selectChatMessagePlaceholder(state, { projectId })).toBe(placeholder);
});

test("if two conversations have the same members, all devices select the same one of them", () => {
  const chats = [chat("by Ann", "Ann", "me"), chat("by me", "me", "Ann")];
  for (const receivedChats of [chats, [...chats].reverse()]) {
    const state = createState("member", ...receivedChats.flat());
    const objectId = getConversationIdWith("Ann");
    expect([
      projectsSelectors.selectProjectIdByObjectId(state, { objectId }),
      projectsSelectors.selectConversationId(state, { people: ["me", "Ann"] }),
      projectsSelectors
        .selectSortedConversationDescriptors(state)
        .find(({ conversationId }) => conversationId === objectId)?.projectId,
    ]).toEqual(["by Ann", "by Ann", "by Ann"]);
  }
});
