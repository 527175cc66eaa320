/** What the app asks of a crash-reporting kit. */
export interface CrashKit {
  setAttributes(tags: Record<string, string>): void;
  setUserId(id: string): void;
  log(message: string): void;
  recordError(error: Error): void;
}

/** Gives none where there is no kit, or no configuration for it. */
export type OpenCrashKit = () => CrashKit | undefined;
