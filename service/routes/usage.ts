import { invalid } from "../Refusal";
import { routes } from "../routing";

export const usageRoutes = routes({
  /** Usage events are not stored. Tests find them in the recorded requests. */
  "POST usage/events": ({ body }) => {
    if (!Array.isArray(body["events"])) throw invalid();
  },
});
