import { authRoutes } from "./routeTable";
import { renderStackScreens, Stack, stackOptions } from "./stack";

const screens = renderStackScreens(authRoutes);

export const AuthFlow = () => (
  <Stack.Navigator screenOptions={stackOptions}>{screens}</Stack.Navigator>
);
