import { act, renderHook, waitFor } from "@testing-library/react-native";
import { Map as Table } from "immutable";
import { messagesActions } from "@/models/chat/messages/actions";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { requestActions } from "@/store/requests/actions";
import { StoreProvider } from "@/store/views";
import { annaSignedInActions } from "../../../../test/startActions";
import { useChatWindow } from "./useChatWindow";

const objectId = "website";
const createMessageAction = (id: string, userId: string, createdAt: number) =>
  messagesActions.onBatchMessagesData(
    [{ id, userId, containerId: objectId, text: id }],
    Table([[id, createdAt]]),
  );
const sendingAction = requestActions.onSetRequestStatus("sendMessage", "question", "LOADING");

test.each([
  {
    name: "even if another user has already answered it",
    news: [sendingAction, createMessageAction("question", "anna", 4)],
    hold: "bottom",
  },
  {
    name: "not if it was sent from another device",
    news: [createMessageAction("question", "anna", 4)],
  },
  {
    name: "not if it was loaded with an older page",
    news: [sendingAction, createMessageAction("question", "anna", 1)],
  },
])("scrolls down when the user sends a message from this device: $name", async ({ news, hold }) => {
  const store = createStore(domainReducers, function* () {});
  const known = [
    ...annaSignedInActions,
    createMessageAction("photos", "mia", 2),
    createMessageAction("plan", "mia", 3),
    messagesActions.onSetObjectTopVisibleItem({ id: "photos", offset: 0 }, objectId),
  ];
  known.forEach(store.dispatch);
  const { result } = renderHook(() => useChatWindow(objectId, true), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  const before = result.current.hold;

  act(() => [...news, createMessageAction("answer", "mia", 5)].forEach(store.dispatch));
  await waitFor(() => expect(result.current.window.list.at(-1)?.id).toBe("answer"));
  expect(before).toEqual({ id: "photos", offset: 0 });
  expect(result.current.hold).toEqual(hold ?? before);
});
