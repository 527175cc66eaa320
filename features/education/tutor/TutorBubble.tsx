/*
 * Draws one chat message, with the sender's role deciding its side, colours and corner. The
 * sources, if there are any, follow the text inside the same bubble.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { Sources } from "./Sources";
import type { TutorMessage } from "./TutorMessage";

/** Chat bubble: the user's messages are on the right, the tutor's on the left. */
export function TutorBubble({ message }: { message: TutorMessage }) {
  const { colors, onAccent } = useTheme();
  // The user's messages are created without sources. The empty default lets `Sources` render
  // nothing for them.
  const { role, content, sources = [] } = message;
  const isOwn = role === "user";
  const look = {
    backgroundColor: isOwn ? colors.accent : colors.surfaceElevated,
    borderColor: isOwn ? colors.accent : colors.border,
  };
  return (
    <View style={[styles.row, isOwn && styles.own]}>
      <View style={[styles.bubble, isOwn ? styles.ownCorner : styles.otherCorner, look]}>
        <Text selectable style={isOwn && { color: onAccent }}>
          {content}
        </Text>
        <Sources sources={sources} />
      </View>
    </View>
  );
}

/**
 * The row's `flex-end` moves the user's bubble to the right. The width limit of 88% leaves a
 * margin on the opposite side, and the corner of 6 instead of 18 is at the bottom on the sender's
 * side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingVertical: 5 },
  own: { justifyContent: "flex-end" },
  bubble: {
    flexShrink: 1,
    maxWidth: "88%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    gap: 10,
  },
  ownCorner: { borderBottomRightRadius: 6 },
  otherCorner: { borderBottomLeftRadius: 6 },
});
