import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { forgetInvite, isInviteOfThisVisit, PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
import { asyncStore } from "platform/asyncStore";
import { useEffect } from "react";
import { takeMissedScreen } from "../links";

/**
 * Opens what the user came for before the sign-in: the screen of a deep link, or else an invitation. Once per session,
 * even if the user doesn't accept it.
 */
export function usePendingTarget(canOpen: boolean): void {
  useEffect(() => {
    if (!canOpen) return;
    const end = new AbortController();
    const leadOn = async () => {
      const screen = takeMissedScreen();
      if (screen) return open(screen.name as "Wallet", screen.params as never);
      const token = await findInvite(end.signal);
      if (token && !end.signal.aborted) open("RoomInviteEntry", { token });
    };
    // Lets the first screen open before.
    const timer = setTimeout(leadOn, 200);
    return () => {
      end.abort();
      clearTimeout(timer);
    };
  }, [canOpen]);
}

/** An invitation from an earlier visit may be meant for another user of this device, so the user has to confirm it. */
async function findInvite(signal: AbortSignal): Promise<string | undefined> {
  try {
    const token = (await asyncStore.getItem(PENDING_ROOM_INVITE_TOKEN_KEY))?.trim();
    if (!token || signal.aborted || (await isInviteOfThisVisit()) || (await isMeantForMe(signal)))
      return token;
    if (!signal.aborted) await forgetInvite();
  } catch (error) {
    log.failure("[App] Failed to process pending room invite token", error);
  }
}

function isMeantForMe(signal: AbortSignal): Promise<boolean> {
  const { t } = getTranslation();
  return dialog.confirm({
    title: t("chat.rooms.invite.earlierTitle"),
    message: t("chat.rooms.invite.earlierQuestion"),
    yes: t("chat.joinRoom"),
    signal,
  });
}
