/** In bytes: a phone takes no more than 255, and a further copy's number has to fit in. */
const MAX_SIZE = 240;

/** They turn the letters after them around: an Android program could read as a PDF. */
const directionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Makes of any text a name for a file that leads into no other folder. */
export function fileNameOf(text: string): string {
  let name = text
    .slice(-MAX_SIZE)
    .replace(directionMarks, "")
    .replace(/[\p{Cc}\p{Cs}\\/:*?"<>|]/gu, "_");
  // The end tells the file's type.
  while (new TextEncoder().encode(name).length > MAX_SIZE) name = name.replace(/^./su, "");
  return name.replace(/^\.*$/, "file");
}

/** The name of a further copy of a file. */
export const numberedName = (name: string, copy: number): string =>
  copy === 0 ? name : name.replace(/(\.[^.]*)?$/, ` (${copy})$1`);
