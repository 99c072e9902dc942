import { textToUuid } from "@/store/textToUuid";

const ids = new Map<string, string>();

/** Returns the id of a demo entity by its name, so that tests can refer to the entity. */
export function idOf(name: string): string {
  const id = ids.get(name) ?? textToUuid(name);
  ids.set(name, id);
  return id;
}
