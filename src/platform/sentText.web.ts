/** A browser empties a field at once. */
export const useSentText = () => ({
  onSend: () => undefined,
  findNewText: (text: string) => text,
});
