// In a browser, all open pages of the app share one session. On iOS and Android, the app runs only
// once, so these functions do nothing.

export const notifyOtherPagesOfSignIn = () => {};
export const onSignInOnOtherPage = (_listener: () => void) => () => {};
