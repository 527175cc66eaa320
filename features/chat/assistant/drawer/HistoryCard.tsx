/*
 * Draws one conversation of the history as a card with its title and day. The card holds no state:
 * HistoryDrawer tells it whether it is open or ticked, and presses go back through the two
 * callbacks. Whether isSelected is undefined decides the mode, that is, whether the card acts as a
 * button with a delete icon or as a checkbox without one.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MessageSquare from "lucide-react-native/icons/message-square";
import Square from "lucide-react-native/icons/square";
import SquareCheck from "lucide-react-native/icons/square-check";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { AssistantChat } from "../Assistant";

interface Props {
  chat: AssistantChat;
  /** Whether the chat screen shows this conversation. */
  isOpen: boolean;
  /** Undefined while nothing is being selected. */
  isSelected?: boolean;
  /**
   * Called in both modes, so the parent decides whether a press opens the conversation or toggles
   * its tick.
   */
  onPress: () => void;
  /**
   * Can't be called during selection, as the delete icon isn't drawn then.
   */
  onDelete: () => void;
}

const gold = "#B5762B";

export function HistoryCard({ chat: { title, timestamp }, isOpen, isSelected, onPress, onDelete }: Props) {
  const { t } = useTranslation();
  const { day } = useFormat();
  const { colors } = useTheme();
  // Compares with undefined because false also means selecting: an unticked card must still show
  // its empty box and hide the delete icon.
  const isSelecting = isSelected !== undefined;
  // Undefined gives Square too, but the box is drawn only while selecting.
  const Box = isSelected ? SquareCheck : Square;
  return (
    <View style={[styles.card, { borderColor: isOpen ? "rgba(217, 154, 78, 0.38)" : "transparent" }]}>
      <Touchable
        role={isSelecting ? "checkbox" : "button"}
        selected={isSelecting ? isSelected : isOpen}
        onPress={onPress}
        style={styles.chat}
      >
        {isSelecting ? <Box size={22} color={isSelected ? gold : colors.textSecondary} /> : null}
        <MessageSquare size={20} color={isOpen ? gold : colors.textSecondary} />
        <View style={styles.texts}>
          <Text isBold={isOpen} lines={1} style={styles.ink}>
            {title}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {day(timestamp)}
          </Text>
        </View>
      </Touchable>
      {isSelecting ? null : (
        <IconButton
          icon={Trash}
          label={`${t("common.delete")}: ${title}`}
          onPress={onDelete}
          size={18}
          color={colors.textSecondary}
        />
      )}
    </View>
  );
}

/**
 * The border keeps its width of 1.5 on closed cards and is merely transparent, so a card doesn't
 * change size when its conversation opens.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 64,
    marginHorizontal: 14,
    marginBottom: 8,
    paddingRight: 4,
    borderRadius: 16,
    borderWidth: 1.5,
    backgroundColor: "rgba(255, 252, 246, 0.92)",
  },
  chat: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10, paddingLeft: 12, paddingVertical: 8 },
  texts: { flex: 1 },
  ink: { color: "#1B2432" },
});
