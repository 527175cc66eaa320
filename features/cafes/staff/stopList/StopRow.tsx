/*
 * Draws one dish of the stop list with its picture, name, category, price and availability switch.
 * The row shows the state it's given and passes a switch on to the owner, so it changes only when
 * a new dish object comes back.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CafeDish } from "../../cafeRecords";
import { DishPicture } from "../../DishPicture";
import { useRoubles } from "../../useRoubles";
import { AvailabilitySwitch } from "../AvailabilitySwitch";

interface Props {
  /**
   * Its isAvailable is the state to show, with any unsaved switch already applied.
   */
  dish: CafeDish;
  category: string;
  /** Switched but not saved yet. */
  isChanged: boolean;
  /**
   * Gets the new state, not the id. The owner knows which dish the row stands for.
   */
  onChange: (isAvailable: boolean) => void;
}

export function StopRow({ dish, category, isChanged, onChange }: Props) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { colors } = useTheme();
  const { name, price, imageUrl, isAvailable } = dish;
  // Later styles win, so the border for an unsaved change replaces the one for a sold-out dish. A
  // dish just switched off keeps the soft background but has the 2-point accent border.
  return (
    <Card
      style={[
        styles.card,
        !isAvailable && { backgroundColor: colors.accentSoft, borderColor: colors.danger, borderWidth: 1 },
        isChanged && { borderColor: colors.accent, borderWidth: 2 },
      ]}
    >
      {imageUrl ? <DishPicture url={imageUrl} width={60} height={60} radius={14} /> : null}
      <View style={styles.texts}>
        <Text
          kind="strong"
          lines={2}
          tone={isAvailable ? "primary" : "danger"}
          style={!isAvailable && styles.struck}
        >
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={1}>
          {category}
        </Text>
        <Text kind="label" tone="accent">
          {roubles(price)}
        </Text>
      </View>
      <AvailabilitySwitch
        name={name}
        title={t(isAvailable ? "cafe.staff.stopList.available" : "cafe.staff.stopList.unavailable")}
        value={isAvailable}
        onChange={onChange}
        offColor={colors.danger}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 10 },
  texts: { flex: 1, gap: 1 },
  struck: { textDecorationLine: "line-through" },
});
