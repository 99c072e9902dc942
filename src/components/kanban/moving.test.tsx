import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Map as Table } from "immutable";
import type { ReactElement } from "react";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { listsActions } from "@/models/cards/lists/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { createStore } from "@/store/createStore";
import { requestActions } from "@/store/requests/actions";
import { StoreProvider } from "@/store/views";
import {
  annaSignedInActions,
  createBoardLoadedAction,
  acmeOpenedActions,
} from "../../../test/startActions";
import { MoveAllCardsModal } from "./listModals/MoveAllCardsModal";
import { MoveListModal } from "./listModals/MoveListModal";
import { PlatformMoveCardModal } from "./moveCard/PlatformMoveCardModal";
import { ProjectKanban } from "./ProjectKanban";

const projectId = "garden";

/** Creates a space with the lists Ideas, Old, Plans and Done. The list Old is archived. */
const gardenActions = [
  ...annaSignedInActions,
  ...acmeOpenedActions,
  projectsActions.onCreateProjectData({ id: projectId, organizationId: "acme" }),
  projectsActions.onCreateProjectPeopleIds(projectId, ["anna"]),
  createBoardLoadedAction(projectId),
  viewDataActions.onFetchProjectViewDataSuccess(
    projectId,
    parseProjectViewData({
      lists: ["Ideas", "Old", "Plans", "Done"].map((name, order) => ({
        id: name,
        name,
        order,
        projectId,
        isArchived: name === "Old",
      })),
      tasks: ["archived", "dig", "sow"].map((id, order) => ({
        id,
        order,
        projectId,
        taskListId: "Ideas",
        isArchived: id === "archived",
      })),
      taskPeople: {},
      checklistsItemsBasicData: [],
    }),
  ),
];

const archive = (listId: string) => listsActions.onUpdateListSuccess(listId, { isArchived: true });
const createListAction = (id: string) =>
  listsActions.onCreateListData({ id, name: id, order: 9, projectId, isArchived: false });
const chooseOption =
  (option: string, picker = "List") =>
  () => {
    fireEvent.press(screen.getByRole("combobox", { name: picker }));
    fireEvent.press(screen.getByRole("radio", { name: option }));
  };
const pressButton = (name: string) => () => fireEvent.press(screen.getByRole("button", { name }));
const type =
  (text: string, field = "position") =>
  () =>
    fireEvent.changeText(screen.getByLabelText(field), text);

const list = { isVisible: true, onClose: () => {} };
const card = <PlatformMoveCardModal taskId="sow" onClose={() => {}} />;
const board = <ProjectKanban objectId={projectId} />;

type Step = AnyAction | (() => void);

function openModal(modal: ReactElement, ...actions: readonly AnyAction[]) {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  [...gardenActions, ...actions].forEach(store.dispatch);
  /** Records the actions that the modal dispatches. */
  const dispatch = jest.fn(store.dispatch);
  render(
    <StoreProvider store={{ ...store, dispatch }}>
      <OverlayHost>{modal}</OverlayHost>
    </StoreProvider>,
  );
  const settle = () => act(() => jest.runAllTimers());
  settle();
  const take = (step: Step) => {
    if (typeof step === "function") step();
    else store.dispatch(step);
    settle();
  };
  return { dispatch, take };
}

interface MoveCase {
  readonly name: string;
  readonly modal: ReactElement;
  readonly steps?: readonly Step[];
  readonly sent: readonly AnyAction[];
}

test.each<MoveCase>([
  {
    name: "a card stays in place when the user changes nothing",
    modal: card,
    sent: [],
  },
  {
    name: "a card moves to the chosen list",
    modal: card,
    steps: [chooseOption("Plans"), archive("Done")],
    sent: [tasksActions.onMoveTaskInSections("sow", 2, 0, "Ideas", "Plans", projectId)],
  },
  {
    name: "a card stays in place when another user archives the chosen list",
    modal: card,
    steps: [chooseOption("Plans"), archive("Plans")],
    sent: [],
  },
  {
    name: "a list behind an archived list stays in place when the user changes nothing",
    modal: <MoveListModal {...list} listId="Plans" />,
    sent: [listsActions.onMoveList("Plans", 1, projectId)],
  },
  {
    name: "a list moves to the end when the typed position is too high",
    modal: <MoveListModal {...list} listId="Ideas" />,
    steps: [type("9")],
    sent: [listsActions.onMoveList("Ideas", 3, projectId)],
  },
  {
    name: "a list moves to the start when the position is empty",
    modal: <MoveListModal {...list} listId="Plans" />,
    steps: [type("")],
    sent: [listsActions.onMoveList("Plans", 0, projectId)],
  },
  {
    name: "a list moves to the typed position when another user archives a list meanwhile",
    modal: <MoveListModal {...list} listId="Done" />,
    steps: [type("1"), archive("Ideas")],
    sent: [listsActions.onMoveList("Done", 2, projectId)],
  },
  {
    name: "a new card is added to the next list when another user archives the chosen list",
    modal: board,
    steps: [pressButton("Add card"), type("Dig a pond", "name"), archive("Ideas")],
    sent: [
      tasksActions.onTaskCreate(
        { id: expect.any(String) as string, projectId, name: "Dig a pond" },
        null,
        false,
        false,
        true,
        "Plans",
        Table(),
        [],
      ),
    ],
  },
  {
    name: "a new list is added at the end when another user adds a list meanwhile",
    modal: board,
    steps: [pressButton("Add a list..."), type("Trees", "name"), createListAction("Flowers")],
    sent: [listsActions.onCreateList({ projectId, name: "Trees", createAtTheBottom: true })],
  },
  {
    name: "all cards move to another list when another user archives the chosen list",
    modal: <MoveAllCardsModal {...list} listId="Ideas" />,
    steps: [chooseOption("Done"), archive("Done")],
    sent: [listsActions.onMoveAllTasksInList("Ideas", "Plans")],
  },
])("puts cards and lists at the position the user chose: $name", ({ modal, steps = [], sent }) => {
  const { dispatch, take } = openModal(modal);
  steps.forEach(take);
  dispatch.mockClear();
  pressButton("OK")();
  expect(dispatch.mock.calls.flat()).toEqual(sent);
});

test("sends no requests for a private space from which the user has been removed", () => {
  const { dispatch, take } = openModal(
    card,
    projectsActions.onUpdateProjectData({ id: projectId, isPrivate: true }),
    projectsActions.onCreateProjectPeopleRole(projectId, Table({ anna: "member" })),
  );
  take(chooseOption("New Space", "Space"));
  const body = { userId: "anna" };
  take(projectsActions.onRemoveProjectPerson({ entityId: projectId, body }));
  take(requestActions.onSetContainerAccessLossTimestamp("project", projectId, Date.now() + 1));
  pressButton("OK")();
  expect(dispatch).not.toHaveBeenCalled();
});
