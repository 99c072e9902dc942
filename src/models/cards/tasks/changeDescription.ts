import { markAsSingleWrite } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { isActionOf } from "@/store/actions";
import { asObject, listOf, text } from "@/store/records";
import type { RootState } from "@/store/rootState";
import { tasksActions } from "./actions";

const { restApiClient } = VendaroClient;

/** The last text that this app saved for each card. The store gets it late or not at all. */
export const lastSavedDescriptions = new Map<string, string>();

interface DescriptionChange {
  readonly description: string;
  /**
   * Descriptions that the user has already seen or written. The new description replaces only
   * these. Any other text was written by another user, and is kept.
   */
  readonly knownTexts: readonly string[];
}

/**
 * Changes the description and other given fields of a card. The write may have waited in a queue,
 * so the current text is fetched first. If another user changed it, the new text is added below.
 */
export const changeDescription = markAsSingleWrite<
  [taskId: string, change: DescriptionChange],
  unknown
>(
  // Include `knownTexts`, so that the device stores them together with the queued write.
  restApiClient.updateTask.buildRequest,
  (taskId, { knownTexts, ...fields }, done) =>
    restApiClient.getTaskDetails(taskId, (failure, response) => {
      if (failure) return done(failure);
      const stored = text(asObject(asObject(response).task).description) ?? "";
      const description = mergeDescriptions(stored, fields.description, knownTexts);
      restApiClient.updateTask(taskId, { ...fields, description }, (refusal, result) => {
        if (!refusal) lastSavedDescriptions.set(taskId, fields.description);
        done(refusal, result);
      });
    }),
);

/**
 * Sends a write that was still queued when the app was last closed. If the write contains a
 * description, text by other users is kept, as in `changeDescription`.
 */
export const resendWrite: typeof restApiClient.repeat = (request, done) => {
  const fields = asObject(request.body && JSON.parse(request.body));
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
      isActionOf(tasksActions.onTaskUpdate, change) && change.payload.taskId === taskId
        ? (change.payload.taskFields.description ?? [])
        : [],
    ),
  lastSavedDescriptions.get(taskId) ?? "",
];

export function mergeDescriptions(stored: string, own: string, known: readonly string[]): string {
  if (stored === "" || known.includes(stored)) return own;
  // An earlier attempt may already have saved this text. Keep what others have added since.
  if (stored.startsWith(own)) return stored;
  // The stored text may end with an older text by this user. Replace only that part.
  const former = known.find((one) => one && stored.endsWith(`\n\n${one}`)) ?? "";
  return [stored.slice(0, stored.length - former.length).trimEnd(), own].join("\n\n");
}
