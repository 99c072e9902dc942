import { AppEventEmitter as AppEventEmitterClass } from "./AppEventEmitter";
import { chooseConfig } from "./Config";
import { ReconnectHandler as ReconnectHandlerClass } from "./ReconnectHandler";
import { UserContext } from "./UserContext";
import { VendaroClient as VendaroClientClass } from "./VendaroClient";

// The long-lived services, one of each, made on the first import and in this order. Workflows and
// views reach them by these names; nothing else creates or replaces them.

export const Config = chooseConfig();

export const VendaroClient = new VendaroClientClass(
  { restApi: { endpoint: Config.restApiUri } },
  new UserContext(),
);

export const AppEventEmitter = new AppEventEmitterClass();

export const ReconnectHandler = new ReconnectHandlerClass(AppEventEmitter);
