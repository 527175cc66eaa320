import { registerRootComponent } from "expo";
import "platform/animationClock";
import "platform/links";
import "platform/measuring";
import { App } from "./App";
import { receiveEarlyPushes } from "./earlyPushes";
import { warnOfFullStorage } from "./warnOfFullStorage";
import "./testControls";

receiveEarlyPushes();
warnOfFullStorage();
registerRootComponent(App);
