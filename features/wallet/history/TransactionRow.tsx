/*
 * Draws one tappable line of the history: icon, name, date, amount and, where a bonus is involved,
 * its split. The type decides nearly everything: its sign picks the icon, and separate lookups
 * give colour and name, either of which may be missing. The row keeps no state and leaves the
 * reaction to a tap to its parent.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import ArrowUp from "lucide-react-native/icons/arrow-up";
import Ellipsis from "lucide-react-native/icons/ellipsis";
import { StyleSheet, View } from "react-native";
import {
  formatTransactionAmount,
  formatTransactionDate,
  getTransactionAmountParts,
  getTransactionSign,
  getTransactionTypeLabel,
  TRANSACTION_TYPE_COLORS,
} from "../transactions";
import type { WalletTransaction } from "../walletService";

/**
 * The arrows show the direction as seen from the wallet: down for money coming in, up for money
 * going out. The keys must match the signs that getTransactionSign returns.
 */
const icons = { "+": ArrowDown, "-": ArrowUp, "⎔": Ellipsis };

interface Props {
  transaction: WalletTransaction;
  onPress: () => void;
}

export function TransactionRow({ transaction, onPress }: Props) {
  const { language } = useTranslation();
  const { colors } = useTheme();
  const { type, amount, bonusAmount, createdAt } = transaction;
  const Icon = icons[getTransactionSign(type)];
  // Undefined for a type without a colour: the icon then uses the normal text colour, and tile and
  // amount stay unstyled. The tile appends "14" to it as the alpha digits, about 8% opacity, so
  // the table must hold colours in the six-digit "#RRGGBB" form.
  const color = TRANSACTION_TYPE_COLORS[type];
  // May be missing, in which case the line is left out and the date moves up; ReceiptModal shows a
  // general title instead.
  const label = getTransactionTypeLabel(type, language);
  const date = formatTransactionDate(createdAt, language);
  const sum = formatTransactionAmount(type, amount, language);
  return (
    <Touchable
      onPress={onPress}
      style={[styles.row, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <View style={[styles.tile, color !== undefined && { backgroundColor: `${color}14` }]}>
        <Icon size={20} color={color ?? colors.textPrimary} />
      </View>
      <View style={styles.words}>
        <View style={styles.texts}>
          {label ? (
            <Text kind="strong" lines={2}>
              {label}
            </Text>
          ) : null}
          <Text kind="caption" tone="secondary" lines={1}>
            {date}
          </Text>
          <Parts amount={amount} bonusAmount={bonusAmount} />
        </View>
        <Text kind="strong" style={[styles.sum, color !== undefined && { color }]}>
          {sum}
        </Text>
      </View>
    </Touchable>
  );
}

/** Regular and bonus part of an amount. */
function Parts({ amount, bonusAmount }: { amount: number; bonusAmount: number }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { regularPart, bonusPart } = getTransactionAmountParts(amount, bonusAmount);
  // Without a bonus part the split would only repeat the amount, so nothing is drawn.
  if (bonusPart <= 0) return null;
  return (
    <Text kind="caption" tone="secondary">
      {t("wallet.parts", { regular: number(regularPart), bonus: number(bonusPart) })}
    </Text>
  );
}

/**
 * texts starts from a width of 110 and grows from there; once the amount no longer fits beside it,
 * it wraps. The automatic left margin keeps the amount at the right edge in both cases.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 18,
  },
  tile: { width: 42, height: 42, borderRadius: 13, alignItems: "center", justifyContent: "center" },
  // With a large font size the amount wraps to its own line.
  words: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 110, gap: 1 },
  sum: { marginLeft: "auto" },
});
