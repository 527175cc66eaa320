import { log } from "core/log";
import { open } from "core/navigation/open";
import { PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
import { asyncStore } from "platform/asyncStore";
import { useEffect } from "react";
import { takeMissedScreen } from "../links";

/**
 * Leads on to what somebody came for before they had signed in: the screen of a link, or else an invitation. Once a
 * session, also if it isn't taken up.
 */
export function useWayIn(canOpen: boolean): void {
  useEffect(() => {
    if (!canOpen) return;
    let isWanted = true;
    const leadOn = async () => {
      const screen = takeMissedScreen();
      if (screen) return open(screen.name as "Wallet", screen.params as never);
      const token = await readInvite();
      if (token && isWanted) open("RoomInviteEntry", { token });
    };
    // The first screen of the session comes first.
    const timer = setTimeout(leadOn, 200);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [canOpen]);
}

async function readInvite(): Promise<string | undefined> {
  try {
    return (await asyncStore.getItem(PENDING_ROOM_INVITE_TOKEN_KEY))?.trim();
  } catch (error) {
    log.failure("[App] Failed to process pending room invite token", error);
  }
}
