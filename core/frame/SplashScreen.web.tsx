import { useLayoutEffect } from "react";

/** The page brings the splash along, so that it is there before any script. Here it is only shown and hidden. */
export function SplashScreen() {
  useLayoutEffect(() => {
    const splash = document.getElementById("splash");
    splash?.removeAttribute("hidden");
    return () => splash?.setAttribute("hidden", "");
  }, []);
  return null;
}
