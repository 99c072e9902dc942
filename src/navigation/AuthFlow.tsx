import { authRoutes } from "./routeTable";
import { drawScreens, Stack, stackOptions } from "./stack";

const screens = drawScreens(authRoutes);

export const AuthFlow = () => (
  <Stack.Navigator screenOptions={stackOptions}>{screens}</Stack.Navigator>
);
