import { textsReady } from "core/language/i18n";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { offerNewVersion } from "core/ui/offerNewVersion";
import { loadCode } from "platform/lazyCode";
import { type ComponentType, useEffect, useState } from "react";
import type { MemberProvidersProps } from "./MemberProviders";

const code = createLiveValue<ComponentType<MemberProvidersProps>>();

export const hasMemberProviders = () => code.get() !== undefined;

/** Can be called again after a failure. */
export async function loadMemberProviders(): Promise<void> {
  if (code.get()) return;
  const load = () => import("./MemberProviders");
  const [{ default: MemberProviders }] = await Promise.all([loadCode(load, { isHome: true }), textsReady()]);
  code.set(MemberProviders);
}

/** Loads and renders the member providers after the log-in, or when a guest opens the menu. */
export function LazyMemberProviders(props: MemberProvidersProps) {
  const { isLoggedIn } = useUser();
  const isMenuOpen = useSetting("isMenuOpen");
  const [hasBeenOpen, setHasBeenOpen] = useState(isMenuOpen);
  if (isMenuOpen && !hasBeenOpen) setHasBeenOpen(true);
  const isNeeded = isLoggedIn || hasBeenOpen;
  const MemberProviders = useLiveValue(code);

  useEffect(() => {
    if (!isLoggedIn && !isMenuOpen) return;
    loadMemberProviders().catch((error) => {
      log.failure("Failed to load the member providers:", error);
      if (isLoggedIn) return; // screens that need them offer to retry
      settingChanges.setIsMenuOpen(false);
      void offerNewVersion();
    });
  }, [isLoggedIn, isMenuOpen]);

  return isNeeded && MemberProviders ? <MemberProviders {...props} /> : null;
}
