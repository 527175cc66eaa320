/** The kinds of messages with which two devices arrange a call. Between members of a room they begin with "room_". */
export type SignalKind = "offer" | "answer" | "candidate" | "hangup";

/** The payload of an offer or an answer, and of a candidate where the two look for a new way during the call. */
export interface CallDescription extends RTCSessionDescriptionInit {
  /**
   * Given by the caller and said again by whoever answers, so that nobody takes an answer to another call for theirs. An
   * app that names it can also follow to a new way.
   */
  callId?: string;
  /** For a new way: which one it is. */
  round?: number;
}

/** A frame of the socket that arranges a call. It goes out to `targetId` and arrives with a `senderId`. */
export interface SignalingMessage {
  type: string;
  targetId?: number;
  senderId?: unknown;
  roomId?: unknown;
  /** A session description, a candidate, or an empty record. */
  payload?: unknown;
  /** Comes with a hang-up from the server itself: another device of ours has taken the call. */
  isTaken?: unknown;
  /** Comes with the hang-up of somebody who is in another call. */
  isTalking?: unknown;
}

/** What calls need of the socket. */
export interface SignalingSocket {
  /** The signed-in person. */
  userId: number;
  waitUntilOpen(timeoutMs?: number): Promise<boolean>;
  send(message: SignalingMessage): void;
}
