import { registerRootComponent } from "expo";
import "platform/animationClock";
import "platform/links";
import "platform/measuring";
import { App } from "./App";
import { receiveEarlyPushes } from "./earlyPushes";
import { tellOfFullStorage } from "./tellOfFullStorage";
import "./testControls";

receiveEarlyPushes();
tellOfFullStorage();
registerRootComponent(App);
