import { CardDetailsView } from "./CardDetailsView";
import { withCardDetails } from "./withCardDetails";

/** Everything about one card: what is to be done, and what people say about it. */
export const CardDetailsScreen = withCardDetails(CardDetailsView);
