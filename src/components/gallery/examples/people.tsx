import { doNothing } from "@/components/common/doNothing";
import { UserItem } from "@/components/common/people/UserItem";
import { UserButton } from "@/components/common/people/UserButton";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { UsersAvatarsList } from "@/components/common/people/UsersAvatarsList";
import { Text } from "@/components/common/Text";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { Tile, Tiles } from "@/components/gallery/Tiles";

export const peopleExamples: readonly ComponentExamples[] = [
  {
    file: "people/UserAvatar",
    states: {
      "with a ring": (
        <Tiles>
          <Tile name="online">
            <UserAvatar userId="anna" />
          </Tile>
          <Tile name="with a photo">
            <UserAvatar userId="mia" />
          </Tile>
          <Tile name="offline">
            <UserAvatar userId="invited" />
          </Tile>
          <Tile name="a bot">
            <UserAvatar userId="robo" />
          </Tile>
          <Tile name="deactivated">
            <UserAvatar userId="igor" />
          </Tile>
        </Tiles>
      ),
      "without the ring": (
        <Tiles>
          <Tile name="16">
            <UserAvatar userId="anna" size={16} showOnlineIndicator={false} />
          </Tile>
          <Tile name="36">
            <UserAvatar userId="anna" showOnlineIndicator={false} />
          </Tile>
          <Tile name="36, initials">
            <UserAvatar userId="mia" showOnlineIndicator={false} shouldRenderImageAvatar={false} />
          </Tile>
          <Tile name="36, a bot">
            <UserAvatar userId="robo" showOnlineIndicator={false} />
          </Tile>
          <Tile name="60">
            <UserAvatar userId="mia" size={60} showOnlineIndicator={false} />
          </Tile>
        </Tiles>
      ),
    },
  },
  {
    file: "people/UserName",
    states: {
      "with a name": <UserName userId="mia" />,
      "last name first": <UserName userId="mia" displayLastNameFirst />,
      "signed in": <UserName userId="anna" shouldAddYouInParenthesesIfCurrent />,
      deactivated: <UserName userId="igor" />,
      "without a name": <UserName userId="invited" />,
      "without a name, with a pending invitation": (
        <UserName userId="invited" shouldRenderInvitationPendingStatus />
      ),
      "too long": <UserName userId="invited" style={{ width: 150 }} />,
    },
  },
  {
    file: "people/UserItem",
    states: { "in a list": <UserItem userId="mia" /> },
  },
  {
    file: "people/UserButton",
    states: { "in a list": <UserButton userId="mia" onPress={doNothing} /> },
  },
  {
    file: "people/UsersAvatarsList",
    states: {
      "as many users as fit": <UsersAvatarsList userIds={["anna", "mia", "robo"]} />,
      "more users than fit": <UsersAvatarsList userIds={["anna", "mia", "robo", "invited"]} />,
      "without a limit, with a custom counter": (
        <UsersAvatarsList
          userIds={["anna", "mia", "robo", "invited"]}
          maxItems={-1}
          spaceBetween={20}
          alwaysShowCounter
          countRenderer={() => <Text style={{ alignSelf: "center", padding: 10 }}>Add</Text>}
        />
      ),
    },
  },
];
