import { defineActions } from "@/store/actions";

/** Settings of the user for one space. The service defines which settings exist. */
export type UserProjectSettings = Readonly<Record<string, unknown>>;

export const projectsSettingsActions = defineActions("ProjectsSettingsModel", {
  onFetchUserProjectSettings: (projectId: string) => ({ projectId }),
  onFetchUserProjectSettingsSuccess: (
    projectId: string,
    userProjectSettings: UserProjectSettings,
  ) => ({ projectId, userProjectSettings }),
  /** `userProjectSettings` contains only the changed settings. */
  onUpdateUserProjectSettings: (projectId: string, userProjectSettings: UserProjectSettings) => ({
    projectId,
    userProjectSettings,
  }),
});

export type ProjectsSettingsAction<Name extends keyof typeof projectsSettingsActions> = ReturnType<
  (typeof projectsSettingsActions)[Name]
>;
