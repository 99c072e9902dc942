import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";

export function isProjectOrConversationOpen(): boolean {
  const routeName = NavigationService.getCurrentRouteName();
  return routeName === Routes.PROJECT || routeName === Routes.CONVERSATION;
}
