export { crashReporter } from "@/platform/crashReports.web";
