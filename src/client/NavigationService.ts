/** Holds the navigator of the app's outermost screens, from when that exists. */
export class NavigationService {
  navigator: object | null = null;

  /** The navigator gives nothing when it goes away; the one known until then stays. */
  readonly setTopLevelNavigator = (navigator?: object | null) => {
    if (navigator) this.navigator = navigator;
  };
}
