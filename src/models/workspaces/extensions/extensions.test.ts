import { Map as Table } from "immutable";
import type { AnyAction } from "@/store/actions";
import { createActionResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { extensionsActions } from "./actions";
import { getCustomFieldsMap } from "./customFieldIds";
import { Extension } from "./Extension";
import { extensionsReducer } from "./reducer";
import { extensionsSelectors } from "./selectors";

const createFetchSuccessAction = (isEnabled = true) =>
  extensionsActions.onFetchOrganizationExtensionsSuccess(
    createActionResult({
      isOk: true,
      data: {
        organizationExtensions: Table({ a: Extension.make({ id: "a", namespace: "agile" }) }),
        isExtensionEnabledForOrganization: Table({ w: Table({ a: isEnabled }) }),
      },
    }),
  );
const setWorkspaceField = (value: string) =>
  extensionsActions.onSetExtensionCustomFieldValue(
    "a",
    "organization",
    "w",
    "enabledStatus",
    value,
  );
const setSpaceField = (value: boolean) =>
  extensionsActions.onSetExtensionCustomFieldValue("a", "project", "s", "estimatesEnabled", value);

const isEnabledInSpace = (actions: readonly AnyAction[]) =>
  extensionsSelectors.selectIsExtensionEnabled(stateAfter(...actions), {
    extensionNamespace: "agile",
    organizationId: "w",
    projectId: "s",
  });

test.each([
  ["the workspace has enabled it", [createFetchSuccessAction()]],
  [
    "the workspace has enabled it for all spaces",
    [createFetchSuccessAction(), setWorkspaceField("all-spaces"), setSpaceField(false)],
  ],
  [
    "the workspace has enabled it for some spaces, including this one",
    [createFetchSuccessAction(), setWorkspaceField("specific-spaces"), setSpaceField(true)],
  ],
])("an extension is enabled in a space when %s", (_name, actions) => {
  expect(isEnabledInSpace(actions)).toBe(true);
});

test.each([
  ["it is not loaded", [setSpaceField(true)]],
  ["the workspace has disabled it", [createFetchSuccessAction(false), setSpaceField(true)]],
  [
    "the workspace has enabled it only for other spaces",
    [createFetchSuccessAction(), setWorkspaceField("specific-spaces")],
  ],
])("an extension is disabled in a space when %s", (_name, actions) => {
  expect(isEnabledInSpace(actions)).toBe(false);
});

test("returns the value of a custom field from a response", () => {
  const customFields = getCustomFieldsMap({ estimatedEffort: { a: { c: 5 } }, broken: 1 }, "task");
  expect(customFields.toObject()).toEqual({ "a:task:c:estimatedEffort": 5 });
  expect(getCustomFieldsMap(undefined, "task").isEmpty()).toBe(true);

  const state = stateAfter(
    createFetchSuccessAction(),
    extensionsActions.onBatchCustomFieldValues(customFields),
  );
  expect(
    extensionsSelectors.selectCustomFieldValue(state, {
      extensionNamespace: "agile",
      targetType: "task",
      targetId: "c",
      fieldType: "estimatedEffort",
    }),
  ).toBe(5);
  const again = extensionsReducer(state.ExtensionsModel, createFetchSuccessAction());
  expect(again).toBe(state.ExtensionsModel);
});
