import { APP_ENV } from "core/api/config";
import { log } from "core/log";
import { openCrashKit } from "platform/crashKit";
import type { CrashKit } from "platform/crashKit.types";
import { appVersion, buildNumber } from "platform/device";
import { Platform } from "react-native";

type Tags = Record<string, string | number | boolean | null | undefined>;

/** Tells the makers of the app what went wrong on people's phones. The app runs on, whatever becomes of it. */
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
    tellKit((kit) =>
      kit.setAttributes(Object.fromEntries(known.map(([name, value]) => [name, String(value)]))),
    );
  },

  setUserContext(userId?: number): void {
    tellKit((kit) => kit.setUserId(userId ? String(userId) : "anonymous"));
  },

  logBreadcrumb(message: string): void {
    tellKit((kit) => kit.log(message));
  },

  /** Also takes what is no error, since anything can be thrown. */
  recordError(thrown: unknown, context = ""): void {
    const error = toError(thrown);
    if (!findKit()) console.error("[CrashReporting]", context, error);
    if (context) crashReportingService.logBreadcrumb(context);
    tellKit((kit) => kit.recordError(error));
  },
};

/** Never throws: an error is often being dealt with already, or the app is just starting. */
function tellKit(tell: (kit: CrashKit) => void): void {
  const kit = findKit();
  if (!kit) return;
  try {
    tell(kit);
  } catch (error) {
    log.failure("[CrashReporting] The kit failed:", error);
  }
}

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
