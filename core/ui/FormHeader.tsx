import { goBack } from "core/navigation/open";
import { StyleSheet, View } from "react-native";
import { Button } from "./Button";
import { MaxFontScale, Text } from "./Text";

interface Props {
  title: string;
  /** Label of the button that closes the screen: "Cancel" or "Close". */
  leave: string;
  /** The button that finishes the form. */
  action?: { title: string; onPress: () => void; busy?: boolean; disabled?: boolean };
}

/** Header of a form with text buttons instead of a back arrow. */
export function FormHeader({ title, leave, action }: Props) {
  return (
    <MaxFontScale value={1.2}>
      <View style={styles.header}>
        <Button kind="quiet" title={leave} onPress={goBack} style={styles.edge} />
        <Text kind="title" isTitle lines={2} align="center" style={styles.title}>
          {title}
        </Text>
        {action ? <Button kind="quiet" {...action} style={styles.edge} /> : <View style={styles.balance} />}
      </View>
    </MaxFontScale>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 4 },
  title: { flex: 1, fontSize: 17, lineHeight: 22 },
  edge: { minHeight: 44, paddingHorizontal: 10, gap: 4 },
  balance: { width: 48 },
});
