export { pushMessages } from "../../src/platform/pushMessages.web";
