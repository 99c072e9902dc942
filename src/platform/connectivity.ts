import NetInfo from "@react-native-community/netinfo";

// The library would ask a host of its own, every minute, whether that can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells whether the phone has a network, now and at each change; null where the phone can't say. */
export const onConnectionChange = (listener: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected));
