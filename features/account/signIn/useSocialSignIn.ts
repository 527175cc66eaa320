/*
 * Puts three ways to sign in behind one function, signInWith. Google runs as a single action,
 * while VK and Telegram go through a callback attempt: begin supplies a state and a page, and
 * finalize produces the result. All three hand their result to enter, which leaves an existing
 * session alone. Failures are turned into a message, and an empty message shows nothing.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { getSession } from "core/session/session";
import type { AuthProvider } from "core/session/user";
import { showProblem } from "core/ui/showProblem";
import { useState } from "react";
import { Platform } from "react-native";
import { createTelegramAuthSession, finalizeTelegramSignIn } from "../social/telegram";
import { useCallbackAttempt } from "../social/useCallbackAttempt";
import { createVKAuthSession, finalizeVKSignIn } from "../social/vk";
import { getGoogleFailureText, getVKFailureText } from "./failureTexts";
import { attemptGoogleSignIn } from "./googleAttempt";
import { enter } from "./signIn";

/** Signs in with Google, VK or Telegram. */
export function useSocialSignIn() {
  const { t } = useTranslation();
  const [vkPage, setVKPage] = useState("");
  const showMessage = (message?: string) => {
    if (message) void showProblem(message);
  };

  // Another sign-in can finish while Google's is still failing. Its error no longer matters to the
  // user then, so it is shown only while nobody is signed in.
  const tellGoogleFailure = (error: unknown) => {
    if (!getSession().user) showMessage(getGoogleFailureText(error, t));
  };
  const google = useAction(() => attemptGoogleSignIn(enter, tellGoogleFailure), {
    whileOpen: true,
    onFailure: tellGoogleFailure,
  });

  const vk = useCallbackAttempt({
    provider: "vk",
    flow: "login",
    begin: async () => {
      // Removes the page of an earlier attempt; otherwise vkSheet could show that old page as soon
      // as this attempt is away.
      setVKPage("");
      const { state, authorizeUrl } = createVKAuthSession();
      return { state, page: authorizeUrl };
    },
    openInside: Platform.OS === "android" ? setVKPage : undefined,
    finalize: finalizeVKSignIn,
    onSuccess: enter,
    onFailure: (error) => showMessage(getVKFailureText(error, t)),
  });

  const telegram = useCallbackAttempt({
    provider: "telegram",
    flow: "login",
    begin: async () => {
      const { state, launchUrl } = await createTelegramAuthSession();
      return { state, page: launchUrl };
    },
    finalize: finalizeTelegramSignIn,
    onSuccess: enter,
    onFailure: (error) => showMessage(failureText(error, t, t("auth.loginScreen.errors.telegramFailed"))),
  });

  // Both maps have the provider names as keys. The order in `running` matters as well: if two were
  // running, the search below would return the earlier one, such as Google before VK.
  const run = { google: google.run, vk: vk.start, telegram: telegram.start };
  const running = { google: google.isRunning, vk: vk.isRunning, telegram: telegram.isRunning };
  return {
    signInWith(provider: AuthProvider) {
      // Logged before the action starts, so a click counts even if the sign-in then fails.
      noteClick(provider);
      void run[provider]();
    },
    /** The provider whose response is pending. */
    provider: (Object.keys(running) as AuthProvider[]).find((name) => running[name]),
    /** VK's page in a web view, if no browser could open it. */
    vkSheet: vkPage && vk.isAway ? { page: vkPage, finish: vk.finish, close: vk.forget } : undefined,
  };
}

function noteClick(provider: AuthProvider): void {
  const click = { event: "auth_social_click_total", provider, screen: "login", ts: new Date().toISOString() };
  log.info(`[AuthSocialClick] ${JSON.stringify(click)}`);
}
