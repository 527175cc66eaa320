import { makeMutable } from "react-native-reanimated";

/** True while a component follows the finger, e.g. a slider. The edge gestures ignore such a touch. */
export const heldTouch = makeMutable(false);
