/*
 * Draws a transaction as a decorative receipt, meant to be captured as a picture by ReceiptModal.
 * The transaction's type picks the icon and badge from a table here, while the sign and the split
 * into regular and bonus come from the shared transaction helpers. The caller supplies the type's
 * name and the currency name, so the card makes no choice about either. It holds no state and
 * reacts to no touches. Most colours are fixed, which keeps the receipt alike whatever theme the
 * app uses.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import CircleArrowDown from "lucide-react-native/icons/circle-arrow-down";
import CircleArrowUp from "lucide-react-native/icons/circle-arrow-up";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Gift from "lucide-react-native/icons/gift";
import Lock from "lucide-react-native/icons/lock";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { getTransactionAmountParts, getTransactionSign } from "../transactions";
import type { WalletTransaction } from "../walletService";

/**
 * badge holds the two ends of a gradient that runs from left to right. The icon appears twice, in
 * the disc and in the badge.
 */
interface KindLook {
  icon: LucideIcon;
  badge: readonly [string, string];
}

/**
 * Shared by several types, and also the fallback for types that the table does not list.
 */
const came: KindLook = { icon: CircleArrowDown, badge: ["#10B981", "#059669"] };
const went: KindLook = { icon: CircleArrowUp, badge: ["#EF4444", "#DC2626"] };
/**
 * Partial makes a lookup possibly undefined for the type checker, so the fallback at the point of
 * use cannot be forgotten. A new type works without an entry here, but then looks like a credit.
 */
const looks: Partial<Record<string, KindLook>> = {
  credit: came,
  debit: went,
  bonus: { icon: Gift, badge: ["#F59E0B", "#D97706"] },
  refund: { icon: RefreshCw, badge: ["#3B82F6", "#2563EB"] },
  hold: { icon: Lock, badge: ["#6B7280", "#4B5563"] },
  release: went,
  admin_charge: { icon: Sparkles, badge: ["#F59E0B", "#D97706"] },
  admin_seize: went,
};
/**
 * Has to stand above the style sheet, which reads it as soon as the module loads.
 */
const gold = "#F59E0B";
const green = "#10B981";
/**
 * Needs one entry for each sign that getTransactionSign can return, as the sign is used directly
 * as the key. The colour follows the sign and not the badge, so the two may differ for one type.
 */
const signColors = { "+": green, "⎔": "#9CA3AF", "-": "#EF4444" };

interface Props {
  transaction: WalletTransaction;
  /** Name of the transaction's type. */
  label: string;
  /**
   * Written after the headline amount and, through write, after the regular part, the bonus part
   * and the balance.
   */
  currencyName: string;
}

/**
 * The dark Look makes themed text, such as the secondary tone, readable on the fixed dark
 * gradient, even though ReceiptModal puts a light Look around the sheet. An empty or missing
 * description is shown as a dash, so its row never looks broken.
 */
export function ReceiptCard({ transaction, label, currencyName }: Props) {
  const { t } = useTranslation();
  const { number, fullDayAndTime } = useFormat();
  const { id, type, amount, bonusAmount, description, createdAt, balanceAfter } = transaction;
  // Only the look falls back here; the sign is worked out separately from the same type.
  const { icon: Icon, badge } = looks[type] ?? came;
  const sign = getTransactionSign(type);
  // Both parts are listed even when one is zero, unlike in TransactionRow, which leaves out the
  // split if there is no bonus part.
  const { regularPart, bonusPart } = getTransactionAmountParts(amount, bonusAmount);
  // Keeps number and currency in one string: 1500 with "QMX" becomes the formatted number, a space
  // and "QMX".
  const write = (value: number) => `${number(value)} ${currencyName}`;
  return (
    <Look value="dark">
      <LinearGradient colors={["#1F2937", "#111827"]} style={styles.card}>
        {corners.map((corner) => (
          <View key={JSON.stringify(corner)} style={[styles.corner, corner]} />
        ))}
        <View>
          <Text align="center" style={styles.product}>
            Selvara
          </Text>
          <Text kind="caption" tone="secondary" align="center">
            {t("wallet.receipt.wallet")}
          </Text>
        </View>
        <View style={styles.row}>
          <View style={styles.line} />
          <View style={styles.disc}>
            <Icon size={22} color={gold} />
          </View>
          <View style={styles.line} />
        </View>
        <LinearGradient colors={badge} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.badge}>
          <Icon size={15} color="#FFFFFF" />
          <Text kind="label" style={styles.white}>
            {label}
          </Text>
        </LinearGradient>
        <View style={styles.amount}>
          <Text kind="strong" style={[styles.sign, { color: signColors[sign] }]}>
            {sign}
          </Text>
          <Text kind="strong" style={[styles.figures, styles.white]}>
            {number(amount)}
          </Text>
          <Text kind="strong" tone="secondary">
            {currencyName}
          </Text>
        </View>
        <View style={styles.details}>
          <Detail title={t("wallet.receipt.description")} value={description || "—"} />
          <Detail title={t("wallet.receipt.date")} value={fullDayAndTime(createdAt)} />
          <Detail title={t("wallet.receipt.regular")} value={write(regularPart)} />
          <Detail title={t("wallet.receipt.bonus")} value={write(bonusPart)} />
          <Detail title={t("wallet.receipt.balanceAfter")} value={write(balanceAfter)} color={gold} />
          <Detail title={t("wallet.receipt.transactionId")} value={`#${id}`} isCode />
        </View>
        <View style={[styles.badge, styles.completed]}>
          <CircleCheck size={15} color={green} />
          <Text kind="label" style={{ color: green }}>
            {t("wallet.receipt.completed")}
          </Text>
        </View>
      </LinearGradient>
    </Look>
  );
}

/**
 * One title and value pair. The value is limited to two lines, so a long description is cut off
 * and cannot stretch the receipt without bound.
 */
function Detail({ title, value, color, isCode }: DetailProps) {
  return (
    <View style={styles.detail}>
      <Text kind="caption" tone="secondary">
        {title}
      </Text>
      <Text
        kind="label"
        align="right"
        lines={2}
        style={[styles.value, isCode && styles.code, color ? { color } : null]}
      >
        {value}
      </Text>
    </View>
  );
}

interface DetailProps {
  title: string;
  value: string;
  /**
   * Without it the text keeps its default colour.
   */
  color?: string;
  /**
   * Sets the value in a monospaced font, used for the transaction number.
   */
  isCode?: boolean;
}

/**
 * Each entry draws two borders of a small square, which makes an angle in one corner of the card.
 * The entry is also turned into JSON as its React key, so no two may be equal. The list stands
 * below the component but is read only while rendering, when the module has finished loading.
 */
const corners: ViewStyle[] = [
  { top: 10, left: 10, borderTopWidth: 2, borderLeftWidth: 2 },
  { top: 10, right: 10, borderTopWidth: 2, borderRightWidth: 2 },
  { bottom: 10, left: 10, borderBottomWidth: 2, borderLeftWidth: 2 },
  { bottom: 10, right: 10, borderBottomWidth: 2, borderRightWidth: 2 },
];

/**
 * badge is shared by the type badge and the completed mark, which adds its own background. value
 * may shrink, so long text wraps beside its title instead of pushing it away.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, padding: 24, gap: 14 },
  corner: { position: "absolute", width: 18, height: 18, borderColor: gold },
  product: { ...fontStyle("Nunito", 700), color: gold, fontSize: 22, lineHeight: 28, letterSpacing: 4 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: "rgba(255, 255, 255, 0.14)" },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(245, 158, 11, 0.14)",
  },
  badge: {
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 999,
  },
  completed: { backgroundColor: "rgba(16, 185, 129, 0.14)" },
  white: { color: "#FFFFFF" },
  amount: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    justifyContent: "center",
    gap: 6,
  },
  sign: { fontSize: 28, lineHeight: 36 },
  figures: { fontSize: 36, lineHeight: 44 },
  details: { gap: 10 },
  detail: { flexDirection: "row", justifyContent: "space-between", gap: 16 },
  value: { flexShrink: 1 },
  code: { fontFamily: "monospace" },
});
