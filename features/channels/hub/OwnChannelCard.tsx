import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { Channel } from "../channelRecords";

export function OwnChannelCard({ channel }: { channel: Channel }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { ID, title, description, slug, isPublic, followersCount, coverUrl } = channel;
  const cover = getMediaUrl(coverUrl);
  const badge = isPublic
    ? { backgroundColor: colors.accentSoft, borderColor: colors.accent }
    : { backgroundColor: colors.surface, borderColor: colors.border };
  return (
    <Card onPress={() => open("ChannelDetails", { channelId: ID })} style={styles.card}>
      {cover ? <Image source={cover} style={styles.cover} transition={120} alt="" /> : null}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text kind="heading" isHeading={false} lines={2} style={styles.fill}>
            {title}
          </Text>
          <View style={[styles.badge, badge]}>
            <Text kind="caption" tone={isPublic ? "primary" : "secondary"}>
              {t(`portal.channelsHub.visibility.${isPublic ? "public" : "private"}`)}
            </Text>
          </View>
        </View>
        <Text kind="label" tone="secondary" lines={2}>
          {description || t("portal.channelsHub.channelDescriptionEmpty")}
        </Text>
        <View style={styles.line}>
          <Text kind="caption" tone="accent" lines={1} style={styles.fill}>
            {`@${slug}`}
          </Text>
          <Text kind="caption" tone="secondary">
            {t("portal.channelsHub.followers", { count: followersCount })}
          </Text>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  cover: { height: 110 },
  texts: { padding: 14, gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  fill: { flex: 1 },
  badge: { height: 24, borderRadius: 12, borderWidth: 1, paddingHorizontal: 9, justifyContent: "center" },
});
