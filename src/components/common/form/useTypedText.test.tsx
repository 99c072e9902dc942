import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TextInput, View } from "react-native";
import { unsavedFields } from "@/store/edits/unsavedFields";
import { simulateAppState } from "../../../../test/platform/appState";
import { useTypedText } from "./useTypedText";

interface TestFieldProps {
  readonly objectId?: string;
  readonly storedText: string;
  readonly hasButton?: boolean;
  readonly isSavedWhileFocused?: boolean;
}

const savedTexts: string[] = [];

function TestField({
  objectId = "card",
  storedText,
  hasButton = false,
  isSavedWhileFocused = true,
}: TestFieldProps) {
  const onSave = (text: string) => void savedTexts.push(`${objectId}: ${text}`);
  const { inputProps } = useTypedText({
    objectId,
    storedText,
    isSavedWhileFocused,
    ...(!hasButton && { onSave }),
  });
  return <TextInput aria-label="Name" {...inputProps} />;
}

const renderTestField = (props?: TestFieldProps) => (
  <View>{props && <TestField {...props} />}</View>
);
const rerenderTestField = (props?: TestFieldProps) => screen.rerender(renderTestField(props));
const getShownText = () => screen.queryByLabelText("Name")?.props["value"] as string | undefined;

const typeText = (text: string) => () => fireEvent.changeText(screen.getByLabelText("Name"), text);
const blurField = () => fireEvent(screen.getByLabelText("Name"), "blur");
const changeStoredText = (storedText: string) => () => rerenderTestField({ storedText });
const switchToObject = (objectId: string, storedText: string) => () =>
  rerenderTestField({ objectId, storedText });
const unmountField = () => rerenderTestField();
const moveAppToBackground = () => act(() => simulateAppState("background"));
afterEach(() => simulateAppState("active"));

type Step = readonly [step: () => void, shown: string | undefined, ...saved: string[]];

test.each<{ name: string; steps: readonly Step[] }>([
  {
    name: "shows the stored text and saves nothing until the user types",
    steps: [
      [changeStoredText("B"), "B"],
      [blurField, "B"],
      [changeStoredText("C"), "C"],
      [unmountField, undefined],
    ],
  },
  {
    name: "keeps typed text when the stored text changes, and saves it once",
    steps: [
      [typeText("AB"), "AB"],
      [changeStoredText("C"), "AB"],
      [blurField, "AB", "card: AB"],
      [blurField, "AB"],
      [unmountField, undefined],
    ],
  },
  {
    name: "keeps showing typed text after blur until the stored text changes",
    steps: [
      [typeText("B"), "B"],
      [blurField, "B", "card: B"],
      [changeStoredText("A"), "B"],
      [changeStoredText("B"), "B"],
      [changeStoredText("C"), "C"],
    ],
  },
  {
    name: "saves nothing when the user restores the original text",
    steps: [
      [typeText("AB"), "AB"],
      [typeText("A"), "A"],
      [changeStoredText("C"), "A"],
      [blurField, "C"],
    ],
  },
  {
    name: "saves the previous text if the user restores it before the new text is stored",
    steps: [
      [typeText("B"), "B"],
      [blurField, "B", "card: B"],
      [typeText("A"), "A"],
      [changeStoredText("B"), "A"],
      [blurField, "A", "card: A"],
    ],
  },
  {
    name: "saves typed text when the field unmounts",
    steps: [
      [typeText("B"), "B"],
      [unmountField, undefined, "card: B"],
    ],
  },
  {
    name: "saves typed text when the app moves to the background, and again after more typing",
    steps: [
      [typeText("B"), "B"],
      [moveAppToBackground, "B", "card: B"],
      [typeText("BC"), "BC"],
      [blurField, "BC", "card: BC"],
    ],
  },
  {
    name: "saves typed text to its own object when the field switches to another object",
    steps: [
      [typeText("B"), "B"],
      [switchToObject("other card", "X"), "X", "card: B"],
      [switchToObject("card", "A"), "A"],
      [unmountField, undefined],
    ],
  },
])("a text field saves typed text, and does not lose it: $name", ({ steps }) => {
  render(renderTestField({ storedText: "A" }));
  for (const [step, ...outcome] of steps) {
    step();
    expect([getShownText(), ...savedTexts.splice(0)]).toEqual(outcome);
  }
});

test("does not save unfinished text when Android closes the screen in the background", () => {
  render(renderTestField({ storedText: "A", isSavedWhileFocused: false }));
  typeText("AB")();
  moveAppToBackground();
  blurField();
  unmountField();
  expect(savedTexts.splice(0)).toEqual([]);
});

test("does not save typed text on blur if the form has a save button", () => {
  render(renderTestField({ storedText: "A", hasButton: true }));
  typeText("B")();
  blurField();
  rerenderTestField({ storedText: "C", hasButton: true });
  expect(getShownText()).toBe("B");
  unmountField();
  expect(savedTexts).toEqual([]);
});

test("if the form has a save button, typed text counts as unsaved until the field unmounts", () => {
  render(renderTestField({ storedText: "A", hasButton: true }));
  typeText("AB")();
  moveAppToBackground();
  expect(unsavedFields.size).toBe(1);
  unmountField();
  expect(unsavedFields.size).toBe(0);
});
