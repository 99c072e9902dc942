/*
 * Builds the one store that the examples read and fills it with a small, fixed set of people,
 * projects, messages and files. The data goes in while the module loads, so it is there before an
 * example that imports the store can render. Examples refer to it by plain ids such as "anna",
 * "website" and "linking", so renaming an id here means renaming it in the examples too.
 */
import { colors } from "@/components/common/tokens/colors";
import { usersActions } from "@/models/accounts/users/actions";
import { filesActions } from "@/models/chat/files/actions";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { domainReducers } from "@/rootReducer";
import { batchActions } from "@/store/batchActions";
import { createStore } from "@/store/createStore";

/**
 * Drawn inline, so the portrait needs no network. Encoding is required because characters such as
 * # and quotes have a meaning in a URL; a raw # would cut the image off there.
 */
const portraitUrl = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 36">
    <path d="M0 0h36v36H0z" fill="${colors.babyBlueColor}"/>
    <circle cx="18" cy="14" r="7" fill="${colors.softPinkColor}"/>
    <path d="M4 36a14 14 0 0 1 28 0" fill="${colors.cornFlowerColor}"/>
  </svg>`,
)}`;

/**
 * The records differ on purpose in which fields they have: Mia has a nickname and a picture,
 * "invited" has nothing but an email, and "robo" is a bot.
 */
const people = [
  { id: "anna", firstName: "Anna", lastName: "Nowak" },
  { id: "mia", nickname: "mia", firstName: "Mia", lastName: "Larsen", avatarUrl: portraitUrl },
  { id: "igor", firstName: "Igor", lastName: "Petrov" },
  { id: "invited", email: "wilhelmina.konstantynopolska@example.com" },
  { id: "robo", firstName: "Robo", lastName: "Helper", isBot: true },
];

/** Store for all examples. Anna is signed in, Mia is online, and Igor is deactivated. */
export const exampleStore = createStore(domainReducers, function* () {});

// The records depend on each other through ids. The text of message "linking" is exactly the URL
// under which the link metadata is stored, and its containerId "website" leads to a project with a
// colour. Its reactions come to two for :+1: (Anna and Mia) and one for :tada: (Mia).
exampleStore.dispatch(
  batchActions([
    usersActions.setCurrentUserId("anna"),
    usersActions.onBatchUsersData(people),
    usersActions.onSetIsUserOnline("anna", true),
    usersActions.onSetIsUserOnline("mia", true),
    organizationsActions.onSetCurrentOrganizationId("acme"),
    organizationsActions.onDeactivateUserFromOrganizationSuccess("igor", "acme"),
    projectsActions.onCreateProjectData({
      id: "website",
      projectType: "project",
      color: colors.seafoamBlueColor,
    }),
    projectsActions.onCreateProjectData({ id: "hiring", projectType: "project", isPrivate: true }),
    projectsActions.onCreateProjectData({
      id: "group",
      projectType: "group-chat",
      organizationId: "acme",
    }),
    projectsActions.onCreateProjectPeopleIds("group", ["anna", "mia", "igor"]),
    messagesActions.messageAdded(
      Message.make({ id: "linking", containerId: "website", text: "https://example.com/plan" }),
      "linking",
    ),
    messagesActions.onBatchMessageReactionData([
      { id: "1", messageId: "linking", userId: "anna", emojiCode: ":+1:" },
      { id: "2", messageId: "linking", userId: "mia", emojiCode: ":+1:" },
      { id: "3", messageId: "linking", userId: "mia", emojiCode: ":tada:" },
    ]),
    linkPreviewActions.onFetchLinkMetadataSuccess("https://example.com/plan", {
      publisher: "Example",
      title: "The plan for Monday",
      description: "What we do, who does it, and by when.",
    }),
    filesActions.onStartUpload("plan.pdf"),
    filesActions.onSetUploadProgress(50),
  ]),
);
