import { usersActions } from "@/models/accounts/users/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { UserName } from "./UserName";

test.each([
  ["anna", "Anna Nowak (You)"],
  ["igor", "Igor Petrov"],
  ["invited", "(pending invitation)"],
  ["unknown", "(pending invitation)"],
])("shows the name of the user %j as %j", (userId, text) => {
  const view = renderWithState(
    <UserName
      userId={userId}
      shouldAddYouInParenthesesIfCurrent
      shouldRenderInvitationPendingStatus
    />,
    [
      usersActions.setCurrentUserId("anna"),
      usersActions.onBatchUsersData([
        { id: "anna", firstName: "Anna", lastName: "Nowak" },
        { id: "igor", firstName: "Igor", lastName: "Petrov" },
        { id: "invited", firstName: "Mia", email: "mia@example.com" },
      ]),
    ],
  );
  expect(view.getByText(text)).toBeOnTheScreen();
});
