import { registerRootComponent } from "expo";
import { receivePushesInBackground } from "features/notifications";
import "platform/animationClock";
import { App } from "./App";
import "./testControls";

receivePushesInBackground();
registerRootComponent(App);
