import type { RecordedRequest } from "../service/Api";

/** Calls a control endpoint of the local service: `control("POST faults", { drop: true })`. */
export type Control = (endpoint: string, requestBody?: object) => Promise<unknown>;

export const createControl =
  (address: string): Control =>
  async (endpoint, requestBody) => {
    const [method = "", name = ""] = endpoint.split(" ");
    const body = requestBody ? JSON.stringify(requestBody) : null;
    const response = await fetch(`${address}/control/${name}`, { method, body });
    if (!response.ok) throw new Error(await response.text());
    return response.json();
  };

/** Returns the requests that reached the service since `control("DELETE requests")`. */
export const getRecordedRequests = async (control: Control) =>
  (await control("GET requests")) as readonly RecordedRequest[];
