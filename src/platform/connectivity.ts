import NetInfo, { NetInfoStateType } from "@react-native-community/netinfo";

// Turn off the library's own check. It would send a request to a third-party server every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Calls the listener now and at each change. The status is null if the device doesn't know it. */
export const onConnectionChange = (listener: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ type, isConnected }) =>
    // Android reports "not connected" until it has checked the network.
    listener(type === NetInfoStateType.unknown ? null : isConnected),
  );
