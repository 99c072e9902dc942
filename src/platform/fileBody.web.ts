export const fileBody = async (uri: string) => (await fetch(uri)).blob();
