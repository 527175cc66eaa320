/*
 * Offers a checkbox that ticks or clears all conversations and, once something is ticked, a delete
 * button with the number. The bar keeps no selection of its own: HistoryDrawer passes in the state
 * and changes its list of ids through the callbacks.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Square from "lucide-react-native/icons/square";
import SquareCheck from "lucide-react-native/icons/square-check";
import { StyleSheet, View } from "react-native";

interface Props {
  count: number;
  /**
   * True if every conversation is ticked: 3 of 3 gives true, 2 of 3 gives false.
   */
  isWhole: boolean;
  /**
   * Receives the wanted state, not the present one. False empties the selection but doesn't leave
   * selection mode.
   */
  onSelectAll: (isWhole: boolean) => void;
  /**
   * Can't be called with a count of 0, as the button isn't drawn then.
   */
  onDelete: () => void;
}

/** Actions for the selected conversations. */
export function SelectionBar({ count, isWhole, onSelectAll, onDelete }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const Box = isWhole ? SquareCheck : Square;
  return (
    <View style={styles.bar}>
      <Touchable
        role="checkbox"
        label={t(isWhole ? "common.deselectAll" : "common.selectAll")}
        selected={isWhole}
        onPress={() => onSelectAll(!isWhole)}
        style={styles.all}
      >
        <Box size={22} color={colors.textSecondary} />
        <Text kind="label" lines={2} style={styles.words}>
          {t(isWhole ? "common.deselectAll" : "common.selectAll")}
        </Text>
      </Touchable>
      {count > 0 ? (
        <Touchable onPress={onDelete} style={styles.delete}>
          <Text kind="label" tone="danger">
            {`${t("common.delete")} (${count})`}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 8 },
  all: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8, paddingLeft: 12 },
  words: { flexShrink: 1 },
  delete: { justifyContent: "center", paddingHorizontal: 8 },
});
