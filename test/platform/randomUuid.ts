export { randomUUID as randomUuid } from "node:crypto";
