/** The functions that the app needs from a crash reporting service. */
export interface CrashReporter {
  setAttributes(tags: Record<string, string>): void;
  setUserId(id: string): void;
  log(message: string): void;
  recordError(error: Error): void;
}

/** Returns undefined if this build has no crash reporting service, or no configuration for it. */
export type OpenCrashReporter = () => CrashReporter | undefined;
