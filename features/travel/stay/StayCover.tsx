/*
 * Fills the shared `Cover` with a stay's picture, title, rating, type and place. The picture is
 * the first photo, or the host's avatar when there are no photos, and a badge marks stays that
 * accept help as payment. `place` comes from the caller, which uses the same text for sharing.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { PictureLabel } from "core/ui/PictureLabel";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import House from "lucide-react-native/icons/house";
import MapPin from "lucide-react-native/icons/map-pin";
import Star from "lucide-react-native/icons/star";
import { Cover, CoverLine } from "../page/Cover";
import type { Shelter } from "../shelterRecords";
import { getShelterTypeLabel } from "../vocabulary";

export function StayCover({ shelter, place }: { shelter: Shelter; place: string }) {
  const { t, language } = useTranslation();
  const { decimal } = useFormat();
  const { colors } = useTheme();
  const { title, type, photos, host, rating, reviewsCount, sevaExchange } = shelter;
  // With a rating of 4.5 and 12 reviews, this gives the formatted number followed by the
  // translated count in brackets. The type label is joined to it with a dot below; an empty label
  // is filtered out first, so no dot is left at the end.
  const reviews = `${decimal(rating)} (${t("travel.home.reviews", { count: reviewsCount })})`;
  return (
    <Cover
      picture={photos[0] ?? host.avatarUrl}
      icon={House}
      badge={
        sevaExchange ? (
          <PictureLabel
            text={t("travel.stay.sevaExchange")}
            icon={Heart}
            ground={colors.danger}
            ink={inkOnBright}
          />
        ) : null
      }
      title={title}
      isOverlapped
    >
      <CoverLine
        icon={Star}
        tint={colors.accent}
        text={[reviews, getShelterTypeLabel(type, language)].filter(Boolean).join(" • ")}
      />
      {place ? <CoverLine icon={MapPin} text={place} /> : null}
    </Cover>
  );
}
