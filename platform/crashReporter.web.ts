/*
 * Browsers have no crash reporter, so callers must handle undefined.
 */
import type { OpenCrashReporter } from "./crashReporter.types";

export const openCrashReporter: OpenCrashReporter = () => undefined;
