import { APP_ENV } from "core/api/config";
import { log } from "core/log";
import { openCrashKit } from "platform/crashKit";
import type { CrashKit } from "platform/crashKit.types";
import { appVersion, buildNumber } from "platform/device";
import { Platform } from "react-native";

type Tags = Record<string, string | number | boolean | null | undefined>;

/** Tells the makers of the app what went wrong on people's phones. Without a kit the app runs all the same. */
export const crashReportingService = {
  configureReleaseTags(extra: Tags = {}): void {
    const tags: Tags = {
      app_env: APP_ENV,
      app_version: appVersion,
      app_build: buildNumber,
      platform: Platform.OS,
      ...extra,
    };
    const known = Object.entries(tags).filter(([, value]) => value != null);
    findKit()?.setAttributes(Object.fromEntries(known.map(([name, value]) => [name, String(value)])));
  },

  setUserContext(userId?: number): void {
    findKit()?.setUserId(userId ? String(userId) : "anonymous");
  },

  logBreadcrumb(message: string): void {
    findKit()?.log(message);
  },

  /** Never throws: it is called where an error is being dealt with already. */
  recordError(thrown: unknown, context = ""): void {
    const error = toError(thrown);
    try {
      const kit = findKit();
      if (!kit) console.error("[CrashReporting]", context, error);
      if (context) kit?.log(context);
      kit?.recordError(error);
    } catch (failure) {
      log.failure("[CrashReporting] Failed to record an error:", failure);
    }
  },
};

let kit: CrashKit | null | undefined; // null once we know that there is none

function findKit(): CrashKit | null {
  if (kit !== undefined) return kit;
  try {
    kit = openCrashKit() ?? null;
  } catch (error) {
    log.failure("[CrashReporting] This build sends no crash reports:", error);
    kit = null;
  }
  return kit;
}

function toError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  return new Error(typeof thrown === "string" ? thrown : describe(thrown));
}

function describe(thrown: unknown): string {
  try {
    return JSON.stringify(thrown) ?? String(thrown);
  } catch {
    return Object.prototype.toString.call(thrown); // it holds itself, or has no text of its own
  }
}
