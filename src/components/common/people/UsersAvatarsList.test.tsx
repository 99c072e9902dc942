import { screen } from "@testing-library/react-native";
import { renderWithState } from "../../../../test/renderWithState";
import { UserAvatar } from "./UserAvatar";
import { UsersAvatarsList } from "./UsersAvatarsList";

test.each([
  { people: 3, maxItems: 3, avatars: 3, missing: 0 },
  { people: 4, maxItems: 3, avatars: 2, missing: 2 },
  { people: 7, maxItems: 3, avatars: 2, missing: 5 },
  { people: 7, maxItems: -1, avatars: 7, missing: 0 },
])(
  "shows $avatars avatars for $people users with maxItems $maxItems",
  ({ people, maxItems, avatars, missing }) => {
    const userIds = Array.from({ length: people }, (_, place) => `${place}`);
    renderWithState(<UsersAvatarsList userIds={userIds} maxItems={maxItems} />);
    expect(screen.UNSAFE_queryAllByType(UserAvatar)).toHaveLength(avatars);
    expect(screen.queryAllByText(`+${missing}`)).toHaveLength(missing ? 1 : 0);
  },
);
