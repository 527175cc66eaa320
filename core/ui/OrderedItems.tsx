import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Emblem } from "./Emblem";
import { Text } from "./Text";

interface Props {
  items: {
    name: string;
    picture?: string | null;
    quantity: number;
    /** Total price for the quantity. */
    price: string;
    /** Selected options and notes. */
    wishes?: ReactNode;
  }[];
  /** Fallback for a missing picture. */
  icon: LucideIcon;
}

/** List of the items in an order. */
export const OrderedItems = ({ items, icon }: Props) =>
  items.map(({ name, picture, quantity, price, wishes }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the items of an order don't change, and may be equal
    <View key={place} style={styles.item}>
      <View style={styles.row}>
        <Emblem source={picture} icon={icon} size={44} />
        <View style={styles.texts}>
          <Text kind="label">{name}</Text>
          <View style={styles.figures}>
            <Text kind="label" tone="secondary">{`x${quantity}`}</Text>
            <Text kind="strong">{price}</Text>
          </View>
        </View>
      </View>
      {wishes}
    </View>
  ));

const styles = StyleSheet.create({
  item: { gap: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
  figures: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
});
