/*
 * Fills the shared cover with a trip's picture, title, theme badge and route. The badge and the
 * route line are optional, and each is left out when its text is empty.
 */
import { useTranslation } from "core/language/useTranslation";
import { PictureLabel } from "core/ui/PictureLabel";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import Mountain from "lucide-react-native/icons/mountain";
import { Cover, CoverLine } from "../page/Cover";
import { useRouteName } from "../useRouteName";
import { getYatraThemeLabel } from "../vocabulary";
import type { Yatra } from "../yatraRecords";

export function TripCover({ yatra }: { yatra: Yatra }) {
  const { language } = useTranslation();
  const { colors, onAccent } = useTheme();
  const route = useRouteName(yatra);
  // The label depends on the app's language, so it is looked up on render instead of being stored
  // with the trip.
  const theme = getYatraThemeLabel(yatra.theme, language);
  return (
    <Cover
      picture={yatra.coverImageUrl}
      icon={Mountain}
      badge={theme ? <PictureLabel text={theme} ground={colors.accent} ink={onAccent} /> : null}
      title={yatra.title}
    >
      {route ? <CoverLine icon={MapPin} text={route} /> : null}
    </Cover>
  );
}
