import { fireEvent, screen } from "@testing-library/react-native";
import { Linking } from "react-native";
import { LinkPreview } from "@/components/chat/linkPreview/LinkPreview";
import { usersActions } from "@/models/accounts/users/actions";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { renderWithState } from "../../../../test/renderWithState";
import { MessageText } from "./MessageText";

const miaId = "0f3b1a2c-1111-2222-3333-444455556666";

test("shows mentions as nicknames, and only safe URLs as links", () => {
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
  const onLongPress = jest.fn();
  const text = `<@${miaId}>  \`<@${miaId}>\` 1 &lt; 2 https://a.b/c?d=1&amp;e [f](javascript:g)`;
  renderWithState(<MessageText messageId="m" text="Not this" onLongPressLink={onLongPress} />, [
    usersActions.onBatchUsersData([{ id: miaId, nickname: "mia" }]),
    messagesActions.messageAdded(Message.make({ id: "m", text }), "m"),
  ]);
  const shown = "@mia @mia 1 < 2 https://a.b/c?d=1&e javascript:g";
  expect(screen.getByText(shown, { normalizer: String })).toBeTruthy();
  const [link, ...others] = screen.getAllByRole("link");
  expect(others).toEqual([]);
  fireEvent.press(link as never);
  fireEvent(link as never, "longPress");
  expect(openURL).toHaveBeenCalledWith("https://a.b/c?d=1&e");
  expect(onLongPress).toHaveBeenCalledTimes(1);
});

test("shows a text with too many emoticons as plain text", () => {
  const text = ":)".repeat(1001);
  renderWithState(<MessageText messageId="m" text={text} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test("shows the text of a link even if its preview is hidden", () => {
  const url = "https://a.b/c";
  renderWithState(<LinkPreview url={url} messageId="m" shouldRenderUrl linkText="Our plan" />, [
    messagesActions.messageAdded(Message.make({ id: "m", isLinkPreviewEnabled: false }), "m"),
    linkPreviewActions.onFetchLinkMetadataSuccess(url, { title: "C" }),
  ]);
  expect(screen.getByText("Our plan")).toBeTruthy();
  expect(screen.queryByText("C")).toBeNull();
});
