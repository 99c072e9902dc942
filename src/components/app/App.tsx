import { useEffect } from "react";
import { AppNavigationContainer } from "../../navigation/AppNavigationContainer";
import { appActions } from "../../store/app/actions";
import { appSelectors } from "../../store/app/selectors";
import { useDispatch, useSelector } from "../../store/views";
import { Loader } from "../common/indicators/Loader";

/** Shows the screens once it is known who is signed in. */
export function App() {
  const dispatch = useDispatch();
  const hasLoaded = useSelector(appSelectors.hasLoaded);
  useEffect(() => void dispatch(appActions.onInit()), [dispatch]);
  return hasLoaded ? (
    <AppNavigationContainer />
  ) : (
    <Loader containerStyles={{ flex: 1, justifyContent: "center" }} />
  );
}
