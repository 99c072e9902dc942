import { screen } from "@testing-library/react-native";
import { useEffect, useLayoutEffect } from "react";
import { NavigationService } from "@/client/serviceContainer";
import { Text } from "@/components/common/Text";
import { navigationSelectors } from "@/models/navigation/selectors";
import { withImmediateViewUpdate } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { appSelectors } from "@/store/app/selectors";
import { useSelector } from "@/store/views";
import { isMenuOpen, renderApp, getOpenStack, runSteps } from "../../test/renderApp";
import { authRoutes, mainRoutes } from "./routeTable";
import { deleteNavigationState } from "./savedNavigationState";

beforeEach(deleteNavigationState);

const { navigate, replace, reset, resetAdvanced, pop, onToggleDrawer } = NavigationService;

const openSpace = () => navigate("project", { projectId: "p1", selectedTab: "Chat" });
const openCard = () => navigate("cardDetails", { taskId: "t1" });

test.each([
  { name: "the first start", turns: [], stack: "signIn" },
  {
    name: "opening another sign-in screen",
    turns: [[() => navigate("signUp")]],
    stack: "signIn signUp",
  },
  {
    name: "opening several screens for signed-in users at once",
    turns: [[openSpace, openCard, () => navigate("cardDescription", { taskId: "t1" }), pop]],
    stack: "projectLoader project:p1:Chat cardDetails:t1",
  },
  {
    name: "opening a screen again that is already in the stack",
    turns: [[openSpace], [openCard], [() => navigate("project", { projectId: "p2" })]],
    stack: "projectLoader project:p2",
  },
  {
    name: "opening the sign-in screen and then a card at once",
    turns: [[openSpace], [() => navigate("signIn"), openCard]],
    stack: "projectLoader cardDetails:t1",
  },
  {
    name: "a reset to the form for a new workspace",
    turns: [[openSpace], [() => reset("createNewWorkspace")]],
    stack: "createNewWorkspace",
  },
  {
    name: "a reset to several screens, of which the second is shown",
    turns: [
      [openSpace],
      [
        () =>
          resetAdvanced(
            [
              { routeName: "project", params: { projectId: "p2" } },
              { routeName: "cardDetails", params: { taskId: "t2" } },
              { routeName: "support" },
            ],
            1,
          ),
      ],
    ],
    stack: "project:p2 cardDetails:t2",
  },
  {
    name: "replacing a screen",
    turns: [[openSpace], [() => replace("support")]],
    stack: "projectLoader support",
  },
])("after $name, these screens are open: $stack", async ({ turns, stack }) => {
  await renderApp();
  for (const turn of turns) await runSteps(...turn);
  expect(getOpenStack()).toBe(stack);
});

test("a screen and its header update only while no other screen covers them", async () => {
  const useMood = () => (useSelector(appSelectors.selectIsUserIdle) ? "idle" : "busy");
  const Screen = ({ projectId }: { projectId: string }) => (
    <Text>{`${projectId} ${useMood()}`}</Text>
  );
  const Title = ({ projectId }: { projectId: string }) => (
    <Text>{`Space ${projectId} ${useMood()}`}</Text>
  );
  Object.assign(mainRoutes.project, { screen: () => Screen, title: () => Title });
  const { store } = await renderApp();
  const texts = () =>
    screen
      .getAllByText(/p1/, { includeHiddenElements: true })
      .map(({ props }) => props["children"]);

  await runSteps(openSpace);
  expect(texts()).toEqual(["p1 busy", "Space p1 busy"]);
  await runSteps(openCard);
  await runSteps(() => store.dispatch(withImmediateViewUpdate(appActions.onSetIsUserIdle)(true)));
  expect(texts()).toEqual(["p1 busy", "Space p1 busy"]);
  await runSteps(pop);
  expect(texts()).toEqual(["p1 idle", "Space p1 idle"]);
});

test.each([
  { phase: "before", useOnOpen: useLayoutEffect },
  { phase: "after", useOnOpen: useEffect },
])(
  "the first screen can redirect the user in an effect that runs $phase painting",
  async ({ useOnOpen }) => {
    const { signIn } = authRoutes;
    const { screen } = signIn;
    const Screen = screen();
    const ImpatientScreen = () => {
      useOnOpen(openSpace, []);
      return <Screen />;
    };
    Object.assign(signIn, { screen: () => ImpatientScreen });
    const { store } = await renderApp();
    Object.assign(signIn, { screen });
    expect(getOpenStack()).toBe("projectLoader project:p1:Chat");
    expect(navigationSelectors.selectCurrentScene(store.getState())).toBe("project");
  },
);

test("the side menu closes when the user opens another screen", async () => {
  await renderApp();
  await runSteps(openSpace);
  screen.getByText("SPACES", { includeHiddenElements: true });
  expect(isMenuOpen()).toBe(false);

  for (const moveOn of [openCard, () => reset("projectLoader"), onToggleDrawer]) {
    await runSteps(onToggleDrawer);
    expect(isMenuOpen()).toBe(true);
    await runSteps(moveOn);
    expect(isMenuOpen()).toBe(false);
  }
});
