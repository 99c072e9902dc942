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
  { name: "one screen after the other", turns: steps.map((step) => [step]), told },
  { name: "the same in one turn", turns: [steps], told },
  {
    name: "a conversation before any space",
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
    name: "the side menu, which going back leaves open and a new stack closes",
    turns: [[openProfile, openSupport], [onToggleDrawer], [pop], [() => reset("support")]],
    told: [{ scene: "profile" }, closed, { scene: "support" }, closed, opened, opened, closed],
  },
])("tells the store of $name", async ({ turns, told }) => {
  expect(await follow(turns)).toEqual(told);
});

test.each([
  { name: "the service", goBack: pop },
  { name: "a navigator", goBack: () => dispatch({ type: "GO_BACK" }) },
])("whom $name leads back as far as the loader gets a new one", async ({ goBack }) => {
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
