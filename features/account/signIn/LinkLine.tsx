/*
 * Renders a question and its answer as a single link, so that the whole line reacts to a tap and
 * not just the bold answer.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet } from "react-native";

interface Props {
  question: string;
  answer: string;
  onPress: () => void;
}

/** Question with a link, such as "New to Selvara? Create Account". */
export function LinkLine({ question, answer, onPress }: Props) {
  return (
    <Touchable role="link" onPress={onPress} style={styles.line}>
      <Text kind="body" tone="secondary" align="center" style={styles.text}>
        {question}{" "}
        <Text isBold style={styles.text}>
          {answer}
        </Text>
      </Text>
    </Touchable>
  );
}

/**
 * `text` is set on the outer and the inner text, to give both the same size.
 */
const styles = StyleSheet.create({
  line: { alignItems: "center", justifyContent: "center" },
  text: { fontSize: 15, lineHeight: 21 },
});
