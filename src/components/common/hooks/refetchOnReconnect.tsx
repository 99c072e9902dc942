import { useEffect, useEffectEvent, useRef, type ComponentType } from "react";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import type { AnyAction } from "@/store/actions";
import { appSelectors } from "@/store/app/selectors";
import { useDispatch, useSelectorEvenIfHidden } from "@/store/views";

// When the live feed reconnects, open screens fetch their data again, because they have missed
// updates. If the user is idle or the app is hidden, the screens wait until the user is back.

/** Argument of the fetch action: the view's prop that is named `key`, or else `defaultValue`. */
export interface ParamToInject<Value = unknown> {
  readonly key: string;
  readonly defaultValue?: Value;
}

/** Without a default value, `key` must be the name of one of the view's props. */
type ParamsToInject<Args extends unknown[], Name> = {
  readonly [Index in keyof Args]: ParamToInject<Args[Index]> &
    ({ readonly key: Name } | { readonly defaultValue: unknown });
};

interface RefetchOptions<Args extends unknown[], Name = string> {
  readonly action: (...args: Args) => AnyAction;
  readonly paramsToInject: ParamsToInject<Args, Name>;
  /** Checks the props before a fetch. If false, nothing is fetched until the next reconnect. */
  readonly isArgumentsValid?: (props: object) => boolean;
}

export const extractParamsToInject = <Args extends unknown[]>(
  paramsToInject: ParamsToInject<Args, string>,
  props: object,
) => paramsToInject.map(({ key, defaultValue }) => Reflect.get(props, key) ?? defaultValue) as Args;

export function useRefetchOnReconnect<Args extends unknown[], Props extends object>(
  props: Props,
  { action, paramsToInject, isArgumentsValid = () => true }: RefetchOptions<Args, keyof Props>,
): void {
  const dispatch = useDispatch();
  useReconnectCallback(() => {
    if (isArgumentsValid(props)) dispatch(action(...extractParamsToInject(paramsToInject, props)));
  });
}

interface RefetchProps {
  readonly isUserIdle: boolean;
  readonly isPageVisible: boolean;
  readonly onFetchData: () => void;
}

/** Like `useRefetchOnReconnect`, but wraps a view. The view can also call `onFetchData` itself. */
export const withRefetchOnReconnect =
  <Args extends unknown[]>({
    action,
    paramsToInject,
    isArgumentsValid = () => true,
  }: RefetchOptions<Args>) =>
  <Props extends object>(View: ComponentType<Props & RefetchProps>) =>
    function RefetchedView(props: Props) {
      const dispatch = useDispatch();
      const onFetchData = () =>
        void dispatch(action(...extractParamsToInject(paramsToInject, props)));
      const presence = useReconnectCallback(() => {
        if (isArgumentsValid(viewProps)) onFetchData();
      });
      const viewProps = { ...props, ...presence, onFetchData };
      return <View {...viewProps} />;
    };

function useReconnectCallback(refetch: () => void) {
  const isUserIdle = useSelectorEvenIfHidden(appSelectors.selectIsUserIdle);
  const isPageVisible = useSelectorEvenIfHidden(appSelectors.selectIsPageVisible);
  const isPending = useRef(false);
  const refetchIfActive = useEffectEvent(() => {
    if (!isPending.current || isUserIdle || !isPageVisible) return;
    isPending.current = false;
    refetch();
  });

  useEffect(() => {
    const onReconnected = () => {
      isPending.current = true;
      refetchIfActive();
    };
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, onReconnected);
    return () => AppEventEmitter.off(AppEventType.APP_RECONNECTED, onReconnected);
  }, []);
  useEffect(() => refetchIfActive(), [isUserIdle, isPageVisible]);

  return { isUserIdle, isPageVisible };
}
