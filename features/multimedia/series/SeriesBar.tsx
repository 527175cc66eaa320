/*
 * Hands the title of a series and its heart and share actions to CoverBar. The favourite state
 * lives in the stored id list and not in this component, so a press changes the list and the
 * selection follows from it. The key series_hearts and its number[] shape also stand in
 * HeroButtons.tsx and must stay the same in both.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import { CoverBar } from "core/ui/CoverBar";
import Heart from "lucide-react-native/icons/heart";
import Share2 from "lucide-react-native/icons/share-2";
import type { VideoSeries } from "../catalogue/mediaRecords";

/** Ids of favourite series, stored on this device: the server only supports single tracks. */
const seriesHearts = personalValue<number[]>("series_hearts", { initial: [] });

interface Props {
  series: VideoSeries;
  /** Whether the cover has scrolled away. */
  isOverText: boolean;
}

export function SeriesBar({ series: { id, title, description }, isOverText }: Props) {
  const { t } = useTranslation();
  // Without a user id the list is kept under 0, apart from those of signed-in users.
  const [hearts = [], changeHearts] = useStoredValue(seriesHearts(useUserId() ?? 0));
  const isLoved = hearts.includes(id);
  // Whether to add or remove is decided by what was last rendered, while the change itself applies
  // to the ids handed in.
  const toggle = () => changeHearts((ids) => (isLoved ? ids.filter((other) => other !== id) : [...ids, id]));
  const sharing = useAction(() =>
    share({ title, message: [title, description].filter(Boolean).join("\n\n") }),
  );
  return (
    <CoverBar
      title={title}
      isOverText={isOverText}
      onBack={goBack}
      actions={[
        { icon: Heart, label: t("multimedia.series.favorite"), selected: isLoved, onPress: toggle },
        { icon: Share2, label: t("multimedia.circle.share"), onPress: sharing.run },
      ]}
    />
  );
}
