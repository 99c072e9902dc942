import { ProjectView } from "./ProjectView";
import { withProjectScreenData } from "./withProjectScreenData";

/** Screen of a space or conversation, with its chat and its board. */
export const ProjectScreen = withProjectScreenData(ProjectView);
