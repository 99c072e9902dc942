export * from "@/platform/drawerSight.web";
