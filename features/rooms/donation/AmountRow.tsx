/*
 * Lets the user type an amount or change it in steps of five. The parent holds the amount as text,
 * so the field can be empty or unfinished while typing. It is brought into a valid form only by a
 * step or on leaving the field, both through writeAmount.
 */
import { readWholeNumber } from "core/language/readWholeNumber";
import { toLatinDigits } from "core/language/toLatinDigits";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { CURRENCY_CODE } from "features/wallet";
// biome-ignore lint/style/noRestrictedImports: the field shares its frame with the currency.
import { StyleSheet, TextInput, View } from "react-native";
import { useRoomLook } from "../look/useRoomLook";

interface Props {
  /** As typed. */
  amount: string;
  /** Replaces an empty amount, or 0. */
  fallback: number;
  /**
   * Gets the raw text, in Latin digits, while typing, and a whole number of at least 1 after a
   * step or on blur.
   */
  onChange: (amount: string) => void;
}

/** Formats an amount as whole QMX, at least one. */
export const writeAmount = (amount: number): string => String(Math.max(1, Math.floor(amount)));

export function AmountRow({ amount, fallback, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, styles: look, isDark } = useRoomLook();
  const ground = { backgroundColor: colors.inputField, borderColor: colors.inputFieldBorder };
  // An empty field counts as 0, while text that isn't a whole number gives undefined.
  const typed = readWholeNumber(amount.trim() || "0");
  // From "100", +5 gives "105". From "3", -5 would give -2, which is raised to "1". An empty or
  // unreadable amount starts at 0, not at the fallback, so +5 gives "5".
  const step = (change: number) => onChange(writeAmount((typed ?? 0) + change));
  // With a fallback of 50, an empty field or "0" becomes "50". Unreadable text is left as typed.
  const finish = () => typed !== undefined && onChange(writeAmount(typed || fallback));
  return (
    <View style={styles.row}>
      <Step title="-5" onPress={() => step(-5)} />
      <View style={[styles.box, styles.field, ground]}>
        <TextInput
          value={amount}
          onChangeText={(text) => onChange(toLatinDigits(text))}
          onBlur={finish}
          accessibilityLabel={t("chat.roomsSupportAmount")}
          placeholder={String(fallback)}
          placeholderTextColor={colors.inputPlaceholder}
          keyboardType="number-pad"
          keyboardAppearance={isDark ? "dark" : "light"}
          maxLength={5}
          style={[look.bold(16, 20), styles.input, { color: colors.inputText }]}
        />
        <Text style={[look.text(13, 18), { color: colors.readerSecondaryText }]}>{CURRENCY_CODE}</Text>
      </View>
      <Step title="+5" onPress={() => step(5)} />
    </View>
  );
}

/**
 * Button beside the field. Its label puts the name of the amount before the title, as "+5" alone
 * wouldn't tell a screen reader's user what changes.
 */
function Step({ title, onPress }: { title: string; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  const ground = { backgroundColor: colors.inputField, borderColor: colors.inputFieldBorder };
  return (
    <Touchable
      label={`${t("chat.roomsSupportAmount")}: ${title}`}
      onPress={onPress}
      style={[styles.box, styles.step, ground]}
    >
      <Text style={[look.bold(16, 20), { color: colors.readerPrimaryText }]}>{title}</Text>
    </Touchable>
  );
}

/**
 * The frame is 46 high with a border of 1 on each side, which leaves exactly the 44 of the input.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  box: { height: 46, borderRadius: 10, borderWidth: 1, flexDirection: "row", alignItems: "center" },
  step: { width: 56, justifyContent: "center" },
  field: { flex: 1, paddingHorizontal: 12, gap: 6 },
  // The browser's focus ring would cut through the frame.
  input: { flex: 1, minWidth: 0, height: 44, textAlign: "right", outlineWidth: 0, outlineStyle: "solid" },
});
