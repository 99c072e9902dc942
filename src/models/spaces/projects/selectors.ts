import { accessibleProjectsSelectors } from "./accessibleProjects";
import { selectChatMessagePlaceholder } from "./chatPlaceholder";
import { conversationIdSelectors } from "./conversationIdSelectors";
import { conversationSelectors } from "./conversationSelectors";
import { projectPeopleSelectors } from "./projectPeopleSelectors";
import { projectSelectors } from "./projectSelectors";
import { quickSwitcherSelectors } from "./quickSwitcherSelectors";
import { spaceSelectors } from "./spaceSelectors";
import { viewStateSelectors } from "./viewStateSelectors";

/** All that others read of spaces and conversations. */
export const projectsSelectors = {
  ...accessibleProjectsSelectors,
  ...projectSelectors,
  ...projectPeopleSelectors,
  ...spaceSelectors,
  ...conversationIdSelectors,
  ...conversationSelectors,
  ...quickSwitcherSelectors,
  ...viewStateSelectors,
  selectChatMessagePlaceholder,
};
