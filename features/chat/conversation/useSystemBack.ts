import { useIsFocused } from "@react-navigation/native";
import { goBackOr } from "core/navigation/open";
import { useEffect, useEffectEvent } from "react";
import { BackHandler } from "react-native";
import { useChat } from "../state/ChatProvider";

/** Android's own way back closes the menu first, and leads to the other conversations where nothing else lies below. */
export function useSystemBack(): void {
  const isFocused = useIsFocused();
  const { showMenu, setShowMenu } = useChat();
  const leave = useEffectEvent(() => {
    if (showMenu) setShowMenu(false);
    else goBackOr("ChatInbox");
    return true;
  });
  useEffect(() => {
    if (!isFocused) return;
    const watching = BackHandler.addEventListener("hardwareBackPress", leave);
    return () => watching.remove();
  }, [isFocused]);
}
