import { registerRootComponent } from "expo";
import { receivePushesInBackground } from "features/notifications";
import { App } from "./App";
import "./testControls";

receivePushesInBackground();
registerRootComponent(App);
