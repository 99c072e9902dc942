import type { ComponentType } from "react";
import { EntityType } from "@/client/entityEnums";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";
import { Loader } from "./Loader";

interface ColorProps {
  /** Null for a card whose space is not loaded. */
  readonly color?: string | null;
}

/** Wraps a view and passes it the colour of a space or card. */
export const withEntityColor = <Props extends object>(View: ComponentType<Props & ColorProps>) =>
  function ColoredView(props: Props & { readonly objectId: string }) {
    const color = useSelector((state) => selectEntityColor(state, props.objectId));
    return <View {...props} color={color} />;
  };

export const selectEntityColor = (state: RootState, id: string) =>
  entitySelectors.selectEntityType(state, { entityId: id }) === EntityType.TASK_DATA
    ? tasksSelectors.selectTaskColor(state, { taskId: id })
    : projectsSelectors.selectProjectColor(state, { projectId: id });

export const ColoredLoader = withEntityColor(Loader);
