/*
 * Shows the comments of one post in a tall sheet, with the writing field as its footer. The
 * writing hook holds the comments sent since the sheet opened, and the reading hook joins them
 * with the pages from the server into the one list shown here. Setting the post opens the sheet,
 * and taking it away unmounts everything, including the list of sent comments. The post's ID is
 * the key, so switching straight to another post also starts with fresh state.
 */
import { FlashList } from "core/frame/FlashList";
import { Button } from "core/ui/Button";
import { Sheet } from "core/ui/Sheet";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import type { PostWords } from "../posts/postWords";
import { CommentField } from "./CommentField";
import { CommentRow } from "./CommentRow";
import { useComments } from "./useComments";
import { useCommentWriting } from "./useCommentWriting";

interface Props {
  post: ChannelPost;
  words: PostWords;
  onClose: () => void;
}

/** Comments of a post, newest first. Closed while `post` is undefined. */
export const CommentsSheet = ({ post, ...props }: Omit<Props, "post"> & { post?: ChannelPost }) =>
  post ? <Comments key={post.ID} post={post} {...props} /> : null;

/**
 * Mounted for one post at a time, so the hooks below can treat the post's ID as fixed.
 */
function Comments({ post, words, onClose }: Props) {
  const writing = useCommentWriting(post, words.comments);
  // Needs the sent comments from the line above, so the writing hook has to run first.
  const { query, comments, loadMore } = useComments(post, writing.sent, words.comments);
  // The empty component appears when there are neither sent nor loaded comments. Loaded data then
  // means that the post has no comments; without data, the reading state or its failure is shown
  // instead.
  return (
    <Sheet
      tall
      height="80%"
      title={words.comments.title}
      onClose={onClose}
      footer={<CommentField writing={writing} words={words.comments} />}
    >
      <Text kind="label" tone="secondary" lines={1} style={styles.channel}>
        {words.channel(post)}
      </Text>
      <View style={styles.list}>
        <FlashList
          data={comments}
          keyExtractor={({ ID }) => String(ID)}
          renderItem={({ item }) => <CommentRow key={item.ID} comment={item} />}
          ListEmptyComponent={
            query.data ? (
              <Empty icon={MessageCircle} title={words.comments.empty} />
            ) : (
              <ReadState query={query} failedText={words.comments.loadFailed} />
            )
          }
          ListFooterComponent={
            query.hasNextPage ? (
              <Button
                kind="quiet"
                title={words.comments.loadMore}
                onPress={loadMore.run}
                busy={loadMore.isRunning}
              />
            ) : null
          }
          keyboardShouldPersistTaps="handled"
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  channel: { marginTop: -12 },
  // Stretches to the edges of the sheet, where the scroll bar belongs.
  list: { flex: 1, marginHorizontal: -20 },
});
