export const copyText = jest.fn<Promise<boolean>, [text: string]>(async () => true);
