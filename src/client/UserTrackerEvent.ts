/** Names of the usage events, as the service expects them. */
export const UserTrackerEvent = {
  cardCreated: "Card Created",
  cardEdited: "Card Edited",
  followerAdded: "Follower Added",
  spaceCreated: "Space Created",
  workspaceCreated: "Workspace Created",
  spaceEdited: "Space Edited",
  spaceListCreated: "Space List Created",
  messageSend: "Message Send",
  memberInvited: "Member Invited",
  memberOnboard: "Member Onboard",
  memberSignedUp: "Member Signed Up",
  memberMentioned: "Member Mentioned",
  memberRemoved: "Member Removed",
  notificationItem: "Notification Item",
  settingChanged: "Setting Changed",
  pageOpen: "Page Open",
  addonStatusChanged: "Addon Status Changed",
  featureUsed: "Feature Used",
  filterUsed: "Filter Used",
} as const;
/**
 * The union of the texts above, such as "Card Created", not of keys such as `cardCreated`. It
 * shares its name with the constant, so one import gives both, and a new entry above widens the
 * type without a change here.
 */
export type UserTrackerEvent = (typeof UserTrackerEvent)[keyof typeof UserTrackerEvent];
