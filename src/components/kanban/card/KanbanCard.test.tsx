import { render } from "@testing-library/react-native";
import { ActivityType, EntityType, OperationType } from "@/client/entityEnums";
import { tasksActions } from "@/models/cards/tasks/actions";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { requestActions } from "@/store/requests/actions";
import { StoreProvider } from "@/store/views";
import { KanbanCard } from "./KanbanCard";

test("fetches a card that has no name in the store, except while the card is being created", () => {
  const store = createStore(domainReducers, function* () {});
  store.dispatch(
    tasksActions.onCreateTaskData({
      type: ActivityType.ENTITY,
      entityType: EntityType.TASK_DATA,
      operation: OperationType.INSERT,
      entityId: "known",
      body: { id: "known", name: "Sow" },
    }),
  );
  store.dispatch(requestActions.onSetRequestStatus("createTask", "new", "LOADING"));
  const dispatch = jest.fn(store.dispatch);
  render(
    <StoreProvider store={{ ...store, dispatch }}>
      {["known", "moved here", "new"].map((taskId) => (
        <KanbanCard key={taskId} taskId={taskId} />
      ))}
    </StoreProvider>,
  );
  expect(dispatch.mock.calls.flat()).toEqual([tasksActions.onFetchTaskDetails("moved here")]);
});
