// The pages of a browser share their sign-in. A phone runs the app only once.

export const tellOtherPagesOfSignIn = () => {};
export const onSignInOnOtherPage = (_listener: () => void) => () => {};
