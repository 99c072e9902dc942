import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";

export interface DateWheelProps {
  readonly date: Date;
  readonly onChangeDate: (date: Date) => void;
}

/** Date picker of iOS, with one wheel each for the day, the month and the year. */
export const DateWheel = ({ date, onChangeDate }: DateWheelProps) => (
  <DateTimePicker
    mode="date"
    display="spinner"
    value={date}
    onValueChange={(_event, picked) => onChangeDate(picked)}
  />
);

/** Opens Android's date dialog. Resolves to the chosen date, or to null if the user cancels. */
export const pickDate = () =>
  new Promise<Date | null>((resolve) => {
    const resolveWithNull = () => resolve(null);
    DateTimePickerAndroid.open({
      mode: "date",
      value: new Date(),
      onValueChange: (_event, picked) => resolve(picked),
      onDismiss: resolveWithNull,
      onError: resolveWithNull,
    });
  });
