import { textToUuid } from "@/store/textToUuid";

const ids = new Map<string, string>();

/** The id of a demo entity, from its name: tests know it too. */
export function idOf(name: string): string {
  const id = ids.get(name) ?? textToUuid(name);
  ids.set(name, id);
  return id;
}
