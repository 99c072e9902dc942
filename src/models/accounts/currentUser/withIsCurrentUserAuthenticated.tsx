import type { ComponentType } from "react";
import { useSelector } from "@/store/views";
import { currentUserSelectors } from "./selectors";

interface AuthenticationProps {
  readonly isCurrentUserAuthenticated: boolean;
}

/** Passes a component a prop that says whether a user is signed in. */
export const withIsCurrentUserAuthenticated = <Props extends object>(
  View: ComponentType<Props & AuthenticationProps>,
) =>
  function AuthenticatedView(props: Props) {
    const isCurrentUserAuthenticated = useSelector(currentUserSelectors.isAuthenticated);
    return <View {...props} isCurrentUserAuthenticated={isCurrentUserAuthenticated} />;
  };
