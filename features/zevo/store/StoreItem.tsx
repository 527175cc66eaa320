/*
 * Shows one store item with its name, price and hints, and starts the purchase when touched. The
 * confirmation, the payment and the choice of currency are left to `useSpending`, which reports
 * back whether a purchase is running. The row is disabled if the item has no currency to pay with,
 * or if it can be bought just once and the player already has it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Sparkles from "lucide-react-native/icons/sparkles";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoText } from "../kit/ZevoText";
import {
  getZevoPreferredStoreCurrency,
  type ZevoCurrency,
  type ZevoStoreItem,
} from "../records/storeRecords";
import { usePrice } from "./usePrice";
import { useSpending } from "./useSpending";

interface Props {
  item: ZevoStoreItem;
  /**
   * Passed on to `useSpending`, which uses them to tell which prices the player can afford.
   */
  balances: Record<ZevoCurrency, number>;
  /** State of the player's own copy, if there is one. */
  ownedState: string | undefined;
  /**
   * Affects only the icon. Whether an item is bought as a gift depends on its type.
   */
  isForOthers: boolean;
}

export function StoreItem({ item, balances, ownedState, isForOthers }: Props) {
  // `find` is used for the badge because the owned state comes from the data and may have no
  // translation. Such a state falls back to the general "owned" badge.
  const { t, find } = useTranslation();
  const price = usePrice();
  const { buy, isRunning } = useSpending(item, balances);
  const Mark = isForOthers ? HeartHandshake : Sparkles;
  // An item that is neither a gift nor a siddhi is blocked by an owned state such as "active", but
  // not by "expired", so it can be bought again after it has run out. While a purchase is running,
  // the spinner takes the place of the icon in a frame of fixed size, so the row doesn't move.
  return (
    <Touchable
      onPress={buy}
      disabled={!getZevoPreferredStoreCurrency(item) || isOneOff(item, ownedState)}
      style={styles.item}
    >
      <View style={styles.texts}>
        <View style={styles.head}>
          <ZevoText kind="strong" style={styles.name}>
            {item.name}
          </ZevoText>
          {ownedState ? (
            <ZevoPill
              label={find(`portal.zevo.store.badges.${ownedState}`) ?? t("portal.zevo.store.badges.owned")}
            />
          ) : null}
        </View>
        <ZevoText kind="label">{price.ofItem(item)}</ZevoText>
        {item.description ? (
          <ZevoText kind="caption" quiet>
            {item.description}
          </ZevoText>
        ) : null}
        {item.type === "gift" ? (
          <ZevoText kind="caption" quiet>
            {t("portal.zevo.store.selfGiftHint")}
          </ZevoText>
        ) : null}
      </View>
      <View style={styles.mark}>
        {isRunning ? (
          <ActivityIndicator color={ZEVO_COLORS.crimson} />
        ) : (
          <Mark size={20} color={ZEVO_COLORS.crimson} />
        )}
      </View>
    </Touchable>
  );
}

/** Items that can be bought only once. Gifts and siddhis can be bought repeatedly. */
const isOneOff = ({ type }: ZevoStoreItem, ownedState: string | undefined): boolean =>
  type !== "gift" && type !== "siddhi" && ownedState !== undefined && ownedState !== "expired";

/**
 * The name may shrink, which keeps a long one within the row. The icon's radius of 22 is half of
 * its 44, which makes it a circle.
 */
const styles = StyleSheet.create({
  item: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 6 },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
  mark: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(242,183,166,0.32)",
  },
});
