/*
 * Hands release tags, the user, breadcrumbs and errors to the native crash reporter. Each method
 * goes through `callReporter`, which drops the call if there is no reporter and logs what the
 * reporter throws. `findReporter` opens it on first use and keeps the outcome, so the methods can
 * be called in any order. Without a reporter, errors still reach the console.
 */
import { APP_ENV } from "core/api/config";
import { log } from "core/log";
import { openCrashReporter } from "platform/crashReporter";
import type { CrashReporter } from "platform/crashReporter.types";
import { appVersion, buildNumber } from "platform/device";
import { Platform } from "react-native";

type Tags = Record<string, string | number | boolean | null | undefined>;

/** Sends crash reports to the developers. Never throws. */
export const crashReportingService = {
  configureReleaseTags(extra: Tags = {}): void {
    const tags: Tags = {
      app_env: APP_ENV,
      app_version: appVersion,
      app_build: buildNumber,
      platform: Platform.OS,
      ...extra,
    };
    // Drops only null and undefined: `false` and 0 are kept and sent as "false" and "0".
    const known = Object.entries(tags).filter(([, value]) => value != null);
    callReporter((reporter) =>
      reporter.setAttributes(Object.fromEntries(known.map(([name, value]) => [name, String(value)]))),
    );
  },

  setUserContext(userId?: number): void {
    callReporter((reporter) => reporter.setUserId(userId ? String(userId) : "anonymous"));
  },

  logBreadcrumb(message: string): void {
    callReporter((reporter) => reporter.log(message));
  },

  /** Also accepts values that aren't errors, since anything can be thrown. */
  recordError(thrown: unknown, context = ""): void {
    const error = toError(thrown);
    if (!findReporter()) console.error("[CrashReporting]", context, error);
    // Comes before the error, so that the context is already in the reporter's log when the error
    // is recorded.
    if (context) crashReportingService.logBreadcrumb(context);
    callReporter((reporter) => reporter.recordError(error));
  },
};

/** Never throws: it runs in error handlers and while the app starts. */
function callReporter(call: (reporter: CrashReporter) => void): void {
  const reporter = findReporter();
  if (!reporter) return;
  try {
    call(reporter);
  } catch (error) {
    log.failure("[CrashReporting] The native module failed:", error);
  }
}

/**
 * Undefined until the first attempt to open it.
 */
let reporter: CrashReporter | null | undefined; // null if this build has none

function findReporter(): CrashReporter | null {
  if (reporter !== undefined) return reporter;
  try {
    // Without `?? null` an opener that returns undefined would be called again each time.
    reporter = openCrashReporter() ?? null;
  } catch (error) {
    log.failure("[CrashReporting] No crash reports in this build:", error);
    reporter = null;
  }
  return reporter;
}

function toError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  // Strings are used as they are, since JSON would put quotes around them.
  return new Error(typeof thrown === "string" ? thrown : describe(thrown));
}

function describe(thrown: unknown): string {
  try {
    // `JSON.stringify` returns undefined for undefined, functions and symbols; `String` then gives
    // a text such as "undefined".
    return JSON.stringify(thrown) ?? String(thrown);
  } catch {
    return Object.prototype.toString.call(thrown); // circular, or without a usable toString
  }
}
