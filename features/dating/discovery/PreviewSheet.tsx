/*
 * Loads the user's own dating profile and draws its card with the component that the search
 * results use. Gaps in the card are filled from the account, and ReadState takes its place until
 * there is a card.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { Sheet } from "core/ui/Sheet";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { DatingCandidateCard } from "../card/DatingCandidateCard";
import { datingKeys } from "../datingKeys";
import type { DatingMode } from "../datingRecords";
import { datingService } from "../datingService";

interface Props {
  mode: DatingMode;
  onClose: () => void;
}

/** Shows the user's own card as others see it. */
export function PreviewSheet({ mode, onClose }: Props) {
  const { t } = useTranslation();
  const { user } = useUser();
  // Marked as stale at once, so a profile edited a moment ago is fetched again when the sheet
  // opens.
  const profile = useRead({
    queryKey: datingKeys.profile(user?.ID),
    // The cast only satisfies the compiler and checks nothing at run time, so the sheet relies on
    // a signed-in user.
    queryFn: () => datingService.getProfile(user?.ID as number),
    staleTime: 0,
  });
  const card = profile.data?.card;
  // Uses || instead of ??, so that an empty string also falls through to the next source.
  const spiritualName = card?.spiritualName || user?.spiritualName || t("dating.me");
  const avatarUrl = card?.avatarUrl || user?.avatarUrl || "";
  // The profile's city includes the country, which a card doesn't show.
  const city = user?.city || card?.city || "";
  return (
    <Sheet title={t("dating.profilePreview")} onClose={onClose}>
      {card ? (
        <>
          <DatingCandidateCard isPreview item={{ ...card, spiritualName, avatarUrl, city }} mode={mode} />
          <Text kind="label" tone="secondary" align="center">
            {t("dating.previewHint")}
          </Text>
        </>
      ) : (
        <ReadState query={profile} failedText={t("dating.failedToLoadProfile")} />
      )}
    </Sheet>
  );
}
