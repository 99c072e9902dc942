import { NavigationService } from "@/client/serviceContainer";
import { openApp, openStack, takeTurn } from "../../test/openApp";
import { forgetNavigationState } from "./savedNavigationState";

beforeEach(forgetNavigationState);

const { dispatch, navigate, reset, pop, onToggleDrawer } = NavigationService;

const openSpace = (projectId: string) => () => navigate("project", { projectId });
const openConversation = (conversationId: string) => () =>
  navigate("conversation", { conversationId });
const openCard = (projectId: string) => () => navigate("cardDetails", { taskId: "t1", projectId });
const openProfile = () => navigate("profile");
const openSupport = () => navigate("support");

/**
 * Performs the steps, and returns the fields of all actions that this sends to the store, such as
 * [{ scene: "project" }, { projectId: "p1" }].
 */
async function follow(turns: readonly (readonly (() => void)[])[]) {
  const { actions } = await openApp();
  actions.length = 0;
  for (const turn of turns) await takeTurn(...turn);
  const news = actions.filter(({ type }) => type.startsWith("NavigationModel/"));
  return news.map(({ type: _, ...fields }) => fields);
}

const steps = [openSpace("A"), openCard("A"), openConversation("C"), openSpace("B"), openProfile];
const closed = { isOpened: false };
const opened = { isOpened: true };
const told = [
  [{ scene: "project" }, { projectId: "A" }, closed],
  [{ scene: "cardDetails" }, { conversationId: undefined }, closed],
  [{ scene: "conversation" }, { conversationId: "C" }, closed],
  [{ scene: "project" }, { projectId: "B" }, closed],
  [{ scene: "profile" }, closed],
].flat();

test.each([
  { name: "screens that open one after another", turns: steps.map((step) => [step]), told },
  { name: "several screens that open at the same time", turns: [steps], told },
  {
    name: "a conversation that opens before any space",
    turns: [[openConversation("C")], [openConversation("C")]],
    told: [
      { scene: "conversation" },
      { projectId: undefined },
      closed,
      { projectId: undefined },
      closed,
    ],
  },
  {
    name: "the side menu, which stays open when the user goes back",
    turns: [[openProfile, openSupport], [onToggleDrawer], [pop], [() => reset("support")]],
    told: [{ scene: "profile" }, closed, { scene: "support" }, closed, opened, opened, closed],
  },
])("updates the store for $name", async ({ turns, told }) => {
  expect(await follow(turns)).toEqual(told);
});

test.each([
  { name: "NavigationService", goBack: pop },
  { name: "a navigator", goBack: () => dispatch({ type: "GO_BACK" }) },
])("replaces the loader screen when $name goes back to it", async ({ goBack }) => {
  await openApp();
  await takeTurn(() => reset("projectLoader"));
  const loader = NavigationService.getCurrentRoute();
  await takeTurn(openSpace("A"));
  await takeTurn(goBack, openProfile);
  expect(openStack()).toBe("projectLoader profile");
  await takeTurn(goBack);
  expect(openStack()).toBe("projectLoader");
  expect(NavigationService.getCurrentRoute()).not.toEqual(loader);
});
