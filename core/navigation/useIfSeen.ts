import { NavigationContext } from "@react-navigation/native";
import { useContext } from "react";

/**
 * Navigates after an action only if the calling screen is still on top, so that the user isn't taken away from another
 * one: `ifSeen(() => open("RoomChat", room))`. Returns whether it was.
 */
export function useIfSeen(): (move: () => void) => boolean {
  const screen = useContext(NavigationContext);
  return (move) => {
    const isSeen = screen?.isFocused() ?? true;
    if (isSeen) move();
    return isSeen;
  };
}
