/**
 * The state of the whole client: a readonly object of domains. Each domain adds its own line where
 * its reducer stands, so that no file here has to know the domains:
 *
 *   declare module "./rootState" {
 *     interface RootState { readonly TasksModel: TasksState }
 *   }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface RootState {}
