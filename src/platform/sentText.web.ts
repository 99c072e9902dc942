/** Returns all text as new, because a browser clears the field immediately after sending. */
export const useSentTextFilter = () => ({
  onSend: () => undefined,
  findNewText: (text: string) => text,
});
