import { randomUUID } from "node:crypto";
import { extname } from "node:path";
import { roleIn } from "../access";
import { forbidden } from "../Refusal";
import { routes } from "../routing";

export const fileRoutes = routes({
  "POST files/signature": ({ data, person, body, address }) => {
    if (!roleIn(data, person.id, String(body["organizationId"]))) throw forbidden();
    const url = `${address}/files/${randomUUID()}${extname(String(body["name"]))}`;
    return { uploadUrl: url, url };
  },
});
