import { NavigationService } from "@/client/serviceContainer";
import { renderApp, getOpenStack, runSteps } from "../../test/renderApp";
import { deleteNavigationState } from "./savedNavigationState";

beforeEach(deleteNavigationState);

const { dispatch, navigate, reset, pop, onToggleDrawer } = NavigationService;

const openSpace = (projectId: string) => () => navigate("project", { projectId });
const openConversation = (conversationId: string) => () =>
  navigate("conversation", { conversationId });
const openCard = (projectId: string) => () => navigate("cardDetails", { taskId: "t1", projectId });
const openProfile = () => navigate("profile");
const openSupport = () => navigate("support");

/** Performs the steps, and returns the fields of all navigation actions that reach the store. */
async function recordNavigationActions(turns: readonly (readonly (() => void)[])[]) {
  const { actions } = await renderApp();
  actions.length = 0;
  for (const turn of turns) await runSteps(...turn);
  const recorded = actions.filter(({ type }) => type.startsWith("NavigationModel/"));
  return recorded.map(({ type: _, ...fields }) => fields);
}

const steps = [openSpace("A"), openCard("A"), openConversation("C"), openSpace("B"), openProfile];
const drawerClosed = { isOpened: false };
const drawerOpened = { isOpened: true };
const expectedActions = [
  [{ scene: "project" }, { projectId: "A" }, drawerClosed],
  [{ scene: "cardDetails" }, { conversationId: undefined }, drawerClosed],
  [{ scene: "conversation" }, { conversationId: "C" }, drawerClosed],
  [{ scene: "project" }, { projectId: "B" }, drawerClosed],
  [{ scene: "profile" }, drawerClosed],
].flat();

test.each([
  {
    name: "when screens open one after another",
    turns: steps.map((step) => [step]),
    told: expectedActions,
  },
  { name: "when several screens open at once", turns: [steps], told: expectedActions },
  {
    name: "when a conversation opens before any space",
    turns: [[openConversation("C")], [openConversation("C")]],
    told: [
      { scene: "conversation" },
      { projectId: undefined },
      drawerClosed,
      { projectId: undefined },
      drawerClosed,
    ],
  },
  {
    name: "when the user goes back while the side menu is open",
    turns: [[openProfile, openSupport], [onToggleDrawer], [pop], [() => reset("support")]],
    told: [
      { scene: "profile" },
      drawerClosed,
      { scene: "support" },
      drawerClosed,
      drawerOpened,
      drawerOpened,
      drawerClosed,
    ],
  },
])("stores the open screen, its space and the side menu's state $name", async ({ turns, told }) => {
  expect(await recordNavigationActions(turns)).toEqual(told);
});

test.each([
  { name: "NavigationService", goBack: pop },
  { name: "a navigator", goBack: () => dispatch({ type: "GO_BACK" }) },
])("replaces the loader screen by a new one when $name goes back to it", async ({ goBack }) => {
  await renderApp();
  await runSteps(() => reset("projectLoader"));
  const loader = NavigationService.getCurrentRoute();
  await runSteps(openSpace("A"));
  await runSteps(goBack, openProfile);
  expect(getOpenStack()).toBe("projectLoader profile");
  await runSteps(goBack);
  expect(getOpenStack()).toBe("projectLoader");
  expect(NavigationService.getCurrentRoute()).not.toEqual(loader);
});
