/*
 * Shows a video as a card with picture, title, artist and views, and a playlist button at its
 * foot. The upper part is one touchable area that calls onPress. The button stands outside that
 * area, so adding the video to a playlist doesn't also open it.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Film from "lucide-react-native/icons/film";
import { StyleSheet, View } from "react-native";
import { formatDuration } from "../catalogue/formatDuration";
import { MediaPicture } from "../catalogue/MediaPicture";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { WideAddToPlaylistButton } from "./AddToPlaylist";

export function VideoCard({ track, onPress }: { track: MediaTrack; onPress: () => void }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { ID, title, thumbnailUrl, duration, viewCount } = track;
  // An empty artist is replaced as well as a missing one, since || also skips "".
  const artist = track.artist || t("multimedia.tracks.unknownAuthor");
  // The count is passed twice: as a plain number for choosing the plural form, and as formatted
  // text for display.
  const views = t("multimedia.tracks.views", { count: viewCount, shown: format.number(viewCount) });
  return (
    <Card name={title} style={styles.card}>
      <Touchable onPress={onPress}>
        <MediaPicture picture={thumbnailUrl} icon={Film} playSize={56} style={styles.picture}>
          <PictureLabel text={formatDuration(duration)} style={styles.duration} />
        </MediaPicture>
        <View style={styles.texts}>
          <Text kind="strong" lines={2}>
            {title}
          </Text>
          <Text kind="label" tone="secondary" lines={1}>
            {artist}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>{`👁️ ${views}`}</Text>
        </View>
      </Touchable>
      <View style={styles.foot}>
        <WideAddToPlaylistButton trackId={ID} />
      </View>
    </Card>
  );
}

/**
 * The picture keeps 16:9, so a card 320 wide gets one 180 high. The duration lies over its lower
 * right corner.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  picture: { aspectRatio: 16 / 9 },
  duration: { position: "absolute", right: 8, bottom: 8 },
  texts: { padding: 14, paddingBottom: 10, gap: 1 },
  foot: { paddingHorizontal: 14, paddingBottom: 14 },
});
