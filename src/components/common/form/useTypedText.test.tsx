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
    name: "shows the stored text and saves nothing until the user types",
    steps: [
      [store("B"), "B"],
      [leave, "B"],
      [store("C"), "C"],
      [goBack, undefined],
    ],
  },
  {
    name: "keeps typed text when the stored text changes, and saves it once",
    steps: [
      [type("AB"), "AB"],
      [store("C"), "AB"],
      [leave, "AB", "card: AB"],
      [leave, "AB"],
      [goBack, undefined],
    ],
  },
  {
    name: "keeps showing typed text after blur until the stored text changes",
    steps: [
      [type("B"), "B"],
      [leave, "B", "card: B"],
      [store("A"), "B"],
      [store("B"), "B"],
      [store("C"), "C"],
    ],
  },
  {
    name: "saves nothing when the user restores the original text",
    steps: [
      [type("AB"), "AB"],
      [type("A"), "A"],
      [store("C"), "A"],
      [leave, "C"],
    ],
  },
  {
    name: "saves the previous text if the user restores it before the new text is stored",
    steps: [
      [type("B"), "B"],
      [leave, "B", "card: B"],
      [type("A"), "A"],
      [store("B"), "A"],
      [leave, "A", "card: A"],
    ],
  },
  {
    name: "saves typed text when the field unmounts",
    steps: [
      [type("B"), "B"],
      [goBack, undefined, "card: B"],
    ],
  },
  {
    name: "saves typed text when the app moves to the background, and again after more typing",
    steps: [
      [type("B"), "B"],
      [leaveApp, "B", "card: B"],
      [type("BC"), "BC"],
      [leave, "BC", "card: BC"],
    ],
  },
  {
    name: "saves typed text to its own object when the field switches to another object",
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

test("keeps typed text after blur and does not save it, if a button saves it", () => {
  render(draw({ storedText: "A", hasButton: true }));
  type("B")();
  leave();
  redraw({ storedText: "C", hasButton: true });
  expect(shown()).toBe("B");
  goBack();
  expect(saved).toEqual([]);
});

test("counts typed text as unsaved until the field unmounts, if a button saves it", () => {
  render(draw({ storedText: "A", hasButton: true }));
  type("AB")();
  leaveApp();
  expect(unsavedFields.size).toBe(1);
  goBack();
  expect(unsavedFields.size).toBe(0);
});
