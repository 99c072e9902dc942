import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import type { RootState } from "@/store/rootState";
import { tasksDomainSelectors, type TaskProps } from "./domainSelectors";

const selectProjectIdByTaskId = (state: RootState, { taskId }: TaskProps) =>
  tasksDomainSelectors.selectProjectIdsByTaskIdsDomain(state).get(taskId);

export const tasksSelectors = {
  selectProjectIdByTaskId,
  /** The colour of the card's space; null where that is not known. */
  selectTaskColor: (state: RootState, props: TaskProps): string | null =>
    projectFieldSelectors.selectProject(state, { projectId: selectProjectIdByTaskId(state, props) })
      ?.color ?? null,
};
