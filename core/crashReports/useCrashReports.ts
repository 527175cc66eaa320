/*
 * Ties crash reporting to the lifetime of the component that calls the hook: one effect starts it
 * on mount and returns the function that ends the watch, the other follows the user's id.
 */
import { watchUncaughtErrors } from "platform/uncaughtErrors";
import { useEffect } from "react";
import { crashReportingService } from "./crashReportingService";

/** Reports every uncaught error, with the release and the user's id. */
export function useCrashReports(userId?: number): void {
  useEffect(() => {
    crashReportingService.configureReleaseTags();
    crashReportingService.logBreadcrumb("app_bootstrap");
    return watchUncaughtErrors((error, isFatal) =>
      crashReportingService.recordError(error, isFatal ? "fatal_js" : "js_error"),
    );
  }, []);

  useEffect(() => crashReportingService.setUserContext(userId), [userId]);
}
