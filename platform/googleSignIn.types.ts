/** Wrapper for Google's sign-in package. An id token identifies the user to our server; "" means none. */
export interface GoogleSignIn {
  configure(settings: {
    webClientId?: string;
    iosClientId?: string;
    /** Gives the server access to Google's APIs while the user is offline. */
    offlineAccess: boolean;
  }): void;
  /** Rejects if Google Play services are missing, after offering to install them. */
  checkServices(): Promise<void>;
  /** Resolves with undefined if the user cancelled. */
  signIn(): Promise<{ idToken: string } | undefined>;
  /** The cached token of the last sign-in. */
  getCurrentToken(): string;
  fetchToken(): Promise<string>;
  signInSilently(): Promise<string>;
}
