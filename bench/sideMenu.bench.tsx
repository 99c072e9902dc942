import { screen } from "@testing-library/react-native";
import { Map } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { NavigationService } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import {
  fetchOrganizationProjectsRequestType,
  organizationProjectsWithUnreadMessagesRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { withImmediateViewUpdate } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { isMenuOpen, renderApp, runSteps } from "../test/renderApp";
import { printLine, time } from "./measure";

/** Limit for the time of a change with 750 rows in the side menu, relative to the time with 10. */
const MAX_TIME_RATIO = 2;
const CHANGE_COUNT = 50;

const createCardChangeAction = withImmediateViewUpdate(tasksActions.onUpdateTaskData);

/** Opens a space. Half of the rows in the side menu are spaces, the other half are users. */
async function openSpace(rowCount: number, isMenuToBeOpen: boolean) {
  const app = await renderApp();
  const places = Array.from({ length: rowCount / 2 }, (_, place) => place);
  await app.tell(
    usersActions.setCurrentUserId("u0"),
    organizationsActions.onSetCurrentOrganizationId("w"),
    appActions.onSetAppHasLoaded(true),
    ...places.flatMap((place) => [
      organizationsActions.onCreateUserInOrganizationData({
        userId: `u${place}`,
        organizationId: "w",
        userInOrganization: { id: `w u${place}`, role: "member", entityStatus: "exists" },
        user: { id: `u${place}`, firstName: `Person ${place}` },
      }),
      projectsActions.onCreateProjectData({
        id: `p${place}`,
        organizationId: "w",
        name: `Space ${place}`,
      }),
    ]),
    projectsActions.onBatchProjectsPeopleIds(Map(places.map((place) => [`p${place}`, ["u0"]]))),
    ...[
      fetchOrganizationProjectsRequestType,
      organizationProjectsWithUnreadMessagesRequestType,
    ].map((type) => requestActions.onSetRequestStatus(type, "w", "SUCCESS")),
  );
  await runSteps(() => NavigationService.navigate("project", { projectId: "p0" }));
  if (isMenuToBeOpen) await runSteps(() => NavigationService.onToggleDrawer());
  return app;
}

/** Returns the milliseconds for 50 changes of a card, including the time for rendering. */
async function measureChangeTime(rowCount: number, isMenuToBeOpen: boolean) {
  const { store, close } = await openSpace(rowCount, isMenuToBeOpen);
  expect(isMenuOpen()).toBe(isMenuToBeOpen);
  screen.getByText("Space 1", { includeHiddenElements: true });
  const run = () => {
    for (let place = 0; place < CHANGE_COUNT; place++) {
      const body = { id: "c1", name: `Change ${place}`, projectId: "p1", taskListId: "l1" };
      store.dispatch(createCardChangeAction({ entityId: "c1", body } as unknown as EntityActivity));
    }
  };
  const times = Array.from({ length: 7 }, () => time(run));
  close();
  return Math.min(...times);
}

test.each([
  { menu: "closed", isMenuToBeOpen: false },
  { menu: "open", isMenuToBeOpen: true },
])("a change takes as long with 750 rows in the $menu side menu as with 10", async (example) => {
  const few: number[] = [];
  const many: number[] = [];
  for (let round = 0; round < 4; round++) {
    few.push(await measureChangeTime(10, example.isMenuToBeOpen));
    many.push(await measureChangeTime(750, example.isMenuToBeOpen));
  }
  const [fewest, most] = [Math.min(...few), Math.min(...many)];
  const ratio = most / fewest;
  printLine(
    `${CHANGE_COUNT} changes with the side menu ${example.menu}: ${fewest.toFixed(1)} ms with 10 rows, ${most.toFixed(1)} ms with 750 rows (${ratio.toFixed(1)} times as long)`,
  );
  expect(ratio).toBeLessThan(MAX_TIME_RATIO);
});
