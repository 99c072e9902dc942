import { boardSelectors } from "./boardSelectors";
import { conversationBoardSelectors } from "./conversationBoardSelectors";
import { effortSelectors } from "./effortSelectors";
import { listFieldSelectors } from "./listFieldSelectors";

/** All that others read of lists and boards. */
export const listsSelectors = {
  ...listFieldSelectors,
  ...boardSelectors,
  ...conversationBoardSelectors,
  ...effortSelectors,
};
