import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { InputModal } from "./InputModal";
import { OverlayHost } from "./OverlayHost";

test("keeps typed text when the stored name changes, until the modal is reopened", () => {
  jest.useFakeTimers();
  const submitted: string[] = [];
  const draw = (storedText: string, isVisible = true) => (
    <OverlayHost>
      <InputModal
        isVisible={isVisible}
        title="List name: "
        storedText={storedText}
        onSubmit={(text) => submitted.push(text)}
        onClose={() => {}}
      />
    </OverlayHost>
  );
  const submit = () => fireEvent.press(screen.getByRole("button", { name: "OK" }));
  render(draw("Ideas"));
  screen.rerender(draw("Plans"));
  submit();
  fireEvent.changeText(screen.getByLabelText("name"), "Dreams");
  screen.rerender(draw("Projects"));
  submit();
  screen.rerender(draw("Projects", false));
  act(() => jest.runAllTimers());
  screen.rerender(draw("Projects"));
  submit();
  expect(submitted).toEqual(["Plans", "Dreams", "Projects"]);
});
