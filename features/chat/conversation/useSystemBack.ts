import { useIsFocused } from "@react-navigation/native";
import { goBackOr } from "core/navigation/open";
import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { watchSystemBack } from "platform/systemBack";
import { useEffect, useEffectEvent } from "react";

/** The way back closes the menu first, and on Android leads to the other conversations where nothing else lies below. */
export function useSystemBack(isMenuOpen: boolean, closeMenu: () => void): void {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => goBackOr("ChatInbox"));
  useEffect(() => (isFocused ? watchSystemBack(() => leave()) : undefined), [isFocused]);
  useCloseOnBack(isFocused && isMenuOpen, closeMenu);
}
