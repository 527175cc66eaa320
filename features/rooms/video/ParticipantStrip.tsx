/*
 * Shows the participants of a call as a row of tiles that scrolls sideways, and counts those
 * beyond the limit in a badge at its end.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet, View } from "react-native";
import { ParticipantTile } from "./ParticipantTile";
import type { SfuParticipant } from "./participants";

/**
 * Each tile may play a video, so this also limits how many are rendered at once.
 */
const maxTiles = 9;

export function ParticipantStrip({ participants }: { participants: SfuParticipant[] }) {
  const { colors } = useTheme().brand;
  // 12 participants give 3 and the badge "+3"; nine or fewer give zero or less, and no badge.
  // Tiles go to the first nine in the order of the list.
  const hidden = participants.length - maxTiles;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {participants.slice(0, maxTiles).map((participant) => (
        <ParticipantTile key={participant.identity} participant={participant} />
      ))}
      {hidden > 0 ? (
        <View style={[styles.more, { backgroundColor: colors.accentSoft }]}>
          <Text kind="strong" style={{ color: colors.text }}>{`+${hidden}`}</Text>
        </View>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, height: 84 },
  tiles: { paddingHorizontal: 12, gap: 8, alignItems: "center" },
  more: { width: 56, height: 56, borderRadius: 28, alignItems: "center", justifyContent: "center" },
});
