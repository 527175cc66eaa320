import type { CallScreenParams } from "../routes";
import type { CallSession } from "./CallSession";

let present: CallSession | undefined;

/** The call whose screen is open. There is at most one. */
export const getPresentCall = (): CallSession | undefined => present;

export function setPresentCall(call?: CallSession): void {
  present = call;
}

const carriedOut = new WeakSet<CallScreenParams>();

/** Whether these parameters have started a call. A browser's Forward reopens its screen, which must not call again. */
export const isCarriedOut = (params: CallScreenParams): boolean => carriedOut.has(params);
export const carryOut = (params: CallScreenParams) => void carriedOut.add(params);
