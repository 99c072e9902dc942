import { EntityType, OperationType } from "@/client/entityEnums";
import { colors } from "@/components/common/tokens/colors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { ColoredLoader } from "./ColoredLoader";

const card = (id: string, projectId: string) =>
  tasksActions.onCreateTaskData({
    type: "entity",
    entityType: EntityType.TASK_DATA,
    operation: OperationType.INSERT,
    entityId: id,
    body: { id, projectId },
  });

test.each([
  { objectId: "space", color: "#57bec7" },
  { objectId: "card", color: "#57bec7" },
  { objectId: "unknown", color: colors.wisteriaColor },
  { objectId: "card of an unknown space", color: undefined },
])("the colour of the spinner for the object '$objectId' is $color", ({ objectId, color }) => {
  const view = renderWithState(<ColoredLoader objectId={objectId} />, [
    projectsActions.onCreateProjectData({ id: "space", color: "#57bec7" }),
    card("card", "space"),
    card("card of an unknown space", "lost"),
  ]);
  expect(view.getByRole("progressbar").props["color"]).toBe(color);
});
