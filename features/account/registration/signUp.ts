import type { ProfileValues } from "../profile/profileValues";

export interface Credentials {
  email: string;
  password: string;
  inviteCode: string;
}

interface SignUp extends Credentials {
  /** Profile as filled in so far, kept in case the user goes back to choose another role. */
  profile?: ProfileValues;
}

// In memory only: browsers show and store route parameters, and the password mustn't end up there.
let running: SignUp | undefined;

/** State of a sign-up, from the first form over the choice of a role to the profile. */
export const signUp = {
  begin({ email, password, inviteCode }: Credentials): void {
    running = {
      email: email.trim(),
      password, // may end with a space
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
