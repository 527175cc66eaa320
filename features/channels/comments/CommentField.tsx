import lengths from "core/lengths.json";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { StyleSheet, View } from "react-native";
import type { PostWords } from "../posts/postWords";
import type { CommentWriting } from "./useCommentWriting";

interface Props {
  writing: CommentWriting;
  words: PostWords["comments"];
}

export function CommentField({ writing: { text, setText, send }, words }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <Field
          value={text}
          onChange={setText}
          placeholder={words.placeholder}
          maxLength={lengths.paragraph}
          returnKeyType="send"
          onSubmitEditing={() => void send.run()}
        />
      </View>
      <Button kind="role" title={words.send} onPress={send.run} busy={send.isRunning} style={styles.send} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  field: { flex: 1 },
  send: { minWidth: 88, paddingHorizontal: 12 },
});
