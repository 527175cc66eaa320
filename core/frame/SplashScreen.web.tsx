import { useLayoutEffect } from "react";

/** The splash is part of the HTML page, so that it shows before any script has loaded. This only shows and hides it. */
export function SplashScreen() {
  useLayoutEffect(() => {
    const splash = document.getElementById("splash");
    splash?.removeAttribute("hidden");
    return () => splash?.setAttribute("hidden", "");
  }, []);
  return null;
}
