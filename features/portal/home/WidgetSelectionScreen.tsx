import { log } from "core/log";
import { open } from "core/navigation/open";
import { Loading } from "core/ui/states";
import { useEffect } from "react";

/** The widgets once had a screen of their own. Whoever still asks for it finds them in the portal. */
export default function WidgetSelectionScreen({ source }: { source?: string }) {
  useEffect(() => {
    log.info(`[portal_widgets_wrapper_redirect] source=${source || "unknown"}`);
    open("Portal", { initialPage: "widgets", returnToWidget: true });
  }, [source]);
  return <Loading />;
}
