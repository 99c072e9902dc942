import { invalid } from "../Refusal";
import { routes } from "../routing";

export const usageRoutes = routes({
  /** Nobody reads the events here: tests find them among the requests. */
  "POST usage/events": ({ body }) => {
    if (!Array.isArray(body["events"])) throw invalid();
  },
});
