/*
 * Tries up to three ways to get a developer online and falls back to a local user. Each attempt
 * ends in an answer with a user and a token, which `enter` then turns into a session; the first
 * that succeeds ends the loop. If all fail, the last two failures decide between going offline and
 * throwing.
 */
import { apiClient } from "core/api/apiClient";
import { API_PATH } from "core/api/config";
import { ApiFailure } from "core/api/failure";
import { login } from "core/session/session";
import { DEV_OFFLINE_ACCESS_TOKEN } from "core/session/tokens";
import type { User } from "core/session/user";
import { buildValue } from "platform/buildValues";
import { getDeviceId } from "platform/device";
import { readSignIn, type SocialSignInResult } from "../social/answers";
import { enter, signIn } from "./signIn";

interface Account {
  email: string;
  password: string;
}

/**
 * Sent both when registering and when completing an unfinished account.
 */
const profile = {
  karmicName: "Super Admin",
  spiritualName: "Servant of Servants",
  gender: "Male",
  country: "India",
  city: "Mayapur",
  identity: "Dev",
  diet: "Vegetarian",
  madh: "Gaudiya",
  dob: "1980-01-01",
  isProfileComplete: true,
  role: "user",
};

/**
 * Signs a developer in with one tap: with the build's account, which is created if necessary, or else with a new one.
 * Without a server or a configured account, the user exists only on this device.
 */
export async function logInDeveloper(): Promise<"online" | "offline"> {
  const account = {
    email: buildValue("DEV_LOGIN_EMAIL") ?? "",
    password: buildValue("DEV_LOGIN_PASSWORD") ?? "",
  };
  // The time makes the address new at each call: "a@b" becomes "a_1700000000000@b". An empty
  // address has no "@" and stays empty.
  const passing = { ...account, email: account.email.replace("@", `_${Date.now()}@`) };
  if (!account.email || !account.password) return goOffline(passing);

  const failures: unknown[] = [];
  // The attempts are functions, so that each request starts only after the one before has failed.
  for (const attempt of [
    () => signInToAccount(account),
    () => createAccount(account),
    () => createAccount(passing),
  ]) {
    try {
      // Entering is part of the attempt: if it fails, the next account is tried.
      await enter(await attempt());
      return "online";
    } catch (error) {
      failures.push(error);
    }
  }
  // After reversing, the failure of the third attempt comes first and that of the second next. The
  // first attempt's is ignored.
  const [last, earlier] = failures.reverse();
  if (isUnreachable(last) || isUnreachable(earlier)) return goOffline(passing);
  throw new Error(describe(last, earlier));
}

async function signInToAccount({ email, password }: Account): Promise<SocialSignInResult> {
  const answer = await signIn(email, password);
  if (answer.user.isProfileComplete) return answer;
  // The session doesn't hold this token yet, so the request has to carry it itself.
  const headers = { Authorization: `Bearer ${answer.authPayload.accessToken}` };
  const body = { ...profile, email, password, mentor: buildValue("DEV_LOGIN_MENTOR") };
  const { data } = await apiClient.put("/update-profile", body, { headers, __skipAuthSession: true });
  const { user } = readSignIn(data, "PROFILE_RESPONSE_INVALID");
  // Only the user is taken from the update; the token from the log-in stays in use.
  return { user, authPayload: answer.authPayload };
}

/**
 * Registers and then signs in as usual, so the result also passes through the completion check's
 * source, `signIn`, but isn't completed again.
 */
async function createAccount({ email, password }: Account): Promise<SocialSignInResult> {
  const deviceId = await getDeviceId();
  const body = { ...profile, email, password, mentor: buildValue("DEV_LOGIN_MENTOR"), deviceId };
  await apiClient.post("/register", body, { __skipAuthSession: true });
  return signIn(email, password);
}

/**
 * Makes no request of its own: user and token are fixed values, and only the email varies.
 */
async function goOffline({ email }: Account): Promise<"offline"> {
  const user: User = {
    ID: 999999,
    email,
    karmicName: "Super Admin",
    spiritualName: "Servant of Servants",
    isProfileComplete: true,
    isTourCompleted: true,
    city: "Mayapur",
    madh: "Gaudiya",
    identity: "Admin",
    role: "admin",
    latitude: 23.4193,
    longitude: 88.3885,
    godModeEnabled: true,
  };
  await login(user, DEV_OFFLINE_ACCESS_TOKEN);
  return "offline";
}

/**
 * An ApiFailure without a status got no response. Other errors, such as one from reading an
 * answer, don't count as unreachable.
 */
function isUnreachable(error: unknown): boolean {
  return error instanceof ApiFailure && error.status === undefined;
}

/**
 * Takes the first server message among the failures, or else the text of the first failure, and
 * adds the address of the first failed request on a second line if there was one.
 */
function describe(...failures: unknown[]): string {
  const answered = failures.filter((failure) => failure instanceof ApiFailure);
  const words = answered.find((failure) => failure.words)?.words ?? String(failures[0]);
  const address = answered[0] && `${API_PATH}${answered[0].request.path}`;
  return [words, ...(address ? [`URL: ${address}`] : [])].join("\n");
}
