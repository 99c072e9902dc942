/** Events that `AppEventEmitter` sends to any part of the app. */
export const AppEventType = {
  PUSH_NOTIFICATION_CLICKED: "pushNotificationClicked",
  APP_RECONNECTED: "appReconnected",
  APP_REFRESH: "appRefresh",
  ALERT: "alert",
  OPEN_CARD_COMMENTS: "openCardComments",
  FOCUS_MESSAGE_INPUT: "focusMessageInput",
  REMOVE_PROJECT_MEMBER: "removeProjectMember",
  CARD_RESIZED: "cardResized",
  DISPOSE_MEET: "disposeMeet",
} as const;
/**
 * The union of the values, such as "appRefresh", so a misspelled event name fails to compile.
 */
export type AppEventType = (typeof AppEventType)[keyof typeof AppEventType];

export const PeriodType = {
  YEARLY: "yearly",
  MONTHLY: "monthly",
  WEEKLY: "weekly",
  DAILY: "daily",
} as const;
/**
 * Resolves to "yearly", "monthly", "weekly" or "daily". `as const` above keeps these literals;
 * without it the type would widen to `string`.
 */
export type PeriodType = (typeof PeriodType)[keyof typeof PeriodType];

export const Position = { TOP: "top", BOTTOM: "bottom" } as const;
/**
 * Accepts "top" or "bottom", written as literals or through the constant.
 */
export type Position = (typeof Position)[keyof typeof Position];

export const BaseQueryFieldValue = { ALL: "all" } as const;
/**
 * With a single entry, this is just the literal type "all".
 */
export type BaseQueryFieldValue = (typeof BaseQueryFieldValue)[keyof typeof BaseQueryFieldValue];
