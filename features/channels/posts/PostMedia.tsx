/*
 * Shows a post's photos in one SideBySide and its video circles in another, and leaves out
 * whichever is empty. Photos don't react to presses, while a circle opens the video player through
 * watch. Pictures and the video get their addresses from getMediaUrl, because the post holds them
 * in stored form.
 */
import { getMediaUrl } from "core/api/media";
import { open } from "core/navigation/open";
import { FillingPicture } from "core/ui/FillingPicture";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import type { PostCircle } from "../postMedia";
import type { PostWords } from "./postWords";

interface Props {
  post: ChannelPost;
  words: PostWords;
}

/** A post's photos, then its video circles. */
export function PostMedia({ post, words }: Props) {
  const { colors } = useTheme();
  // The player needs authorId, which a circle's own record doesn't hold, so it is taken from the
  // post.
  const { images, circles, authorId } = post;
  return (
    <>
      {images.length > 0 ? (
        <SideBySide gap={8}>
          {images.map(({ url }, place) => (
            <Image
              // biome-ignore lint/suspicious/noArrayIndexKey: a post can show one photo twice
              key={`${url} ${place}`}
              source={getMediaUrl(url)}
              style={[styles.photo, { backgroundColor: colors.surface }]}
              alt=""
            />
          ))}
        </SideBySide>
      ) : null}
      {circles.length > 0 ? (
        <SideBySide gap={8}>
          {circles.map((circle) => (
            <Circle
              key={circle.id}
              circle={circle}
              title={words.circle(circle.id)}
              onPress={(title) => watch(circle, authorId, title)}
            />
          ))}
        </SideBySide>
      ) : null}
    </>
  );
}

interface CircleProps {
  circle: PostCircle;
  title: string;
  /**
   * Receives the title shown below the disc, so that the player gets the same one.
   */
  onPress: (title: string) => void;
}

function Circle({ circle, title, onPress }: CircleProps) {
  const { colors } = useTheme();
  // If there is no address for the thumbnail, the video icon fills the disc instead.
  const picture = getMediaUrl(circle.thumbnailUrl);
  return (
    <Touchable onPress={() => onPress(title)} style={styles.circle}>
      <View style={[styles.disc, { backgroundColor: colors.accentSoft, borderColor: colors.accent }]}>
        {picture ? <FillingPicture address={picture} /> : <Video size={20} color={colors.accent} />}
      </View>
      <Text kind="caption" tone="secondary" lines={1}>
        {title}
      </Text>
    </Touchable>
  );
}

function watch({ id, mediaUrl, thumbnailUrl }: PostCircle, authorId: number, title: string) {
  // A circle in a post carries no place and no counts, so empty texts and zeros fill these fields
  // for the player.
  const place = { city: "", matha: "", category: "" };
  const counts = { likeCount: 0, commentCount: 0, chatCount: 0 };
  // The video's address is passed twice: resolved in video.url and as stored in circle.mediaUrl.
  // The thumbnail is passed only in resolved form. Where getMediaUrl gives null or undefined, an
  // empty text takes its place.
  open("VideoPlayer", {
    video: { url: getMediaUrl(mediaUrl) ?? "", title },
    source: "video_circles",
    circle: { id, authorId, mediaUrl, thumbnailUrl: getMediaUrl(thumbnailUrl) ?? "", ...place, ...counts },
  });
}

/**
 * The disc's radius of 26 is half its side of 52, which makes it round, and hiding the overflow
 * cuts the square thumbnail to that shape.
 */
const styles = StyleSheet.create({
  photo: { width: 126, height: 158, borderRadius: 10 },
  circle: { width: 92, alignItems: "center", gap: 4 },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    borderWidth: 2,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
});
