/** The kinds of signalling messages. For calls within a room they are prefixed with "room_". */
export type SignalKind = "offer" | "answer" | "candidate" | "hangup";

interface CallPayload {
  /** Chosen by the caller. Apps that send one also support ICE restarts. */
  callId?: string;
  /** Chosen by the device that answers: several devices of the callee may. */
  answerId?: string;
}

/** The payload of an offer or an answer. During a call, ICE restarts send it in candidate messages. */
export interface CallDescription extends RTCSessionDescriptionInit, CallPayload {
  /** The number of the ICE restart. */
  round?: number;
}

/**
 * The payload of a candidate message that ends a call on some device. A hang-up can't carry the id of its call, but every
 * server passes on the payload of a candidate unchanged.
 */
export interface CallNews extends CallPayload {
  /** "taken": answered with this `answerId`, so the callee's other devices stop ringing. "talking": the callee is busy. */
  news: "over" | "taken" | "talking";
  /** Apps that don't know `news` read this as the end of the candidates. */
  candidate: "";
}

/** A signalling message on the WebSocket. It is sent with a `targetId` and arrives with a `senderId`. */
export interface SignalingMessage {
  type: string;
  targetId?: number;
  senderId?: unknown;
  roomId?: unknown;
  /** A session description, a candidate, or an empty object. */
  payload?: unknown;
}

/** The part of the WebSocket connection that calls use. */
export interface SignalingSocket {
  /** The signed-in user. */
  userId: number;
  waitUntilOpen(timeoutMs?: number): Promise<boolean>;
  send(message: SignalingMessage): void;
}
