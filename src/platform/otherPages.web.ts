const channel = new BroadcastChannel("sign-in");

export const tellOtherPagesOfSignIn = () => channel.postMessage(null);

export function onSignInOnOtherPage(listener: () => void): () => void {
  channel.addEventListener("message", listener);
  return () => channel.removeEventListener("message", listener);
}
