import { createLiveValue } from "core/liveValue";
import type { FinishedCall } from "../feedback/CallFeedbackCard";

export type CallStatus =
  | "incoming"
  | "calling"
  | "connecting"
  | "connectingVideo"
  | "connectedTrack"
  | "connectedAv"
  | "reconnecting"
  | "cameraUnavailable"
  | "noMediaAccess"
  | "cameraEnableFailed"
  | "cameraSwitchFailed"
  | "pipUnavailable"
  | "failed"
  | "ending"
  | "ended";

export interface CallState {
  /** Whether the call was placed or accepted. False while it rings. */
  isActive: boolean;
  status: CallStatus;
  /** The kinds of the tracks that arrive: "A/V". */
  trackInfo: string;
  localStream?: MediaStream;
  remoteStream?: MediaStream;
  hasRemoteVideo: boolean;
  /** Counts the changes within a stream. They need a new video view, which doesn't notice them. */
  view: number;
  isCameraOn: boolean;
  isMuted: boolean;
  /** Why the call has ended, unless one of the two hung up. */
  reason?: "talking" | "connectionLost" | "failed" | "noMediaAccess";
  /** Set if the user is asked to rate the call. */
  finished?: FinishedCall;
}

const initial: CallState = {
  isActive: false,
  status: "incoming",
  trackInfo: "",
  hasRemoteVideo: false,
  view: 0,
  isCameraOn: true,
  isMuted: false,
};

/** The state of the call screen. */
export function createCallState(first: Partial<CallState>) {
  const { get, set, subscribe } = createLiveValue<CallState>({ ...initial, ...first });
  return {
    get,
    subscribe,
    /** Ignored once the call has ended: a camera may open after that. */
    change(changes: Partial<CallState>): void {
      if (get().status !== "ended") set({ ...get(), ...changes });
    },
  };
}

export type CallStateStore = ReturnType<typeof createCallState>;
