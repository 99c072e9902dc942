import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TextInput, View } from "react-native";
import { unsavedFields } from "@/store/edits/unsavedFields";
import { moveApp } from "../../../../test/platform/appState";
import { useTypedText } from "./useTypedText";

interface FieldProps {
  readonly objectId?: string;
  readonly storedText: string;
  readonly hasButton?: boolean;
}

const saved: string[] = [];

function Field({ objectId = "card", storedText, hasButton = false }: FieldProps) {
  const onSave = (text: string) => void saved.push(`${objectId}: ${text}`);
  const { inputProps } = useTypedText({ objectId, storedText, ...(!hasButton && { onSave }) });
  return <TextInput aria-label="Name" {...inputProps} />;
}

const draw = (props?: FieldProps) => <View>{props && <Field {...props} />}</View>;
const redraw = (props?: FieldProps) => screen.rerender(draw(props));
const shown = () => screen.queryByLabelText("Name")?.props["value"] as string | undefined;

const type = (text: string) => () => fireEvent.changeText(screen.getByLabelText("Name"), text);
const leave = () => fireEvent(screen.getByLabelText("Name"), "blur");
const store = (storedText: string) => () => redraw({ storedText });
const open = (objectId: string, storedText: string) => () => redraw({ objectId, storedText });
const goBack = () => redraw();
const leaveApp = () => act(() => moveApp("background"));

type Step = readonly [step: () => void, shown: string | undefined, ...saved: string[]];

test.each<{ name: string; steps: readonly Step[] }>([
  {
    name: "untouched, it follows the store and saves nothing",
    steps: [
      [store("B"), "B"],
      [leave, "B"],
      [store("C"), "C"],
      [goBack, undefined],
    ],
  },
  {
    name: "what is typed stays while others change the text, and is saved once",
    steps: [
      [type("AB"), "AB"],
      [store("C"), "AB"],
      [leave, "AB", "card: AB"],
      [leave, "AB"],
      [goBack, undefined],
    ],
  },
  {
    name: "after it was left, the old text never shows, and a newer one does",
    steps: [
      [type("B"), "B"],
      [leave, "B", "card: B"],
      [store("A"), "B"],
      [store("B"), "B"],
      [store("C"), "C"],
    ],
  },
  {
    name: "a text typed back to what it was changes nothing",
    steps: [
      [type("AB"), "AB"],
      [type("A"), "A"],
      [store("C"), "A"],
      [leave, "C"],
    ],
  },
  {
    name: "while a text is on its way to the store, the one before can be typed again",
    steps: [
      [type("B"), "B"],
      [leave, "B", "card: B"],
      [type("A"), "A"],
      [store("B"), "A"],
      [leave, "A", "card: A"],
    ],
  },
  {
    name: "going back saves",
    steps: [
      [type("B"), "B"],
      [goBack, undefined, "card: B"],
    ],
  },
  {
    name: "leaving the app saves, and one can type on afterwards",
    steps: [
      [type("B"), "B"],
      [leaveApp, "B", "card: B"],
      [type("BC"), "BC"],
      [leave, "BC", "card: BC"],
    ],
  },
  {
    name: "what was typed for one object is saved to that one",
    steps: [
      [type("B"), "B"],
      [open("other card", "X"), "X", "card: B"],
      [open("card", "A"), "A"],
      [goBack, undefined],
    ],
  },
])("$name", ({ steps }) => {
  render(draw({ storedText: "A" }));
  for (const [step, ...outcome] of steps) {
    step();
    expect([shown(), ...saved.splice(0)]).toEqual(outcome);
  }
});

test("where a button saves, what was typed stays until then", () => {
  render(draw({ storedText: "A", hasButton: true }));
  type("B")();
  leave();
  redraw({ storedText: "C", hasButton: true });
  expect(shown()).toBe("B");
  goBack();
  expect(saved).toEqual([]);
});

test("a text that a button has yet to save counts as unsaved while its field is there", () => {
  render(draw({ storedText: "A", hasButton: true }));
  type("AB")();
  leaveApp();
  expect(unsavedFields.size).toBe(1);
  goBack();
  expect(unsavedFields.size).toBe(0);
});
