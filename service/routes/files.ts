import { randomUUID } from "node:crypto";
import { extname } from "node:path";
import { getWorkspaceRole, getVisible } from "../access";
import { checkNewId, number, parseFields, parsePartialFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";

export const fileRoutes = routes({
  "POST files/signature": ({ data, person, body, address }) => {
    if (!getWorkspaceRole(data, person.id, String(body["organizationId"]))) throw forbidden();
    const url = `${address}/files/${randomUUID()}${extname(String(body["name"]))}`;
    return { uploadUrl: url, url };
  },

  // Stores information about a file. The app has already uploaded the content to `url`.
  "PUT files/{fileId}": (call) => {
    const { data, person, params, body } = call;
    const file = parseFields(body, {
      organizationId: text,
      url: text,
      name: text,
      contentType: text,
      size: number,
    });
    getVisible(call, "organization", file.organizationId);
    return data.insert("file", {
      ...file,
      ...parsePartialFields(body, { width: number, height: number }),
      id: checkNewId(data, "file", params.fileId),
      userId: person.id,
      createdAt: Date.now(),
      status: "exists",
    });
  },

  "DELETE files/{fileId}": (call) => {
    const { id, userId } = getVisible(call, "file", call.params.fileId);
    if (userId !== call.person.id) throw forbidden();
    return call.data.update("file", id, { status: "deleted" });
  },
});
