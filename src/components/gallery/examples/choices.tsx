/*
 * Shows the controls that pick a value: switches, a stepper, picker fields and a date picker. They
 * are controlled, so WithState holds the value and passes it down, and the control's callback
 * writes it back. The date picker has a second piece of state, whether it is open, which
 * OpenWithButton holds.
 */
import { DatePicker } from "@/components/common/DatePicker";
import { FollowSwitch } from "@/components/common/FollowSwitch";
import { NumberStepper } from "@/components/common/NumberStepper";
import { PickerField } from "@/components/common/PickerField";
import { Switch } from "@/components/common/Switch";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { OpenWithButton } from "@/components/gallery/OpenWithButton";
import { Tile, Tiles } from "@/components/gallery/Tiles";
import { WithState } from "@/components/gallery/WithState";

/**
 * Label and value are the same text, so an initial value of "Hiring" selects the item with that
 * label.
 */
const spaces = ["Website", "Hiring", "Summer party"].map((label) => ({ label, value: label }));
/**
 * Labels count from 1 but values from 0, as strings: the items run from "Shelf 1" with "0" to
 * "Shelf 40" with "39". The initial value "30" therefore selects "Shelf 31", far enough down to
 * need scrolling.
 */
const lists = Array.from({ length: 40 }, (_, place) => ({
  label: `Shelf ${place + 1}`,
  value: `${place}`,
}));

/**
 * The date is kept outside OpenWithButton, so it outlasts closing the picker and can label the
 * button. Until a date is picked it is null, and the label is "No date".
 */
const DatePickerExample = () => (
  <WithState<Date | null> initial={null}>
    {(date, setDate) => (
      <OpenWithButton text={date?.toDateString() ?? "No date"}>
        {(isOpen, onClose) => (
          <DatePicker isOpen={isOpen} date={date} onChangeDate={setDate} onClose={onClose} />
        )}
      </OpenWithButton>
    )}
  </WithState>
);

/**
 * The label is computed from the current value, so it changes together with the switch.
 */
const FollowSwitchExample = ({ isDisabled = false }) => (
  <WithState initial={true}>
    {(value, setValue) => (
      <FollowSwitch
        color={colors.seafoamBlueColor}
        value={value}
        isDisabled={isDisabled}
        getLabel={() => (value ? "Following List" : "Follow List")}
        onValueChange={setValue}
      />
    )}
  </WithState>
);

/**
 * Both switches share one value, so pressing the enabled one also moves the disabled one. The
 * minimum of the stepper is kept by its decrement callback: at 1, Math.max(1, 0) gives 1 again,
 * while increment has no upper bound. For a picker with a placeholder, null stands for no selected
 * item.
 */
export const choiceExamples: readonly ComponentExamples[] = [
  {
    file: "Switch",
    states: {
      "beside a text": (
        <WithState initial={true}>
          {(value, setValue) => (
            <Tiles>
              <Tile name="enabled">
                <Switch label="Send email notifications" value={value} onValueChange={setValue} />
              </Tile>
              <Tile name="disabled">
                <Switch label="Follow Space" value={value} onValueChange={setValue} isDisabled />
              </Tile>
            </Tiles>
          )}
        </WithState>
      ),
    },
  },
  {
    file: "FollowSwitch",
    background: colors.whiteTwoColor,
    states: {
      "in the colour of a space": <FollowSwitchExample />,
      disabled: <FollowSwitchExample isDisabled />,
    },
  },
  {
    file: "NumberStepper",
    states: {
      "with a minimum of 1": (
        <WithState initial={1}>
          {(value, setValue) => (
            <NumberStepper
              value={value}
              increment={() => setValue(value + 1)}
              decrement={() => setValue(Math.max(1, value - 1))}
            />
          )}
        </WithState>
      ),
    },
  },
  {
    file: "PickerField",
    states: {
      "with a selected item": (
        <WithState initial="Hiring">
          {(space, setSpace) => (
            <PickerField label="Space" items={spaces} selectedValue={space} onSelect={setSpace} />
          )}
        </WithState>
      ),
      "with a placeholder item": (
        <WithState<string | null> initial={null}>
          {(list, setList) => (
            <PickerField
              label="List"
              items={spaces}
              selectedValue={list}
              placeholder="New list"
              onSelect={setList}
            />
          )}
        </WithState>
      ),
      "with many items": (
        <WithState initial="30">
          {(list, setList) => (
            <PickerField label="List" items={lists} selectedValue={list} onSelect={setList} />
          )}
        </WithState>
      ),
    },
  },
  {
    file: "DatePicker",
    states: { "opened by a button": <DatePickerExample /> },
  },
];
