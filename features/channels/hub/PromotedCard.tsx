import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { PromotedAd } from "../channelRecords";
import { channelService } from "../channelService";

/** An ad in the feed. */
export function PromotedCard({ ad }: { ad: PromotedAd }) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const names = usePlaceNames();
  const price = ad.isFree ? t("portal.channelsHub.free") : formatAdPrice(ad);
  const openAd = () => {
    channelService.trackPromotedAdClick(ad.id).catch(() => {}); // only statistics
    open("AdDetail", { adId: ad.id });
  };
  return (
    <Card
      onPress={openAd}
      style={[styles.card, { borderColor: colors.accent, backgroundColor: colors.accentSoft }]}
    >
      <View style={styles.top}>
        <View style={[styles.badge, { backgroundColor: colors.accent }]}>
          <Text kind="caption" style={[styles.promoted, { color: onAccent }]}>
            {t("portal.channelsHub.promoted")}
          </Text>
        </View>
        <View style={styles.fill} />
        {ad.city ? <MapPin size={13} color={colors.textSecondary} /> : null}
        <Text kind="caption" tone="secondary" lines={1} style={styles.city}>
          {names.city(ad.city)}
        </Text>
      </View>
      <Text kind="heading" isHeading={false} lines={2}>
        {ad.title}
      </Text>
      <Text kind="label" tone="secondary" lines={2}>
        {ad.description}
      </Text>
      <Text kind="strong" tone="accent">
        {price}
      </Text>
    </Card>
  );
}

/** "1500 RUB", or the currency alone if there is no price. */
const formatAdPrice = ({ price, currency }: PromotedAd): string =>
  price === undefined ? currency : `${price} ${currency}`;

const styles = StyleSheet.create({
  card: { borderWidth: 1, gap: 6 },
  top: { flexDirection: "row", alignItems: "center", gap: 5 },
  fill: { flex: 1 },
  city: { flexShrink: 1 },
  badge: { height: 22, borderRadius: 11, paddingHorizontal: 9, justifyContent: "center" },
  promoted: {
    fontSize: 11,
    lineHeight: 15,
    fontWeight: "700",
    letterSpacing: 0.6,
    textTransform: "uppercase",
  },
});
