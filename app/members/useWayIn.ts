import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { forgetInvite, isInviteOfThisVisit, PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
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
    const end = new AbortController();
    const leadOn = async () => {
      const screen = takeMissedScreen();
      if (screen) return open(screen.name as "Wallet", screen.params as never);
      const token = await findInvite(end.signal);
      if (token && !end.signal.aborted) open("RoomInviteEntry", { token });
    };
    // The first screen of the session comes first.
    const timer = setTimeout(leadOn, 200);
    return () => {
      end.abort();
      clearTimeout(timer);
    };
  }, [canOpen]);
}

/** One from an earlier visit may be meant for somebody else, so this person is asked first. */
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
