import { act } from "@testing-library/react-native";
import { DateSeparator } from "@/components/chat/list/SeparatorRow";
import { NotificationItem } from "@/components/notifications/item/NotificationItem";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { sendRetrySignal } from "../../../../test/platform/retrySignal";
import { renderWithState } from "../../../../test/renderWithState";
import { FormattedDate } from "./FormattedDate";
import { FormattedTime } from "./FormattedTime";

const timestamp = new Date("2024-03-05T15:07").getTime();

const annaSignedIn = [
  usersActions.setCurrentUserId("anna"),
  usersActions.onBatchUsersData([{ id: "anna", dateFormat: "MM.DD.YYYY", timeFormat: "h:mm A" }]),
];

test.each([
  {
    name: "a date in the given format",
    view: <FormattedDate timestamp={timestamp} format="MMM D" />,
    text: "Mar 5",
  },
  {
    name: "a date in the format of the signed-in user",
    view: <FormattedDate timestamp={timestamp} format="" />,
    text: "03.05.2024",
  },
  {
    name: "a time in the given format",
    view: <FormattedTime timestamp={timestamp} format="HH" userId="anna" />,
    text: "15",
  },
  {
    name: "a time in the format of the given user",
    view: <FormattedTime timestamp={timestamp} format="" userId="anna" />,
    text: "3:07 PM",
  },
  {
    name: "a time in the default format if no user is given",
    view: <FormattedTime timestamp={timestamp} />,
    text: "15:07",
  },
])("shows $name as '$text'", ({ view, text }) => {
  expect(renderWithState(view, annaSignedIn).getByText(text)).toBeOnTheScreen();
});

test("shows a date in the default format when no user is signed in", () => {
  const view = renderWithState(<FormattedDate timestamp={timestamp} />);
  expect(view.getByText("05.03.2024")).toBeOnTheScreen();
});

test("changes 'Today' to 'Yesterday' when the user returns to the app on the next day", () => {
  jest.useFakeTimers({ now: timestamp });
  const view = renderWithState(
    <>
      <DateSeparator timestamp={timestamp} />
      <NotificationItem notificationId="n" />
    </>,
    [notificationsActions.onBatchNotificationsData([{ id: "n", createdAt: timestamp }])],
  );
  const days = () => view.getAllByText(/day/).map(({ props }) => props.children as unknown);
  expect(days()).toEqual(["Today, March 5th", "Today"]);
  jest.setSystemTime(timestamp + 24 * 3600 * 1000);
  act(sendRetrySignal);
  expect(days()).toEqual(["Yesterday, March 5th", "Yesterday"]);
});
