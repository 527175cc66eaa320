/*
 * Shows the input for a comment with its send button. Text and sending belong to the `writing`
 * object that the caller passes in, so the keyboard's send key and the button run the same action.
 */
import lengths from "core/lengths.json";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { useLargeFont } from "core/ui/useLargeFont";
import { StyleSheet, View } from "react-native";
import type { PostWords } from "../posts/postWords";
import type { CommentWriting } from "./useCommentWriting";

interface Props {
  writing: CommentWriting;
  words: PostWords["comments"];
}

export function CommentField({ writing: { text, setText, send }, words }: Props) {
  // With a large font, field and button are stacked, because side by side the button would leave
  // the text too little width.
  const isRow = !useLargeFont();
  return (
    <View style={[styles.line, isRow && styles.row]}>
      <View style={isRow && styles.field}>
        <Field
          value={text}
          onChange={setText}
          placeholder={words.placeholder}
          maxLength={lengths.paragraph}
          returnKeyType="send"
          onSubmitEditing={() => void send.run()}
        />
      </View>
      <Button title={words.send} onPress={send.run} busy={send.isRunning} style={styles.send} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { gap: 10 },
  row: { flexDirection: "row", alignItems: "center" },
  field: { flex: 1 },
  send: { minWidth: 88, paddingHorizontal: 12 },
});
