const signInChannel = new BroadcastChannel("sign-in");

export const notifyOtherPagesOfSignIn = () => signInChannel.postMessage(null);

export function onSignInOnOtherPage(listener: () => void): () => void {
  signInChannel.addEventListener("message", listener);
  return () => signInChannel.removeEventListener("message", listener);
}
