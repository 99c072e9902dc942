import { useDrawerStatus } from "@react-navigation/drawer";

/** Whether the side menu is open. In a browser, it can't be dragged, so it is never half open. */
export const useIsDrawerVisible = () => useDrawerStatus() === "open";
