import type { RecordedRequest } from "../service/Api";

/** Calls a control endpoint of the local service: `control("POST faults", { drop: true })`. */
export type Control = (lever: string, order?: object) => Promise<unknown>;

export const controlOf =
  (address: string): Control =>
  async (lever, order) => {
    const [method = "", name = ""] = lever.split(" ");
    const body = order ? JSON.stringify(order) : null;
    const answer = await fetch(`${address}/control/${name}`, { method, body });
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  };

/** Returns the requests that reached the service since `control("DELETE requests")`. */
export const requestsOf = async (control: Control) =>
  (await control("GET requests")) as readonly RecordedRequest[];
