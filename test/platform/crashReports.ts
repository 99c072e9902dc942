export { crashReports } from "@/platform/crashReports.web";
