export function onConnectionChange(listener: (isConnected: boolean) => void): () => void {
  const notifyListener = () => listener(navigator.onLine);
  notifyListener();
  window.addEventListener("online", notifyListener);
  window.addEventListener("offline", notifyListener);
  return () => {
    window.removeEventListener("online", notifyListener);
    window.removeEventListener("offline", notifyListener);
  };
}
