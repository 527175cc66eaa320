/*
 * Holds the steps that can follow a compatibility reading: saving the person, inviting them to
 * meet, and chatting or asking for friendship. Each hook wraps a service call in useAction, which
 * supplies progress, and reports success with an alert and failure with showFailure. They return
 * an object with run and isRunning, so a button can be bound to any of them in the same way.
 * Inviting and connecting replace run with a step of their own.
 */
import { useTranslation } from "core/language/useTranslation";
import { navigateToDirectChat } from "core/people/directChat";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { friendsQuery } from "features/friends";
import { favoritesQuery } from "../datingQueries";
import type { DatingCandidate, MeetingInvite } from "../datingRecords";
import { datingService } from "../datingService";

/**
 * Each value is sent as the placeType and also completes two translation keys, one for the
 * option's title and one for the message. A new place needs texts under both.
 */
const places = ["personal", "bhakti_vriksha", "temple_sunday_program", "event"] as const;

/** Saves a person as a favourite, together with the reading. */
export function useSaving(candidateId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Takes the reading as an argument of run, so the caller decides which text is stored. The
  // favorites key is invalidated to make the saved person appear in that list.
  return useAction(
    (compatibilityScore: string) =>
      datingService.addToFavorites({ userId: userId as number, candidateId, compatibilityScore }),
    {
      invalidates: [favoritesQuery(userId).queryKey],
      onSuccess: () => dialog.alert({ title: t("common.success"), message: t("dating.addedToFavorites") }),
      onFailure: (error) => showFailure(error, "dating.favoriteSaveError"),
    },
  );
}

/** Asks for the place, and sends an invitation in the user's language. */
export function useInviting(inviteeId: number) {
  const { t } = useTranslation();
  const sending = useAction(
    (placeType: MeetingInvite["placeType"]) =>
      datingService.createMeetingInvite({
        inviteeId,
        placeType,
        message: t(`dating.meetingInviteMessages.${placeType}`),
      }),
    {
      onSuccess: () => dialog.alert({ title: t("common.success"), message: t("dating.meetingInviteSent") }),
      onFailure: (error) => showFailure(error, "dating.meetingInviteError"),
    },
  );
  // Asks first and sends afterwards. A dismissed dialog gives no place, and then no invitation
  // goes out.
  const run = async () => {
    const placeType = await dialog.choose({
      title: t("dating.meetingInviteTitle"),
      message: t("dating.meetingInvitePrompt"),
      choices: places.map((value) => ({ value, title: t(`dating.meetingOptions.${value}`) })),
    });
    if (placeType) await sending.run(placeType);
  };
  // Keeps the progress of sending but puts the question before it, so the button isn't busy while
  // the user is choosing.
  return { ...sending, run };
}

/** Opens the chat with a friend, or sends others a friend request. */
export function useConnecting(
  candidateId: number,
  candidate: DatingCandidate | undefined,
  onClose: () => void,
) {
  const { t } = useTranslation();
  const userId = useUserId();
  const friends = friendsQuery(userId);
  // False until the friends have loaded, so the button starts as a friend request and changes to
  // chat once the person is found among them.
  const { data: isFriend = false } = useRead({
    ...friends,
    // Reduces the shared friends list to a yes or no, so this hook's users needn't render again
    // for changes that leave the answer the same.
    select: (all) => all.some(({ ID }) => ID === candidateId),
  });
  const asking = useAction(() => datingService.addFriend(candidateId), {
    invalidates: [friends.queryKey],
    // The modal closes before the alert opens, so the two don't lie on top of each other. The
    // alert isn't awaited, which lets the action finish without waiting for the user to dismiss
    // it.
    onSuccess: () => {
      onClose();
      void dialog.alert({ title: t("common.success"), message: t("dating.connectSuccess") });
    },
    onFailure: (error) => showFailure(error, "dating.connectError"),
  });
  // Async only to match the type of asking.run, as either can be returned as run. The chat needs
  // the name, picture and city from the card, so without a card the modal closes and no navigation
  // follows.
  const openChat = async () => {
    onClose();
    if (!candidate) return;
    const { ID, spiritualName, avatarUrl, city } = candidate;
    navigateToDirectChat({ ID, spiritualName, avatarUrl, city });
  };
  return { ...asking, isFriend, run: isFriend ? openChat : asking.run };
}
