import { watchUncaughtErrors } from "platform/uncaughtErrors";
import { useEffect } from "react";
import { crashReportingService } from "./crashReportingService";

/** Reports every error that nothing catches, with the release and the person it happened to. */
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
