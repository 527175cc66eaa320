/*
 * Reads the user's linked accounts and runs the actions that change them. Google links in a single
 * action, while VK and Telegram begin by opening a page and are finalized after the callback.
 * Every success, unlinking included, ends in accept, which updates the cached list and the profile
 * in the session from one answer. Failures leave both alone and show a message for the provider
 * concerned.
 */
import { useQueryClient } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { getSession, updateUserProfile } from "core/session/session";
import { useUserId } from "core/session/UserProvider";
import type { AuthProvider } from "core/session/user";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { SocialLinkResult } from "../social/answers";
import { linkGoogleAccount } from "../social/google";
import { getLinkedAuthProviders, unlinkAuthProvider } from "../social/linkedProviders";
import { createTelegramLinkSession, finalizeTelegramLink } from "../social/telegram";
import { useCallbackAttempt } from "../social/useCallbackAttempt";
import { createVKAuthSession, finalizeVKLink } from "../social/vk";

/** The user's linked accounts, with functions to add and remove them. */
export function useLinkedAccounts() {
  const { t } = useTranslation();
  const cache = useQueryClient();
  // The user ID is part of the key, so that after a change of user the list of the previous one
  // isn't shown from the cache.
  const queryKey = [useUserId(), "linkedAccounts"];
  const query = useRead({ queryKey, queryFn: getLinkedAuthProviders });

  // Takes the message first and returns the handler for the result, so the same steps serve all
  // providers.
  const accept = (message: string) => async (result: SocialLinkResult) => {
    // The answer already contains the new list, so the cards change without another request.
    cache.setQueryData(queryKey, result.providers);
    // The session is read now and not when linking began: if the user has signed out or changed in
    // the meantime, the answer must not overwrite someone else's profile.
    if (getSession().user?.ID === result.user.ID) await updateUserProfile(result.user);
    // Not awaited, so the action needn't wait until the user closes the message.
    void dialog.alert({ title: t("common.success"), message });
  };

  const google = useAction(linkGoogleAccount, {
    onSuccess: accept(t("settings.linkedAccounts.alerts.googleLinked")),
    onFailure: (error) => showFailure(error, "settings.linkedAccounts.alerts.googleLinkFailed"),
  });
  const vk = useCallbackAttempt({
    provider: "vk",
    flow: "link",
    // Gives the VK session the shape that both callback providers share: the state and the page to
    // open.
    begin: async () => {
      const { state, authorizeUrl } = createVKAuthSession();
      return { state, page: authorizeUrl };
    },
    finalize: finalizeVKLink,
    onSuccess: accept(t("settings.linkedAccounts.alerts.vkLinked")),
    onFailure: (error) => showFailure(error, "settings.linkedAccounts.alerts.vkLinkFailed"),
  });
  const telegram = useCallbackAttempt({
    provider: "telegram",
    flow: "link",
    begin: async () => {
      // Unlike for VK, the session has to be awaited before there is a page to open.
      const { state, launchUrl } = await createTelegramLinkSession();
      return { state, page: launchUrl };
    },
    finalize: finalizeTelegramLink,
    onSuccess: accept(t("settings.linkedAccounts.alerts.telegramLinked")),
    onFailure: (error) => showFailure(error, "settings.linkedAccounts.alerts.telegramLinkFailed"),
  });

  const link = { google: google.run, vk: vk.start, telegram: telegram.start };
  // An attempt that is away counts as busy as well, which keeps the card disabled so that no
  // second attempt is started from it.
  const isLinking = {
    google: google.isRunning,
    vk: vk.isRunning || vk.isAway,
    telegram: telegram.isRunning || telegram.isAway,
  };
  // The screen needs accept too, as unlinking runs in the cards and not in this hook.
  return { query, link, isLinking, accept };
}

/**
 * Unlinks one provider after a confirmation. It is a hook of its own so that each card has a
 * separate running state; the caller passes in what happens with the answer.
 */
export function useUnlink(provider: AuthProvider, onSuccess: (result: SocialLinkResult) => Promise<void>) {
  const { t } = useTranslation();
  return useAction(() => unlinkAuthProvider(provider), {
    confirm: () =>
      dialog.confirm({
        title: t("settings.linkedAccounts.alerts.unlinkTitle"),
        message: t("settings.linkedAccounts.alerts.unlinkMessage", {
          provider: t(`settings.linkedAccounts.providers.${provider}`),
        }),
        yes: t("settings.linkedAccounts.actions.unlink"),
        danger: true,
      }),
    onSuccess,
    onFailure(error) {
      // The server refuses to remove the last way to sign in. That gets its own explanation, while
      // other failures, such as a lost connection, get the general text.
      const isLast = error instanceof ApiFailure && error.errorCode === "AUTH_PROVIDER_LAST_METHOD";
      const key = isLast ? "lastMethodBlocked" : "unlinkFailed";
      showFailure(error, `settings.linkedAccounts.alerts.${key}`);
    },
  });
}
