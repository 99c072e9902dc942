import { registerRootComponent } from "expo";
import { Root } from "./src/components/app/Root";

registerRootComponent(Root);
