import { usePreventRemove } from "@react-navigation/native";
import { goBackOr, navigationRef } from "core/navigation/open";
import { useRef } from "react";

const waysBack = ["GO_BACK", "POP", "POP_TO_TOP"];

/** Prevents leaving the game by an accidental back gesture or key. Only the returned function leads out of it. */
export function useExitGuard(): () => void {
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
