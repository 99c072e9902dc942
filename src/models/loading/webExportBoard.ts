import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { TaskFiltersTargetType } from "@/models/cards/filters/filterEnums";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { saveTextFile } from "@/platform/page";
import { cps, select, type Workflow } from "@/store/effects";
import { asObject, text } from "@/store/records";
import { trackFetch } from "@/store/requests/trackRequest";
import { selectIsShowingArchived } from "./selectors";

const { restApiClient } = VendaroClient;

/** Saves the cards of a space as a CSV file. Includes archived cards if the board shows them. */
export function* onFetchExportedBoardCardsData({ projectId }: { projectId: string }): Workflow {
  const { organizationId, userId } = yield* select(selectCurrentIds);
  const filterId = makeFilterId(userId, TaskFiltersTargetType.KANBAN, projectId);
  const exportArchivedCards = yield* select(selectIsShowingArchived, filterId);
  yield* trackFetch("getExportedData", projectId, function* () {
    const query = { organizationId, projectId, exportArchivedCards };
    const response = yield* cps(restApiClient.fetchExportedData, "boardCards", "csv", query);
    const { csv, filename } = asObject(response);
    const table = text(csv);
    if (table === undefined) throw new Error("The response contains no exported cards");
    saveCSVFile(table, text(filename) || "cards.csv");
    UserTracker.track(UserTrackerEvent.featureUsed, { name: "Export space to csv" });
  });
}

const saveCSVFile = (csv: string, fileName: string) =>
  saveTextFile(csv, "text/csv;charset=utf-8", fileName);
