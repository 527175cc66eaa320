import { makeMutable } from "react-native-reanimated";

/** True while what lies under the finger follows it: a slider, say. The swipes from the edges leave such a touch alone. */
export const heldTouch = makeMutable(false);
