import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Channel } from "../channelRecords";

/** Longer descriptions are cut off until tapped, so that the posts stay within reach. */
const firstLines = 6;

/** The channel's description, with the most needed actions below it. */
export function IntroCard({ channel, children }: { channel: Channel; children?: ReactNode }) {
  const { t } = useTranslation();
  const { description, slug, coverUrl, followersCount } = channel;
  const [isWhole, setWhole] = useState(false);
  const cover = getMediaUrl(coverUrl);
  return (
    <Card style={styles.card}>
      {cover ? <Image source={cover} style={styles.cover} transition={120} alt="" /> : null}
      <View style={styles.texts}>
        <Text
          tone={description ? "primary" : "secondary"}
          lines={isWhole ? undefined : firstLines}
          onPress={() => setWhole(true)}
          selectable
        >
          {description || t("portal.channelDetailsSadhu.channelDescriptionEmpty")}
        </Text>
        <View style={styles.line}>
          <Text kind="label" tone="accent" lines={2} style={styles.fill}>
            {`@${slug || "channel"}`}
          </Text>
          <Text kind="label" tone="secondary">
            {t("portal.channelDetailsSadhu.followers", { count: followersCount })}
          </Text>
        </View>
        {children}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  cover: { width: "100%", aspectRatio: 16 / 7 },
  texts: { padding: 16, gap: 10 },
  // A long link wraps to a line of its own.
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 10 },
  fill: { flexGrow: 1, flexShrink: 1 },
});
