export { pushMessages } from "@/platform/pushMessages.web";
