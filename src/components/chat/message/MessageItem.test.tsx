import { fireEvent, screen } from "@testing-library/react-native";
import { Map as Table } from "immutable";
import { usersActions } from "@/models/accounts/users/actions";
import { filesActions } from "@/models/chat/files/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { requestActions } from "@/store/requests/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { MessageItem } from "./MessageItem";

const minute = 60_000;

const messages = [
  { id: "first", text: "Here it is", createdAt: 100 * minute },
  { id: "next", text: "And the plan", createdAt: 101 * minute },
].map((message) => ({ ...message, userId: "mia", containerId: "website" }));

const initialActions = [
  usersActions.onBatchUsersData([{ id: "mia", firstName: "Mia", lastName: "Larsen" }]),
  messagesActions.onBatchMessagesData(
    messages,
    Table(messages.map(({ id, createdAt }) => [id, createdAt])),
  ),
  filesActions.onBatchFilesData([{ id: "plan", name: "plan.pdf", contentType: "application/pdf" }]),
  messagesActions.onAttachFile("plan", "next"),
  requestActions.onSetRequestStatus("sendMessage", "next", "FAILURE"),
];

test("shows the author only above the first of several messages by the same user", () => {
  const onLongPress = jest.fn();
  renderWithState(
    <>
      <MessageItem id="first" onMessageLongPress={onLongPress} />
      <MessageItem id="next" onMessageLongPress={onLongPress} />
    </>,
    initialActions,
  );
  expect(screen.getAllByText("Mia Larsen")).toHaveLength(1);
  expect(screen.getAllByText("Could not send message")).toHaveLength(1);
  fireEvent(screen.getByText("Here it is"), "longPress");
  fireEvent(screen.getByText("And the plan"), "longPress");
  fireEvent.press(screen.getByText("plan.pdf"));
  expect(onLongPress.mock.calls).toEqual([["first"], ["next"], ["next"]]);
});
