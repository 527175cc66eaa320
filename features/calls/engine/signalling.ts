/** The kinds of messages with which two devices arrange a call. Between members of a room they begin with "room_". */
export type SignalKind = "offer" | "answer" | "candidate" | "hangup";

/** Everything that is said about a call names it. */
interface CallPayload {
  /** Given by the caller. An app that names it can also follow to a new way. */
  callId?: string;
  /** Given by the device that answers: several of the callee's may. */
  answerId?: string;
}

/** The payload of an offer or an answer, and of a candidate where the two look for a new way during the call. */
export interface CallDescription extends RTCSessionDescriptionInit, CallPayload {
  /** For a new way: which one it is. */
  round?: number;
}

/**
 * The payload of a candidate that tells what became of a call. A hang-up can't say which one it means, and every server
 * hands on what a candidate holds.
 */
export interface CallNews extends CallPayload {
  /** "taken": by the answer named here, so the callee's other devices stop ringing. "talking": the callee is in another call. */
  news: "over" | "taken" | "talking";
  /** Apps that know no news take it for the end of the candidates. */
  candidate: "";
}

/** A frame of the socket that arranges a call. It goes out to `targetId` and arrives with a `senderId`. */
export interface SignalingMessage {
  type: string;
  targetId?: number;
  senderId?: unknown;
  roomId?: unknown;
  /** A session description, a candidate, or an empty record. */
  payload?: unknown;
}

/** What calls need of the socket. */
export interface SignalingSocket {
  /** The signed-in person. */
  userId: number;
  waitUntilOpen(timeoutMs?: number): Promise<boolean>;
  send(message: SignalingMessage): void;
}
