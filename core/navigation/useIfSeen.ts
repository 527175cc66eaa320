import { NavigationContext } from "@react-navigation/native";
import { useContext } from "react";

/**
 * Moves on after a deed only if the person still looks at the screen on which the caller stands: nobody is taken away from
 * where they have gone meanwhile. `ifSeen(() => open("RoomChat", room))` answers whether they do.
 */
export function useIfSeen(): (move: () => void) => boolean {
  const screen = useContext(NavigationContext);
  return (move) => {
    const isSeen = screen?.isFocused() ?? true;
    if (isSeen) move();
    return isSeen;
  };
}
