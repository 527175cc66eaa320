import { watchAppState } from "platform/appState";
import { useEffect, useState } from "react";

/** Whether the app is in front of the person, for what would otherwise move unseen. */
export function useIsInFront(): boolean {
  const [isInFront, setInFront] = useState(true);
  useEffect(() => watchAppState((state) => setInFront(state === "active")), []);
  return isInFront;
}
