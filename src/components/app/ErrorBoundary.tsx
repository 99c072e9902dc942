import type { ErrorInfo, ReactNode } from "react";
import { reportError } from "@/client/reportError";
import { BaseComponent } from "@/components/common/BaseComponent";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { appSelectors } from "@/store/app/selectors";
import { useSelector } from "@/store/views";
import { ErrorPage } from "./ErrorPage";

interface ErrorBoundaryProps {
  readonly children: ReactNode;
}

/** Shows an error page instead of the app if a view throws an error or the app can't start. */
export const ErrorBoundary = ({ children }: ErrorBoundaryProps) => (
  <RenderErrorBoundary appHasError={useSelector(appSelectors.hasError)}>
    {children}
  </RenderErrorBoundary>
);

class RenderErrorBoundary extends BaseComponent<
  ErrorBoundaryProps & { readonly appHasError: boolean },
  { readonly hasError: boolean }
> {
  static getDerivedStateFromError = () => ({ hasError: true });

  override state = { hasError: false };

  override componentDidCatch(error: Error, info: ErrorInfo) {
    void deleteNavigationState();
    reportError(error, { extra: info });
  }

  override render() {
    const { appHasError, children } = this.props;
    return this.state.hasError || appHasError ? <ErrorPage /> : children;
  }
}
