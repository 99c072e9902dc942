import { CardDetailsView } from "./CardDetailsView";
import { withCardDetails } from "./withCardDetails";

/** Screen of a card, with one tab for its details and one for its comments. */
export const CardDetailsScreen = withCardDetails(CardDetailsView);
