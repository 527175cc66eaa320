import { useFormat } from "core/language/useFormat";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { formatMessageStatus } from "core/talk/formatMessageStatus";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import type { BubbleColors } from "../look/chatLook";

/** Returns the time of a message and, for own messages, the delivery status. */
export function useMessageTime({ createdAt, sender, status }: DisplayMessage): string {
  const { time } = useFormat();
  const mark = sender === "user" ? formatMessageStatus(status) : "";
  return `${createdAt ? time(createdAt) : ""} ${mark}`.trim();
}

interface Props {
  time: string;
  colors: BubbleColors;
  /** Placed in the corner of a text, which reserves `roomFor` it. */
  isInText?: boolean;
}

export function MessageTime({ time, colors, isInText }: Props) {
  return (
    <Text kind="caption" style={[styles.time, isInText && styles.inText, { color: colors.subText }]}>
      {time}
    </Text>
  );
}

/** Returns non-breaking spaces that keep the last line of a text clear of the time. */
export const roomFor = (time: string): string => (time ? "\u00A0".repeat(time.length * 2 + 4) : "");

const styles = StyleSheet.create({
  time: { alignSelf: "flex-end", fontSize: 12, lineHeight: 16 },
  inText: { position: "absolute", right: 0, bottom: -2 },
});
