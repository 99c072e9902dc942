import { textToUuid } from "@/store/textToUuid";

/** The id of a demo entity, from its name: tests know it too. */
export const idOf = (name: string) => textToUuid(name);
