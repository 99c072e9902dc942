import { useDrawerStatus } from "@react-navigation/drawer";

/** No finger drags a drawer in a browser. */
export const useIsDrawerInSight = () => useDrawerStatus() === "open";
