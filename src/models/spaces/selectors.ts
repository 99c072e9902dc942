import { selectChatMessagePlaceholder } from "./conversations/chatPlaceholder";
import { conversationIdSelectors } from "./conversations/conversationIdSelectors";
import { conversationSelectors } from "./conversations/conversationSelectors";
import { quickSwitcherSelectors } from "./finding/quickSwitcherSelectors";
import { spaceSelectors } from "./finding/spaceSelectors";
import { accessibleProjectsSelectors } from "./people/accessibleProjects";
import { projectPeopleSelectors } from "./people/projectPeopleSelectors";
import { projectFieldSelectors } from "./projects/projectFieldSelectors";
import { viewStateSelectors } from "./projects/viewStateSelectors";

/** All selectors for spaces and conversations that other folders need. */
export const projectsSelectors = {
  ...accessibleProjectsSelectors,
  ...projectFieldSelectors,
  ...projectPeopleSelectors,
  ...spaceSelectors,
  ...conversationIdSelectors,
  ...conversationSelectors,
  ...quickSwitcherSelectors,
  ...viewStateSelectors,
  selectChatMessagePlaceholder,
};
