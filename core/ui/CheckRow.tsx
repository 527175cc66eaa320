import { StyleSheet } from "react-native";
import { CheckMark } from "./CheckMark";
import { Text } from "./Text";
import { Touchable } from "./Touchable";

interface Props {
  title: string;
  value: boolean;
  onChange: (value: boolean) => void;
}

/** Checkbox with a text, e.g. for consent or an option. The whole row can be pressed. */
export function CheckRow({ title, value, onChange }: Props) {
  return (
    <Touchable role="checkbox" selected={value} onPress={() => onChange(!value)} style={styles.row}>
      <CheckMark value={value} />
      <Text kind="label" style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 6 },
  title: { flex: 1 },
});
