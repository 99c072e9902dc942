import { useEffect, useState, type ComponentType } from "react";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { navigationActions } from "@/models/navigation/actions";
import { navigationSelectors } from "@/models/navigation/selectors";
import { useRoute } from "@/platform/navigators";
import { useSelector, useStore } from "@/store/views";
import { CardDetailsTab } from "./CardDetailsTab";

interface CardDetailsProps {
  readonly taskId: string;
  readonly openCardComments?: boolean | undefined;
}

export interface CardDetailsViewProps {
  readonly taskId: string;
  readonly taskColor: string | null;
  readonly selectedTab: CardDetailsTab;
  readonly onChangeTab: (tab: CardDetailsTab) => void;
}

/** Passes a card's colour and tab to a view. Resets the tab if a link opens another card there. */
export const withCardDetails = (View: ComponentType<CardDetailsViewProps>) => {
  function OpenCardDetails({ taskId, openCardComments }: CardDetailsProps) {
    useCloseOptionsOnUnmount();
    const taskColor = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
    return <View taskId={taskId} taskColor={taskColor} {...useSelectedTab(openCardComments)} />;
  }

  return function CardDetails(props: CardDetailsProps) {
    return <OpenCardDetails key={props.taskId} {...props} />;
  };
};

function useSelectedTab(openCardComments = false) {
  const [selectedTab, onChangeTab] = useState<CardDetailsTab>(
    openCardComments ? CardDetailsTab.COMMENTS : CardDetailsTab.DETAILS,
  );
  // Show the comments if the user opens a notification about a comment while the card is open.
  useChangeEffect(useRoute().params, () => {
    if (openCardComments) onChangeTab(CardDetailsTab.COMMENTS);
  });
  useEffect(() => {
    const listener = () => onChangeTab(CardDetailsTab.COMMENTS);
    AppEventEmitter.on(AppEventType.OPEN_CARD_COMMENTS, listener);
    return () => AppEventEmitter.off(AppEventType.OPEN_CARD_COMMENTS, listener);
  }, []);
  return { selectedTab, onChangeTab };
}

/**
 * Closes the card's options when the screen unmounts. All cards share one flag in the store, so the
 * next card would otherwise open with its options visible.
 */
function useCloseOptionsOnUnmount() {
  const store = useStore();
  useEffect(
    () => () => {
      if (navigationSelectors.selectIsCardMoreOptionsActionSheetOpened(store.getState())) {
        store.dispatch(navigationActions.onSetIsCardMoreOptionsActionSheetOpened(false));
      }
    },
    [store],
  );
}
