import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { metrics } from "@/components/common/tokens/metrics";
import { Modal } from "./Modal";
import { OverlayHost } from "./OverlayHost";

/** Modal whose text contains the number of the opening and a name. Closing clears the name. */
function RemovalModal() {
  const [name, setName] = useState<string | null>(null);
  const [openings, setOpenings] = useState(1);
  return (
    <>
      <TextButton text="Anna" onPress={() => setName("Anna")} />
      <Modal
        isVisible={name !== null}
        onBackdropPress={() => setName(null)}
        onModalHide={() => setOpenings(openings + 1)}
      >
        <CurrentAndFirstText text={`${openings}: Remove ${name}?`} />
      </Modal>
    </>
  );
}

/** Shows the current text, followed by the text from the first render. */
const CurrentAndFirstText = ({ text }: { text: string }) => {
  const [firstText] = useState(text);
  return <Text>{`${text} ${firstText}`}</Text>;
};

test("keeps a modal's content during the fade-out, and resets its state for the next opening", () => {
  jest.useFakeTimers();
  render(
    <OverlayHost>
      <RemovalModal />
    </OverlayHost>,
  );
  const shown = () => screen.queryByText(/Remove/, { includeHiddenElements: true });
  expect(shown()).toBeNull();
  fireEvent.press(screen.getByText("Anna"));
  expect(shown()).toHaveTextContent("1: Remove Anna? 1: Remove Anna?");

  fireEvent.press(screen.getByRole("button", { name: "Dismiss" }));
  expect(shown()).toHaveTextContent("1: Remove Anna? 1: Remove Anna?");
  act(() => jest.advanceTimersByTime(2 * metrics.modalTransitionDuration));
  expect(shown()).toBeNull();

  fireEvent.press(screen.getByText("Anna"));
  expect(shown()).toHaveTextContent("2: Remove Anna? 2: Remove Anna?");

  // VoiceOver sends this event instead of a press.
  fireEvent(screen.getByRole("button", { name: "Dismiss" }), "accessibilityTap");
  act(() => jest.advanceTimersByTime(2 * metrics.modalTransitionDuration));
  expect(shown()).toBeNull();
});
