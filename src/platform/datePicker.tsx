import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";

export interface DateWheelProps {
  readonly date: Date;
  readonly onChangeDate: (date: Date) => void;
}

/** An iPhone's wheel of days, months and years. */
export const DateWheel = ({ date, onChangeDate }: DateWheelProps) => (
  <DateTimePicker
    mode="date"
    display="spinner"
    value={date}
    onValueChange={(_event, picked) => onChangeDate(picked)}
  />
);

/** Opens Android's dialog on today, and gives the day that is picked in it; null if none is. */
export const pickDate = () =>
  new Promise<Date | null>((resolve) => {
    const giveNone = () => resolve(null);
    DateTimePickerAndroid.open({
      mode: "date",
      value: new Date(),
      onValueChange: (_event, picked) => resolve(picked),
      onDismiss: giveNone,
      onError: giveNone,
    });
  });
