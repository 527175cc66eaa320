/** Picture-in-picture for calls. */
export interface CallPiPService {
  isSupported: () => Promise<boolean>;
  /** During a call, leaving the app starts picture-in-picture automatically. */
  setCallActive: (isActive: boolean) => void;
  /** Takes the aspect ratio. Resolves with whether it opened. */
  enterPiP: (width?: number, height?: number) => Promise<boolean>;
}
