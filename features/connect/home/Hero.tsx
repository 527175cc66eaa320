/*
 * Draws the card at the top of the feed: a picture with a badge, the welcome texts, buttons to the
 * other pages and the current city. It loads no feed data itself; the home screen passes in the
 * filters and the city. The filters go on to the filter page, so it can start from the current
 * choice. The moderation button depends on the user's role.
 */
import kitchen from "assets/connect_kitchen.jpg";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import MapPin from "lucide-react-native/icons/map-pin";
import Plus from "lucide-react-native/icons/plus";
import Settings2 from "lucide-react-native/icons/settings-2";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import { StyleSheet, View } from "react-native";
import type { ConnectFeedFilters } from "../routes";

interface Props {
  filters: ConnectFeedFilters;
  /** City that the feed is filtered by. */
  city?: string;
}

export function Hero({ filters, city }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const names = usePlaceNames();
  const { user } = useUser();
  // Props shared by the buttons. "as const" keeps kind as the literal "secondary"; as a plain
  // string it could not be matched to a fixed set of kinds.
  const small = { kind: "secondary", style: styles.button } as const;
  // The picture is decoration, hence the empty alt text. The moderation button is shown to staff
  // only, and ConnectModerationScreen checks the role again when it opens. Without a city, or with
  // an empty one, the place line is left out.
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Image source={kitchen} style={styles.picture} contentPosition="center" alt="" />
        <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
          <HeartHandshake size={16} color={inks.accent} />
          <Text kind="label" tone="accent">
            {t("portal.connect.hero.badge")}
          </Text>
        </View>
      </View>
      <Text kind="title">{t("portal.connect.hero.title")}</Text>
      <Text kind="label" tone="secondary">
        {t("portal.connect.hero.subtitle")}
      </Text>
      <View style={styles.buttons}>
        <Button
          {...small}
          icon={SlidersHorizontal}
          title={t("portal.connect.actions.filters")}
          onPress={() => open("ConnectFilters", { filters })}
        />
        <Button
          {...small}
          icon={Settings2}
          title={t("portal.connect.actions.profile")}
          onPress={() => open("ConnectProfileSetup")}
        />
        <Button
          {...small}
          icon={Plus}
          title={t("portal.connect.actions.create")}
          onPress={() => open("ConnectCreateOpportunity")}
        />
        {isStaff(user) ? (
          <Button
            {...small}
            icon={ShieldCheck}
            title={t("portal.connect.actions.moderation")}
            onPress={() => open("ConnectModeration")}
          />
        ) : null}
      </View>
      {city ? (
        <View style={styles.place}>
          <MapPin size={16} color={inks.accent} />
          <Text kind="label" style={styles.city}>
            {names.city(city)}
          </Text>
        </View>
      ) : null}
    </Card>
  );
}

/**
 * The negative margins of top and the left margin of badge belong together: top moves 16 outwards
 * to reach the card's edges, and badge moves 16 back to line up with the texts. The badge is at
 * least 26 high (icon 16 plus padding 5 twice), so its margin of -15 lays more than half of it
 * over the picture. At a width of 364 the picture is 140 high.
 */
const styles = StyleSheet.create({
  card: { gap: 10, overflow: "hidden" },
  // Cancels the card's padding. The card clips the corners.
  top: { marginTop: -16, marginHorizontal: -16 },
  picture: { width: "100%", aspectRatio: 2.6 },
  badge: {
    alignSelf: "flex-start",
    marginTop: -15,
    marginLeft: 16,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 16,
  },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 2 },
  button: {
    flexGrow: 1,
    maxWidth: "100%",
    minHeight: 44,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    gap: 7,
  },
  place: { flexDirection: "row", alignItems: "center", gap: 6 },
  city: { flex: 1 },
});
