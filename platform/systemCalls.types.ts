type Stop = () => void;

export interface SystemCall {
  callUUID: string;
  callerName: string;
  /** Second line, below the name. */
  handle: string;
}

/** The system's call screen, which also rings while the phone is locked. */
export interface SystemCalls {
  /** Rejects if the system doesn't allow it, possibly only for the moment. */
  setUp: (appName: string) => Promise<void>;
  show: (call: SystemCall) => void;
  /** Removes a call that has ended. */
  end: (callUUID: string) => void;
  /**
   * Called for the buttons of the call screen, also for those pressed before the app had started. Returns an
   * unsubscribe function.
   */
  watch: (onAnswer: (callUUID: string) => void, onEnd: (callUUID: string) => void) => Stop;
  /**
   * VoIP pushes, which announce calls and can start the app, and their token. Undefined if the build doesn't support
   * them.
   */
  watchPushes?: (onPush: (push: unknown) => void, onToken: (token: string) => void) => Stop;
}

/** Undefined if the app rings with its own call screen. */
export type FindSystemCalls = () => SystemCalls | undefined;
