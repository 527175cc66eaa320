/** Keeps a call in sight in a small window while other apps are used. */
export interface CallPiPService {
  isSupported: () => Promise<boolean>;
  /** While a call goes on, leaving the app opens the window by itself. */
  setCallActive: (isActive: boolean) => void;
  /** The window's proportions, if they matter. Tells whether it opened. */
  enterPiP: (width?: number, height?: number) => Promise<boolean>;
}
