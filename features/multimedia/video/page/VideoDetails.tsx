/*
 * Shows what is known about a video below its player: the description, the tools for download and
 * speed, and the counts. It keeps no state; the speed comes from the caller and a change goes back
 * through onRate, so the player above gets the same value.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import Eye from "lucide-react-native/icons/eye";
import Heart from "lucide-react-native/icons/heart";
import { StyleSheet, View } from "react-native";
import { Fact } from "../../catalogue/Fact";
import { DownloadButton } from "../../offline/DownloadButton";
import { SpeedButton } from "../../playback/SpeedButton";
import type { VideoPlayerParams } from "../../routes";

interface Props extends Pick<VideoPlayerParams, "video"> {
  rate: number;
  /** Undefined if the video supports neither speed nor download. */
  onRate?: (rate: number) => void;
}

/**
 * Whether onRate is given decides about both tools, not just the speed: without it the download
 * button disappears as well. The download gets a copy of the video with mediaType set last, so
 * "video" wins over a value the object may already have.
 */
export function VideoDetails({ video, rate, onRate }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  // Missing counts become 0, and a count of 0 is not shown. With 1200 views and no likes there is
  // one fact, the views. An empty description falls back to the placeholder in a secondary tone,
  // just like a missing one.
  const { description, viewCount = 0, likeCount = 0 } = video;
  return (
    <View style={styles.details}>
      <Text tone={description ? "primary" : "secondary"} selectable>
        {description || t("multimedia.video.noDescription")}
      </Text>
      {onRate ? (
        <View style={styles.tools}>
          <DownloadButton track={{ ...video, mediaType: "video" }} />
          <SpeedButton rate={rate} onChange={onRate} />
        </View>
      ) : null}
      <View style={styles.counts}>
        {viewCount > 0 ? (
          <Fact
            icon={Eye}
            title={t("multimedia.tracks.views", { count: viewCount, shown: format.number(viewCount) })}
          />
        ) : null}
        {likeCount > 0 ? (
          <Fact
            icon={Heart}
            title={t("multimedia.video.likes", { count: likeCount, shown: format.number(likeCount) })}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * Both rows wrap, so long translations or large numbers move to a new line instead of being
 * squeezed.
 */
const styles = StyleSheet.create({
  details: { padding: 16, gap: 16, ...column },
  tools: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  counts: { flexDirection: "row", flexWrap: "wrap", columnGap: 20, rowGap: 6 },
});
