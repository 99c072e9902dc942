/** Does nothing. On iOS and Android, lists render new rows while they scroll. */
export const renderListsWhileScrolling = () => undefined;
