import { useFormat } from "core/language/useFormat";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { formatMessageStatus } from "core/talk/formatMessageStatus";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import type { BubbleColors } from "../look/chatLook";

/** When a message was written and, of one's own, what has become of it. */
export function useMessageTime({ createdAt, sender, status }: DisplayMessage): string {
  const { time } = useFormat();
  const mark = sender === "user" ? formatMessageStatus(status) : "";
  return `${createdAt ? time(createdAt) : ""} ${mark}`.trim();
}

interface Props {
  time: string;
  colors: BubbleColors;
  /** Stands in the corner of a text, which leaves `roomFor` it. */
  isInText?: boolean;
}

export function MessageTime({ time, colors, isInText }: Props) {
  return (
    <Text kind="caption" style={[styles.time, isInText && styles.inText, { color: colors.subText }]}>
      {time}
    </Text>
  );
}

/** Keeps the last line of a text clear of the time. No line is ever broken among such blanks. */
export const roomFor = (time: string): string => (time ? "\u00A0".repeat(time.length * 2 + 4) : "");

const styles = StyleSheet.create({
  time: { alignSelf: "flex-end", fontSize: 12, lineHeight: 16 },
  inText: { position: "absolute", right: 0, bottom: -2 },
});
