/*
 * Browsers get no crash kit, so callers must handle undefined.
 */
import type { OpenCrashKit } from "./crashKit.types";

export const openCrashKit: OpenCrashKit = () => undefined;
