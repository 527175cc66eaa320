import { useIsFocused } from "@react-navigation/native";
import { goBackOr } from "core/navigation/open";
import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { watchSystemBack } from "platform/systemBack";
import { useEffectEvent, useLayoutEffect } from "react";

/** Back closes the menu first. On Android it opens the inbox if there is no other screen below. */
export function useSystemBack(isMenuOpen: boolean, closeMenu: () => void): void {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => goBackOr("ChatInbox"));
  useLayoutEffect(() => (isFocused ? watchSystemBack(() => leave()) : undefined), [isFocused]);
  useCloseOnBack(isMenuOpen, closeMenu);
}
