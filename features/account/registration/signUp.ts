import type { ProfileValues } from "../profile/profileValues";

export interface Credentials {
  email: string;
  password: string;
  inviteCode: string;
}

interface SignUp extends Credentials {
  /** What the person has told of themselves so far, for when they go back to choose another role. */
  profile?: ProfileValues;
}

// In memory only: parameters of a route can be shown and remembered by a browser, and the password must not be.
let running: SignUp | undefined;

/** The sign-up on its way from the first form, over the choice of a role, to the profile. */
export const signUp = {
  begin({ email, password, inviteCode }: Credentials): void {
    running = {
      email: email.trim(),
      password, // a blank at its end belongs to it
      inviteCode: inviteCode.trim(),
      profile: running?.profile,
    };
  },
  get: (): SignUp => running ?? { email: "", password: "", inviteCode: "" },
  keepProfile(profile: ProfileValues): void {
    if (running) running.profile = profile;
  },
  end(): void {
    running = undefined;
  },
};
