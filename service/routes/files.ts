import { randomUUID } from "node:crypto";
import { extname } from "node:path";
import { roleIn, see } from "../access";
import { newId, number, readAll, readFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";

export const fileRoutes = routes({
  "POST files/signature": ({ data, person, body, address }) => {
    if (!roleIn(data, person.id, String(body["organizationId"]))) throw forbidden();
    const url = `${address}/files/${randomUUID()}${extname(String(body["name"]))}`;
    return { uploadUrl: url, url };
  },

  // Stores information about a file. The app has already uploaded the content to `url`.
  "PUT files/{fileId}": (call) => {
    const { data, person, params, body } = call;
    const file = readAll(body, {
      organizationId: text,
      url: text,
      name: text,
      contentType: text,
      size: number,
    });
    see(call, "organization", file.organizationId);
    return data.insert("file", {
      ...file,
      ...readFields(body, { width: number, height: number }),
      id: newId(data, "file", params.fileId),
      userId: person.id,
      createdAt: Date.now(),
      status: "exists",
    });
  },

  "DELETE files/{fileId}": (call) => {
    const { id, userId } = see(call, "file", call.params.fileId);
    if (userId !== call.person.id) throw forbidden();
    return call.data.update("file", id, { status: "deleted" });
  },
});
