import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { createAccessDeniedAction } from "@/components/common/createAccessDeniedAction";
import { selectCurrentUserAccessibleProjectIds } from "@/models/spaces/people/accessibleProjects";
import { useDispatch, useStore } from "@/store/views";
import { findLinkedCardId, findLinkedSpace } from "./links";
import { LinkText } from "./LinkText";

interface InternalLinkProps {
  readonly text: string;
  readonly target: string;
  readonly onLongPress: (() => void) | undefined;
}

/** Link to a card or space in the web client. A tap opens the card or space in this app. */
export const InternalLink = ({ text, target, onLongPress }: InternalLinkProps) => (
  <LinkText text={text} onPress={useInternalLinkNavigation(target)} onLongPress={onLongPress} />
);

function useInternalLinkNavigation(target: string) {
  const store = useStore();
  const dispatch = useDispatch();
  return () => {
    const taskId = findLinkedCardId(target);
    if (taskId) return NavigationService.navigate(Routes.CARD_DETAILS, { taskId });
    const space = findLinkedSpace(target);
    if (!space) return;
    if (selectCurrentUserAccessibleProjectIds(store.getState()).includes(space.projectId)) {
      NavigationService.navigate(Routes.PROJECT, space);
    } else {
      dispatch(createAccessDeniedAction("space"));
    }
  };
}
