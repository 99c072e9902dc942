import { act, renderHook } from "@testing-library/react-native";
import { Map as Table } from "immutable";
import { messagesActions } from "@/models/chat/messages/actions";
import { ChatItemType } from "@/models/chat/messages/chatItems";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { requestActions } from "@/store/requests/actions";
import { StoreProvider } from "@/store/views";
import { annaSignedInActions } from "../../../../test/startActions";
import { useNewMessagesSeparator } from "./useNewMessagesSeparator";

const objectId = "website";
const ids = ["hello", "photos", "plan", "answer"];
const items = ids.map((id, timestamp) => ({ id, type: ChatItemType.MESSAGE, timestamp }));
const createMessagesAction = (...written: readonly string[]) =>
  messagesActions.onBatchMessagesData(
    written.map((id) => ({ id, userId: "mia", containerId: objectId, text: id })),
    Table(written.map((id) => [id, ids.indexOf(id)])),
  );
const createReadAction = (id: string) => messagesActions.onCreateMessageRead(objectId, "anna", id);
const requestForPlan = (type: "updateMessageRead" | "sendMessage") =>
  requestActions.onSetRequestStatus(type, "plan", "LOADING");

test.each([
  {
    name: "read on this device",
    marks: [requestForPlan("updateMessageRead")],
    firstNew: "photos",
  },
  { name: "sent from this device", marks: [requestForPlan("sendMessage")], firstNew: "photos" },
  { name: "read on another device", marks: [], firstNew: "answer" },
])("moves the separator only below messages read elsewhere: $name", ({ marks, firstNew }) => {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  [
    ...annaSignedInActions,
    createMessagesAction("hello", "photos", "plan"),
    createReadAction("hello"),
  ].forEach(store.dispatch);
  const { result } = renderHook(() => useNewMessagesSeparator(objectId, items), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  [...marks, createReadAction("plan"), createMessagesAction("answer")].forEach(store.dispatch);
  act(() => jest.advanceTimersByTime(200));
  const line = result.current.findIndex(({ type }) => type === ChatItemType.NEW_MESSAGES_SEPARATOR);
  expect(result.current[line + 1]?.id).toBe(firstNew);
});
