import { Map as Table } from "immutable";
import { createActionResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { extensionsActions } from "./actions";
import { getCustomFieldsMap } from "./customFieldIds";
import { Extension } from "./Extension";
import { extensionsReducer } from "./reducer";
import { extensionsSelectors } from "./selectors";

const fetched = (isEnabled = true) =>
  extensionsActions.onFetchOrganizationExtensionsSuccess(
    createActionResult({
      isOk: true,
      data: {
        organizationExtensions: Table({ a: Extension.make({ id: "a", namespace: "agile" }) }),
        isExtensionEnabledForOrganization: Table({ w: Table({ a: isEnabled }) }),
      },
    }),
  );
const workspaceField = (value: string) =>
  extensionsActions.onSetExtensionCustomFieldValue(
    "a",
    "organization",
    "w",
    "enabledStatus",
    value,
  );
const spaceField = (value: boolean) =>
  extensionsActions.onSetExtensionCustomFieldValue("a", "project", "s", "estimatesEnabled", value);

test.each([
  ["no extension is loaded", [spaceField(true)], false],
  ["the workspace has disabled the extension", [fetched(false), spaceField(true)], false],
  ["the workspace has enabled the extension", [fetched()], true],
  [
    "the extension is enabled for all spaces",
    [fetched(), workspaceField("all-spaces"), spaceField(false)],
    true,
  ],
  [
    "the extension is enabled only for other spaces",
    [fetched(), workspaceField("specific-spaces")],
    false,
  ],
  [
    "the extension is enabled for some spaces, including this one",
    [fetched(), workspaceField("specific-spaces"), spaceField(true)],
    true,
  ],
])("finds out whether an extension is enabled in a space when %s", (_name, actions, isEnabled) => {
  const props = { extensionNamespace: "agile", organizationId: "w", projectId: "s" } as const;
  expect(extensionsSelectors.selectIsExtensionEnabled(stateAfter(...actions), props)).toBe(
    isEnabled,
  );
});

test("returns the value of a custom field from a response", () => {
  const customFields = getCustomFieldsMap({ estimatedEffort: { a: { c: 5 } }, broken: 1 }, "task");
  expect(customFields.toObject()).toEqual({ "a:task:c:estimatedEffort": 5 });
  expect(getCustomFieldsMap(undefined, "task").isEmpty()).toBe(true);

  const state = stateAfter(fetched(), extensionsActions.onBatchCustomFieldValues(customFields));
  expect(
    extensionsSelectors.selectCustomFieldValue(state, {
      extensionNamespace: "agile",
      targetType: "task",
      targetId: "c",
      fieldType: "estimatedEffort",
    }),
  ).toBe(5);
  const again = extensionsReducer(state.ExtensionsModel, fetched());
  expect(again).toBe(state.ExtensionsModel);
});
