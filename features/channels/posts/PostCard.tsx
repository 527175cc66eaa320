import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useLargeFont } from "core/ui/useLargeFont";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { PostActions } from "./PostActions";
import { PostMedia } from "./PostMedia";
import type { PostWords } from "./postWords";

interface Props {
  post: ChannelPost;
  words: PostWords;
  /** Above the text: the channel, or the post's status. */
  head: ReactNode;
  /** Below the text. */
  detail?: ReactNode;
  /** Below the media, such as dates and buttons. */
  foot: ReactNode;
  /** Longest text, in lines. */
  lines?: number;
  onComments: (post: ChannelPost) => void;
}

/** Shared layout of a post in the feed and on the channel's page. */
export function PostCard({ post, words, head, detail, foot, lines, onComments }: Props) {
  return (
    <Card style={styles.card}>
      <View style={[styles.line, useLargeFont() && styles.wrapping]}>{head}</View>
      <Text lines={lines} tone={post.content ? "primary" : "secondary"}>
        {post.content || words.noText}
      </Text>
      {detail}
      <PostMedia post={post} words={words} />
      {foot ? <View style={[styles.line, styles.foot]}>{foot}</View> : null}
      <PostActions post={post} words={words} onComments={onComments} />
    </Card>
  );
}

const styles = StyleSheet.create({
  // Clips the photos, which reach the card's edges.
  card: { overflow: "hidden", gap: 10 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  foot: { minHeight: 24 },
});
