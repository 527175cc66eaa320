import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useLargeLetters } from "core/ui/useLargeLetters";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { PostActions } from "./PostActions";
import { PostMedia } from "./PostMedia";
import type { PostWords } from "./postWords";

interface Props {
  post: ChannelPost;
  words: PostWords;
  /** Above the text: whose post it is, or what has become of it. */
  head: ReactNode;
  /** Below the text. */
  detail?: ReactNode;
  /** Below the pictures: dates and buttons, if there are any. */
  foot: ReactNode;
  /** Cuts the text after so many lines. */
  lines?: number;
  onComments: (post: ChannelPost) => void;
}

/** A channel's post, in the feed and on the channel's own page. */
export function PostCard({ post, words, head, detail, foot, lines, onComments }: Props) {
  return (
    <Card style={styles.card}>
      <View style={[styles.line, useLargeLetters() && styles.wrapping]}>{head}</View>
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
  // The photos reach to its edges, and end there.
  card: { overflow: "hidden", gap: 10 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  foot: { minHeight: 24 },
});
