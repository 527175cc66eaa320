/** Google's sign-in kit. An id token proves to our server who somebody is at Google; "" stands for none. */
export interface GoogleSignInKit {
  configure(settings: {
    webClientId?: string;
    iosClientId?: string;
    /** Lets the server act at Google while the person is away. */
    offlineAccess: boolean;
  }): void;
  /** Fails where Google's services are missing on the phone, after offering to install them. */
  checkServices(): Promise<void>;
  /** Asks the person. Nothing when they don't want to. */
  signIn(): Promise<{ idToken: string } | undefined>;
  /** What the kit still knows of the last sign-in. */
  getCurrentToken(): string;
  fetchToken(): Promise<string>;
  signInSilently(): Promise<string>;
}
