import {
  UsersAvatarsList,
  type UsersAvatarsListProps,
} from "@/components/common/people/UsersAvatarsList";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { useSelector } from "@/store/views";

interface TaskAssigneesProps extends Omit<UsersAvatarsListProps, "userIds"> {
  readonly taskId: string;
}

export function TaskAssignees({ taskId, ...row }: TaskAssigneesProps) {
  const userIds = useSelector((state) =>
    tasksDomainSelectors.selectTaskAssigneeIds(state, { taskId }),
  );
  return <UsersAvatarsList userIds={userIds} {...row} />;
}
