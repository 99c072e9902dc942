import NetInfo, { NetInfoStateType } from "@react-native-community/netinfo";

// Turn off the library's own check, which would send a request to a third party every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Calls the listener now and when the connection changes. `isConnected` is null if unknown. */
export const onConnectionChange = (listener: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ type, isConnected }) =>
    // Android reports "not connected" with an unknown type until it has checked the network.
    listener(type === NetInfoStateType.unknown ? null : isConnected),
  );
