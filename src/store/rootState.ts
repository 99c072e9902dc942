/**
 * State of the whole app, by domain. Each domain declares its part in the file of its reducer, so
 * that this folder does not depend on the domains:
 *
 *   declare module "./rootState" {
 *     interface RootState { readonly TasksModel: TasksState }
 *   }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface RootState {}
