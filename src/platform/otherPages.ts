// On iOS and Android, the app runs only once, so there are no other pages to notify.

export const notifyOtherPagesOfSignIn = () => {};
export const onSignInOnOtherPage = (_listener: () => void) => () => {};
