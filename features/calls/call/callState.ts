import { createListeners } from "core/listeners";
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
  /** Placed by us, or accepted. */
  isActive: boolean;
  status: CallStatus;
  /** What comes through: "A/V". */
  trackInfo: string;
  localStream?: MediaStream;
  remoteStream?: MediaStream;
  hasRemoteVideo: boolean;
  /** Another number after each change within a stream, which video views don't notice. */
  view: number;
  isCameraOn: boolean;
  isMuted: boolean;
  /** Why it has ended, unless somebody hung up. */
  reason?: "talking" | "connectionLost" | "failed";
  /** The call of which the person is asked how it was. */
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

/** What the call screen draws. */
export class CallStateStore {
  #state: CallState;
  readonly #listeners = createListeners();

  constructor(first: Partial<CallState>) {
    this.#state = { ...initial, ...first };
  }

  get = (): CallState => this.#state;

  readonly subscribe = this.#listeners.add;

  /** What comes after the end, such as a camera that opened too late, changes nothing. */
  change(changes: Partial<CallState>): void {
    if (this.#state.status === "ended") return;
    this.#state = { ...this.#state, ...changes };
    this.#listeners.tell();
  }
}
