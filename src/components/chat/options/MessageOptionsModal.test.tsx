import { act, renderHook, screen } from "@testing-library/react-native";
import { doNothing } from "@/components/common/doNothing";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { usersActions } from "@/models/accounts/users/actions";
import { filesActions } from "@/models/chat/files/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { isIOS } from "@/platform/platformInfo";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { renderWithState } from "../../../../test/renderWithState";
import { MessageOptionsModal } from "./MessageOptionsModal";
import { useMessageOptions } from "./useMessageOptions";

const reaction = isIOS ? [] : ["Add reaction"];
const textOptions = ["Copy message", "Convert message to card", ...reaction];

test.each([
  {
    name: "the user's own text message",
    userId: "anna",
    options: [...textOptions, "Delete this message"],
  },
  { name: "another user's text message", userId: "mia", options: textOptions },
  {
    name: "the user's own file",
    userId: "anna",
    fileIds: ["plan"],
    options: [...reaction, "Download file", "Delete this message"],
  },
  {
    name: "a text message with a file",
    userId: "mia",
    text: "The plan",
    fileIds: ["plan"],
    options: [...textOptions, "Download file"],
  },
  {
    name: "a message whose file was deleted",
    userId: "mia",
    fileIds: ["gone"],
    options: textOptions,
  },
])("offers the options $options for $name", ({ userId, text = "", fileIds = [], options }) => {
  renderWithState(
    <OverlayHost>
      <MessageOptionsModal messageId="m" onClose={doNothing} />
    </OverlayHost>,
    [
      usersActions.setCurrentUserId("anna"),
      filesActions.onBatchFilesData([{ id: "plan", name: "plan.pdf" }]),
      messagesActions.messageAdded(Message.make({ id: "m", userId, text }), "m"),
      messagesActions.onCreateMessageAttachmentsIds("m", fileIds, "website"),
    ],
  );
  const shown = screen.getAllByRole("menuitem");
  expect(shown).toHaveLength(options.length);
  options.forEach((option, place) => expect(shown[place]).toHaveTextContent(option));
});

test("closes the message options when the author deletes the message", () => {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  store.dispatch(messagesActions.messageAdded(Message.make({ id: "m", userId: "mia" }), "m"));
  const onClose = jest.fn();
  renderHook(() => useMessageOptions("m", onClose), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  expect(onClose).not.toHaveBeenCalled();
  store.dispatch(messagesActions.onRemoveMessageData({ entityId: "m", body: { messageId: "m" } }));
  act(() => jest.runAllTimers());
  expect(onClose).toHaveBeenCalled();
});
