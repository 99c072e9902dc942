import { InteractionManager } from "react-native";

/**
 * Lets lists draw their next rows also while they scroll. They would wait for idle time, which a browser
 * gives only two seconds after the last turn of the wheel, and one would stand at the end of what is drawn.
 */
export const drawWhileScrolling = () => InteractionManager.setDeadline(16);
