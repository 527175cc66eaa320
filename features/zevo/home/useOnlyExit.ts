import { usePreventRemove } from "@react-navigation/native";
import { goBackOr, navigationRef } from "core/navigation/open";
import { useRef } from "react";

const waysBack = ["GO_BACK", "POP", "POP_TO_TOP"];

/** No careless swipe or key ends the game: only what this returns leads back from its home. */
export function useOnlyExit(): () => void {
  const isLeaving = useRef(false);
  usePreventRemove(true, ({ data: { action } }) => {
    if (waysBack.includes(action.type) && !isLeaving.current) return;
    isLeaving.current = false;
    navigationRef.dispatch(action);
  });
  return () => {
    isLeaving.current = true;
    goBackOr("Portal");
  };
}
