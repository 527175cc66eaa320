import { registerRootComponent } from "expo";
import "platform/animationClock";
import "platform/measuring";
import { App } from "./App";
import { receiveEarlyPushes } from "./earlyPushes";
import "./testControls";

receiveEarlyPushes();
registerRootComponent(App);
