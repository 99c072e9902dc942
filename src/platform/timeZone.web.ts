/** Does nothing, because browsers apply a new time zone without a restart. */
export const onTimeZoneChange = (_listener: () => void) => () => {};
