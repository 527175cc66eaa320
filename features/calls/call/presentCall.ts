export interface PresentCall {
  readonly peerId?: number;
  /** The call as the phone's own call screen knows it. */
  readonly callUUID?: string;
  readonly isOver: boolean;
  close: () => void;
}

let present: PresentCall | undefined;

/** The call whose screen is open, if one is: there is one camera, one ringtone and one engine for all. */
export const getPresentCall = (): PresentCall | undefined => present;

export function setPresentCall(call?: PresentCall): void {
  present = call;
}
