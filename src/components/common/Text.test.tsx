import { screen } from "@testing-library/react-native";
import { MessageText } from "@/components/chat/text/MessageText";
import { SentenceView } from "@/components/notifications/text/SentenceView";
import { renderWithState } from "../../../test/renderWithState";
import { Text } from "./Text";

const name = `Jose${"\u0301".repeat(10_000)}`;

test.each([
  { what: "a name", view: <Text>{name}</Text> },
  { what: "a mention", view: <Text>@{name}</Text> },
  { what: "a notification", view: <SentenceView sentence={[name, "moved", [name]]} /> },
  { what: "a message", view: <MessageText messageId="m" text={`Hi *you* ${name}`} /> },
  {
    what: "a rich-text message",
    view: <MessageText messageId="m" text={{ ops: [{ insert: name }] }} />,
  },
])("removes thousands of accents on one letter from $what", ({ view }) => {
  renderWithState(view);
  expect(screen.getByText(/Jose\u0301/)).toBeTruthy();
  expect(JSON.stringify(screen.toJSON()).length).toBeLessThan(2000);
});
