/*
 * Draws one of two answer buttons, approve or reject, with an icon and colours that follow from
 * the verdict. The parent supplies the press handler and the busy state, so the button itself
 * doesn't know what is being judged.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Check from "lucide-react-native/icons/check";
import X from "lucide-react-native/icons/x";
import { StyleSheet } from "react-native";

export type Verdict = "approve" | "reject";

interface Props {
  verdict: Verdict;
  onPress: () => void;
  busy?: boolean;
  testID?: string;
}

/**
 * Keyed by Verdict: a new verdict needs an entry here and a translation of the same name.
 */
const looks = {
  approve: { icon: Check, ink: "#166534", ground: "#F0FDF4" },
  reject: { icon: X, ink: "#9F1239", ground: "#FFF1F2" },
};

export function VerdictButton({ verdict, onPress, busy, testID }: Props) {
  const { t } = useTranslation();
  const { icon: Icon, ink, ground } = looks[verdict];
  // The verdict doubles as translation key: "reject" reads moderation.reject, or
  // moderation.working while busy.
  const title = t(`portal.connect.moderation.${busy ? "working" : verdict}`);
  return (
    <Touchable
      testID={testID}
      label={title}
      onPress={onPress}
      busy={busy}
      style={[styles.button, { backgroundColor: ground, borderColor: ink }]}
    >
      <Icon size={18} color={ink} />
      <Text kind="strong" lines={2} style={[styles.title, { color: ink }]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 52,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
  title: { flexShrink: 1 },
});
