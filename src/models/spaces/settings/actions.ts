import { defineActions } from "@/store/actions";

/** A person's own settings of one space: which there are, the service says. */
export type UserProjectSettings = Readonly<Record<string, unknown>>;

export const projectsSettingsActions = defineActions("ProjectsSettingsModel", {
  onFetchUserProjectSettings: (projectId: string) => ({ projectId }),
  onFetchUserProjectSettingsSuccess: (
    projectId: string,
    userProjectSettings: UserProjectSettings,
  ) => ({ projectId, userProjectSettings }),
  /** With the changed settings alone. */
  onUpdateUserProjectSettings: (projectId: string, userProjectSettings: UserProjectSettings) => ({
    projectId,
    userProjectSettings,
  }),
});

export type ProjectsSettingsAction<Name extends keyof typeof projectsSettingsActions> = ReturnType<
  (typeof projectsSettingsActions)[Name]
>;
