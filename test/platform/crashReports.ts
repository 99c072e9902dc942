export { crashReports } from "../../src/platform/crashReports.web";
