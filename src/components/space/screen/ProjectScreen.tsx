import { ProjectView } from "./ProjectView";
import { withProjectScreenData } from "./withProjectScreenData";

/** Where a person works in a space or conversation. */
export const ProjectScreen = withProjectScreenData(ProjectView);
