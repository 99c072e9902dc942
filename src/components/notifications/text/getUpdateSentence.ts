import { EntityStatus, EntityType } from "@/client/entityEnums";
import { dateToTimestamp, format } from "@/i18n/dateUtils";
import { TaskStatus } from "@/models/cards/tasks/taskEnums";
import { number, text } from "@/store/records";
import { ellipsizeInTheEnd } from "@/store/texts";
import type { Sentence } from "./SentenceView";
import type { SentencePhrases } from "./useSentencePhrases";

type PropertyChange = SentencePhrases["changes"][number];

/**
 * Describes how a user has edited a card, list or space. If the user has archived, completed or
 * moved it, the sentence does not mention the other changes.
 */
export function getUpdateSentence(names: SentencePhrases): Sentence {
  const { changes, userName, target, targetType, targetAlias, list, onList, space, inSpace } =
    names;
  const find = (name: string) => changes.find(({ propertyName }) => propertyName === name);

  const archivings = changes.flatMap(describeArchiving);
  if (archivings.length > 0) {
    return [userName, archivings, targetAlias, target, onList, inSpace];
  }
  const progress = find("progress");
  const percent = Number(progress?.new);
  if (percent > 0 && percent < 100) {
    return [userName, `changed card progress into ${percent}% on`, target, inSpace];
  }
  if (progress) {
    const status = find("status");
    const isComplete = status ? status.new === TaskStatus.COMPLETED : percent === 100;
    const what = targetType === EntityType.TASK_DATA ? "a card" : targetAlias;
    return [userName, isComplete ? "completed" : "uncompleted", what, target, inSpace];
  }
  if (find("order")) {
    const moved = [userName, "moved", targetAlias, target];
    if (targetType === EntityType.TASK_DATA) return [moved, "to", list, inSpace];
    return targetType === EntityType.TASK_LIST ? [moved, "in", space] : moved;
  }
  const privacy = find("isPrivate");
  if (privacy) return [userName, "made", target, privacy.new ? "private" : "public"];
  return [changes.flatMap(describeChange(userName)), targetAlias, target, inSpace];
}

function describeArchiving({ propertyName, new: value }: PropertyChange): string[] {
  if (propertyName === "isArchived") return [value ? "archived" : "unarchived"];
  return propertyName === "status" && value === EntityStatus.ARCHIVED ? ["archived"] : [];
}

/**
 * Describes one changed property, such as "Mia Larsen set the due date to Mar 5". Ends with the
 * word or comma that leads to the next part of the sentence.
 */
const describeChange =
  (userName: string) =>
  (
    { propertyName = "", old, new: value }: PropertyChange,
    place: number,
    all: readonly PropertyChange[],
  ) => {
    const isLast = place === all.length - 1;
    const property = propertyName.replace(/[A-Z]/g, " $&").toLowerCase();
    const change = [userName, getVerb(old, value), "the", property];
    if (propertyName === "color") return isLast ? change : [...change, ","];
    if (old && !value) return [...change, "from"];
    return [...change, "to", formatPropertyValue(propertyName, value), isLast ? "to" : ","];
  };

function getVerb(old: unknown, value: unknown): string {
  if (!old && value) return "set";
  return old && !value ? "removed" : "changed";
}

const dateProperties: readonly unknown[] = ["startDate", "endDate", "dueDate"];

function formatPropertyValue(propertyName: string, value: unknown): string {
  if (!value) return "";
  const written = text(value) ?? JSON.stringify(value);
  return dateProperties.includes(propertyName)
    ? format(dateToTimestamp(number(value) ?? written), "MMM D")
    : ellipsizeInTheEnd(written, 18);
}
