import { asOneWrite } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { is } from "@/store/actions";
import { fieldsOf, listOf, text } from "@/store/records";
import type { RootState } from "@/store/rootState";
import { tasksActions } from "./actions";

const { restApiClient } = VendaroClient;

/** What this phone has last written of each card: the feed tells of it late, or not at all. */
export const writtenDescriptions = new Map<string, string>();

interface DescriptionChange {
  readonly description: string;
  /** What the person has known of or written: the new text may replace that, and nothing else. */
  readonly knownTexts: readonly string[];
}

/**
 * Changes a card's description, with other fields or without. It may have waited for the connection, so
 * the card is asked for just before: what somebody else has written meanwhile stays, above it.
 */
export const changeDescription = asOneWrite<[taskId: string, change: DescriptionChange], unknown>(
  restApiClient.updateTask.requestOf, // with the known texts: the device keeps them, too
  (taskId, { knownTexts, ...fields }, done) =>
    restApiClient.getTaskDetails(taskId, (failure, answer) => {
      if (failure) return done(failure);
      const stored = text(fieldsOf(fieldsOf(answer).task).description) ?? "";
      const description = joinTexts(stored, fields.description, knownTexts);
      restApiClient.updateTask(taskId, { ...fields, description }, (refusal, result) => {
        if (!refusal) writtenDescriptions.set(taskId, fields.description);
        done(refusal, result);
      });
    }),
);

/** Sends a write that an ended app has left, with the same care for a description. */
export const repeatWrite: typeof restApiClient.repeat = (request, done) => {
  const fields = fieldsOf(request.body && JSON.parse(request.body));
  const description = text(fields.description);
  const knownTexts = listOf(text)(fields.knownTexts);
  if (description === undefined || !knownTexts) restApiClient.repeat(request, done);
  else {
    const taskId = request.target.slice("tasks/".length);
    changeDescription(taskId, { ...fields, description, knownTexts }, done);
  }
};

export const selectKnownDescriptions = (
  { TasksModel, EditsModel }: RootState,
  taskId: string,
): readonly string[] => [
  TasksModel.tasksData.get(taskId)?.description ?? "",
  ...EditsModel.edits
    .flatMap(({ changes }) => changes)
    .flatMap((change) =>
      is(tasksActions.onTaskUpdate, change) && change.payload.taskId === taskId
        ? (change.payload.taskFields.description ?? [])
        : [],
    ),
  writtenDescriptions.get(taskId) ?? "",
];

export function joinTexts(stored: string, own: string, known: readonly string[]): string {
  if (stored === "" || known.includes(stored)) return own;
  // Somebody has gone on writing after it, as only the answer to an earlier try was lost.
  if (stored.startsWith(own)) return stored;
  // An earlier text of the person's may already stand below that of somebody else.
  const former = known.find((one) => one && stored.endsWith(`\n\n${one}`)) ?? "";
  return [stored.slice(0, stored.length - former.length).trimEnd(), own].join("\n\n");
}
