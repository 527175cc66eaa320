type Stop = () => void;

export interface SystemCall {
  callUUID: string;
  callerName: string;
  /** The line below the name. */
  handle: string;
}

/** The phone's own screen for calls, which rings even while it is locked. */
export interface SystemCalls {
  /** Fails where the phone doesn't let us, perhaps only for now. */
  setUp: (appName: string) => Promise<void>;
  show: (call: SystemCall) => void;
  /** Takes away a call that is over. */
  end: (callUUID: string) => void;
  /** What people press on that screen, also before the app had started. */
  watch: (onAnswer: (callUUID: string) => void, onEnd: (callUUID: string) => void) => Stop;
  /**
   * Pushes that announce calls and may start the app, and the token under which they come. None where the build isn't made
   * for them.
   */
  watchPushes?: (onPush: (push: unknown) => void, onToken: (token: string) => void) => Stop;
}

/** None where the app's own call screen rings. */
export type FindSystemCalls = () => SystemCalls | undefined;
