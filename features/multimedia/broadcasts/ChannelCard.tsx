/*
 * Shows a TV channel as a pressable card with its logo, kind of stream and availability. What a
 * press does is up to the caller. The live mark follows `isLive`, while the last line follows
 * `status` through `describe`, so the two are independent of each other.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import Tv from "lucide-react-native/icons/tv";
import { StyleSheet, View } from "react-native";
import { MediaPicture } from "../catalogue/MediaPicture";
import { LiveMark, PlayMark } from "../catalogue/marks";
import type { TVChannel } from "../catalogue/mediaRecords";

export function ChannelCard({ channel, onPress }: { channel: TVChannel; onPress: () => void }) {
  const { t } = useTranslation();
  const { name, logoUrl, isLive, streamType, status } = channel;
  // `text` is a translation key, not finished text; it goes through `t` when rendered.
  const { tone, text } = describe(status);
  return (
    <Card onPress={onPress} style={styles.card}>
      <MediaPicture picture={logoUrl} icon={Tv} style={styles.frame}>
        {isLive ? <LiveMark /> : null}
      </MediaPicture>
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={2}>
          {t(
            streamType === "youtube"
              ? "multimedia.broadcasts.hostedStream"
              : "multimedia.broadcasts.liveStream",
          )}
        </Text>
        <Text kind="caption" tone={tone} lines={1} style={styles.status}>
          {t(text)}
        </Text>
      </View>
      <PlayMark />
    </Card>
  );
}

/**
 * Maps a status to a colour tone and translation key. The comparison is exact, so "online" gives
 * the success tone, but "Online" or an empty status ends up as unknown. `as const` keeps the
 * literal types, without which both values would widen to plain strings.
 */
function describe(status: string) {
  if (status === "online") return { tone: "success", text: "multimedia.broadcasts.online" } as const;
  if (status === "offline") return { tone: "danger", text: "multimedia.broadcasts.offline" } as const;
  return { tone: "secondary", text: "multimedia.broadcasts.unknown" } as const;
}

/**
 * `texts` takes the width left between the fixed picture and the play mark, so long names wrap or
 * are cut instead of pushing the mark out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 10 },
  frame: { width: 118, height: 84, borderRadius: 14 },
  texts: { flex: 1, gap: 1 },
  status: { fontWeight: "700" },
});
