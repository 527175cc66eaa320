import { openAddressFrom } from "core/openAddress";
import { useAction } from "core/query/useAction";
import { getStartAddress, watchAddresses } from "platform/links";
import { useEffect, useEffectEvent, useState } from "react";
import { doesTelegramAuthCallbackStateMatch, doesVKAuthCallbackStateMatch } from "../callbackLinks";
import {
  type CallbackProvider,
  clearPendingSocialAuthState,
  continuePendingVisit,
  getPendingSocialAuthState,
  rememberPendingSocialAuthState,
  type SocialAuthFlow,
} from "./pendingSocialAuth";

interface Options<Result> {
  provider: CallbackProvider;
  flow: SocialAuthFlow;
  /** Starts an attempt. Returns its state and the provider's page. */
  begin: () => Promise<{ state: string; page: string }>;
  /** Opens the page in a web view if no other app can. */
  openInside?: (page: string) => void;
  /** Sends the provider's callback to the server. */
  finalize: (address: string, state: string) => Promise<Result>;
  onSuccess: (result: Result) => Promise<void>;
  onFailure: (error: unknown) => void;
}

const nothing = { state: "", isOwn: false };

const doesMatch = { vk: doesVKAuthCallbackStateMatch, telegram: doesTelegramAuthCallbackStateMatch };

/**
 * Signs in or links an account at VK or Telegram. The user leaves the app for the provider's page, and returns through
 * a callback address. If the app was restarted in between, the pending attempt is continued.
 */
export function useCallbackAttempt<Result>(options: Options<Result>) {
  const { provider, flow, begin, openInside, finalize, onSuccess, onFailure } = options;
  /** The pending attempt. `isOwn` is false if an earlier run of the app started it. */
  const [{ state, isOwn }, setWaiting] = useState(nothing);

  const forget = () => {
    setWaiting(nothing);
    return clearPendingSocialAuthState(provider, flow).catch(() => {});
  };

  const start = useAction(
    async () => {
      let page = "";
      const find = async () => {
        const attempt = await begin();
        await rememberPendingSocialAuthState(provider, flow, attempt.state);
        setWaiting({ state: attempt.state, isOwn: true });
        page = attempt.page;
        return page;
      };
      if (await openAddressFrom(find)) return;
      if (!openInside) throw new Error("Nothing could open the sign-in page");
      openInside(page);
    },
    {
      onFailure(error) {
        void forget();
        onFailure(error);
      },
    },
  );

  const finish = useAction(
    async (address: string) => {
      const stored = await getPendingSocialAuthState(provider, flow);
      // A callback counts only once, and another browser tab may have been faster.
      const isFirst = stored === state;
      if (isFirst) await continuePendingVisit(provider, flow);
      await forget();
      if (isFirst) await onSuccess(await finalize(address, state));
    },
    { onFailure },
  );

  useEffect(() => {
    getPendingSocialAuthState(provider, flow).then(
      (stored) => setWaiting((present) => (present.state ? present : { state: stored, isOwn: false })),
      () => {},
    );
  }, [provider, flow]);

  const take = useEffectEvent((address: string) => {
    const isWanted = doesMatch[provider](address.trim(), state);
    if (isWanted) void finish.run(address.trim());
    return isWanted;
  });
  useEffect(() => {
    if (!state) return;
    let isWatching = true;
    void getStartAddress().then((address) => isWatching && take(address));
    const stop = watchAddresses(take);
    return () => {
      isWatching = false;
      stop();
    };
  }, [state]);

  return {
    start: start.run,
    finish: finish.run,
    forget,
    isRunning: start.isRunning || finish.isRunning,
    /** Whether the user is on the provider's page. */
    isAway: isOwn,
  };
}
