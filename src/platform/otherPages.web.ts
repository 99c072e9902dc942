const channel = new BroadcastChannel("sign-in");

export const notifyOtherPagesOfSignIn = () => channel.postMessage(null);

export function onSignInOnOtherPage(listener: () => void): () => void {
  channel.addEventListener("message", listener);
  return () => channel.removeEventListener("message", listener);
}
