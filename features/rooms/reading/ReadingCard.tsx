import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { ReactNode } from "react";
import { View } from "react-native";
import { useRoomLook } from "../look/useRoomLook";
import type { Room } from "../Room";

interface Props {
  /** Has a book. Change it in the cache (`roomQuery`) when the reading moves: everything in the chat follows. */
  room: Room;
  /** Fills the chat in place of the messages. */
  isExpanded: boolean;
  onToggle: () => void;
  onOpenSettings: () => void;
  /** Stands below the header, while there is one. */
  joinButton: ReactNode;
}

export function ReadingCard({ room, isExpanded, onToggle, joinButton }: Props) {
  const { styles } = useRoomLook();
  const { bookCode, currentChapter, currentVerse } = room;
  return (
    <View style={[styles.card, { margin: 10, padding: 16, flex: isExpanded ? 1 : undefined }]}>
      <Touchable onPress={onToggle}>
        <Text>{`📖 ${bookCode.toUpperCase()} ${currentChapter}.${currentVerse}`}</Text>
      </Touchable>
      {joinButton}
    </View>
  );
}
