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
  /** Begins an attempt: its state, and the provider's page. */
  begin: () => Promise<{ state: string; page: string }>;
  /** Shows the page within the app, where nothing else could open it. */
  openInside?: (page: string) => void;
  /** Brings the server what the provider answered. */
  finalize: (address: string, state: string) => Promise<Result>;
  onSuccess: (result: Result) => Promise<void>;
  onFailure: (error: unknown) => void;
}

const nothing = { state: "", isOwn: false };

const doesMatch = { vk: doesVKAuthCallbackStateMatch, telegram: doesTelegramAuthCallbackStateMatch };

/**
 * An attempt to sign in, or to link an account, at VK or Telegram. The person leaves the app for the provider's page and
 * comes back by an address, perhaps into a fresh start of the app: then the attempt is picked up where it was left.
 */
export function useCallbackAttempt<Result>(options: Options<Result>) {
  const { provider, flow, begin, openInside, finalize, onSuccess, onFailure } = options;
  /** Of the attempt whose answer is awaited. An earlier run of the app may have begun it. */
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
      // An answer counts once, and another page of a browser can have been faster.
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
    /** The person is at the provider's page. */
    isAway: isOwn,
  };
}
