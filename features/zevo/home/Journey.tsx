/*
 * Lays out the locations from the bootstrap data as tiles in a wrapping card and highlights the
 * one that matches the player's profile. The tiles only inform: they can't be pressed.
 */
import { useTranslation } from "core/language/useTranslation";
import { useLargeFont } from "core/ui/useLargeFont";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";

/** The game's locations, with the player's current one highlighted. */
export function Journey({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const isLarge = useLargeFont();
  const { locations, profile } = bootstrap;
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.home.journeyTitle")}
        subtitle={t("portal.zevo.home.journeySubtitle")}
      />
      <ZevoCard style={styles.places}>
        {locations.map((location) => {
          // Without a profile this compares with undefined, so no tile is highlighted.
          const isHere = location === profile?.locationSlug;
          // Later styles win, so `wide` and `here` must follow `place`, whose width and colors
          // they replace. `aria-current` states the current place independently of the colors.
          return (
            <View
              key={location}
              aria-current={isHere && "location"}
              style={[styles.place, isLarge && styles.wide, isHere && styles.here]}
            >
              <MapPin size={18} color={isHere ? ZEVO_COLORS.crimson : ZEVO_COLORS.saffron} />
              <ZevoText kind="label" style={[styles.name, isHere && styles.nameHere]}>
                {t(`portal.zevo.locations.${location}`)}
              </ZevoText>
            </View>
          );
        })}
      </ZevoCard>
    </>
  );
}

/**
 * Two tiles of 45% fit in a row and a third wraps, while `flexGrow` fills the rest of the row, so
 * a single last tile takes the full width. `wide` gives each tile its own row when the font is
 * large.
 */
const styles = StyleSheet.create({
  places: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  place: {
    flexGrow: 1,
    flexBasis: "45%",
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 48,
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 12,
    backgroundColor: ZEVO_COLORS.surfaceStrong,
    borderColor: "rgba(199,148,47,0.2)",
  },
  wide: { flexBasis: "100%" },
  here: { backgroundColor: "rgba(242,183,166,0.22)", borderColor: "rgba(142,47,30,0.32)" },
  name: { flexShrink: 1 },
  nameHere: { color: ZEVO_COLORS.crimson },
});
