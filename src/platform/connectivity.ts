import NetInfo, { NetInfoStateType } from "@react-native-community/netinfo";

// The library would ask a host of its own, every minute, whether that can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells whether the phone has a network, now and at each change; null where the phone can't say. */
export const onConnectionChange = (listener: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ type, isConnected }) =>
    // Android says "not connected" until it has looked.
    listener(type === NetInfoStateType.unknown ? null : isConnected),
  );
