import { boardSelectors } from "./boardSelectors";
import { conversationBoardSelectors } from "./conversationBoardSelectors";
import { effortSelectors } from "./effortSelectors";
import { listFieldSelectors } from "./listFieldSelectors";

/** All selectors for lists and boards, for use outside this folder. */
export const listsSelectors = {
  ...listFieldSelectors,
  ...boardSelectors,
  ...conversationBoardSelectors,
  ...effortSelectors,
};
