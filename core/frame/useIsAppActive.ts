import { watchAppState } from "platform/appState";
import { useEffect, useState } from "react";

/** Whether the app is in the foreground. Pause animations and polling while it isn't. */
export function useIsAppActive(): boolean {
  const [isInFront, setInFront] = useState(true);
  useEffect(() => watchAppState((state) => setInFront(state === "active")), []);
  return isInFront;
}
