/** Returns the whole text as unsent, because a browser clears the field immediately after sending. */
export const useUnsentTextFinder = () => ({
  onSend: () => undefined,
  find: (text: string) => text,
});
