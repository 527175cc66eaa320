/*
 * Sends the old route on to the widgets page of the portal, with a loading state until the
 * navigation takes effect.
 */
import { log } from "core/log";
import { open } from "core/navigation/open";
import { Loading } from "core/ui/states";
import { useEffect } from "react";

/** Deprecated route: redirects to the widgets in the portal. */
export default function WidgetSelectionScreen({ source }: { source?: string }) {
  // Navigation is a side effect and must not run during rendering.
  useEffect(() => {
    log.info(`[portal_widgets_wrapper_redirect] source=${source || "unknown"}`);
    open("Portal", { initialPage: "widgets", returnToWidget: true });
  }, [source]);
  return <Loading />;
}
