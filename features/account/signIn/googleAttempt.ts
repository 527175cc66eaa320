/*
 * Runs Google's sign-in and, on iOS, a search for its result side by side. Both report to
 * `conclude`, which shares one attempt object between them so that a single outcome counts.
 */
import { log } from "core/log";
import { watchAppState } from "platform/appState";
import { Platform } from "react-native";
import type { SocialSignInResult } from "../social/answers";
import { resumeGoogleSignIn, signInWithGoogle } from "../social/google";

interface Attempt {
  accept: (result: SocialSignInResult) => Promise<void>;
  /**
   * Once true, later results and failures are dropped.
   */
  isConcluded: boolean;
}

/**
 * Signs in with Google. On iOS its page doesn't always report back, so the app also looks for a finished sign-in when
 * the user returns. The first outcome counts, even after the returned promise has settled: `tellLate` gets a failure
 * then.
 */
export async function attemptGoogleSignIn(
  accept: Attempt["accept"],
  tellLate: (error: unknown) => void,
): Promise<void> {
  log.info("[GoogleAuth] handleGoogleSignIn:start");
  const attempt: Attempt = { accept, isConcluded: false };
  const asked = conclude(attempt, signInWithGoogle());
  if (Platform.OS !== "ios") return asked;
  const { comeBack, stopWatching } = watchReturn();
  // A search without a result also resolves this, which ends the waiting but leaves the attempt
  // open for the page.
  const found = comeBack.then(() => conclude(attempt, findSignIn(attempt)));
  let isWaiting = true;
  // While the caller still waits, the race passes the failure on; `tellLate` would report it
  // twice.
  asked.catch((error) => isWaiting || tellLate(error));
  return Promise.race([asked, found]).finally(() => {
    isWaiting = false;
    stopWatching();
  });
}

async function conclude(attempt: Attempt, outcome: Promise<SocialSignInResult | undefined>): Promise<void> {
  const result = await outcome.catch((error) => {
    if (attempt.isConcluded) return undefined;
    attempt.isConcluded = true;
    throw error;
  });
  if (!result || attempt.isConcluded) return;
  // Set before `accept` is awaited, so that a second result can't slip in meanwhile.
  attempt.isConcluded = true;
  await attempt.accept(result);
  log.info("[GoogleAuth] finalize:login:done");
}

/**
 * The promise runs its function at once, so `stopWatching` is already the real one when returned.
 */
function watchReturn() {
  let stopWatching = () => {};
  const comeBack = new Promise<void>((resolve) => {
    let isAway = false;
    stopWatching = watchAppState((state) => {
      if (state === "active" && isAway) resolve();
      isAway = state !== "active";
    });
  });
  return { comeBack, stopWatching };
}

/**
 * Milliseconds before each try, 2400 in all.
 */
const pauses = [0, 300, 700, 1400];

async function findSignIn(attempt: Attempt): Promise<SocialSignInResult | undefined> {
  log.info("[GoogleAuth] appState:active -> resume start");
  for (const pause of pauses) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    // The page may have answered during the pause.
    if (attempt.isConcluded) return undefined;
    const result = await resumeGoogleSignIn();
    if (result) return result;
  }
  log.warn("[GoogleAuth] appState:active -> no resumable session found");
  return undefined;
}
