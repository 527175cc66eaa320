/*
 * Draws one participant: the video if there is one to play, otherwise a text, with the name and
 * the device signs on top. The video component is loaded on demand, so a tile has to make sense
 * before it arrives.
 */
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import { Text } from "core/ui/Text";
import { useLazyComponent } from "core/ui/useLazyComponent";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { loadSfuKit } from "./loadSfuKit";
import type { SfuParticipant } from "./participants";

/**
 * Defined outside the component, so that renders share one and the same loader.
 */
const loadVideo = async () => (await loadSfuKit()).SfuVideo;

export function ParticipantTile({ participant }: { participant: SfuParticipant }) {
  // `hasVideo` says that the camera is on, `video` is the track to play. With the first but not
  // the second, the tile says that the video is loading.
  const { name, isLocal, isSpeaking, hasAudio, hasVideo, video } = participant;
  const { t } = useTranslation();
  const { colors } = useTheme().brand;
  // Empty until loaded; a track that is already there waits behind the loading text.
  const SfuVideo = useLazyComponent(loadVideo, true);
  return (
    <View
      style={[
        styles.tile,
        { backgroundColor: colors.surface, borderColor: isSpeaking ? colors.primary : colors.border },
      ]}
    >
      {SfuVideo && video ? (
        <View style={StyleSheet.absoluteFill}>
          <SfuVideo track={video} mirrored={isLocal} />
        </View>
      ) : (
        <Text kind="caption" align="center" style={[styles.absent, { color: colors.textSecondary }]}>
          {t(hasVideo ? "chat.rooms.call.videoLoading" : "chat.rooms.call.cameraOff")}
        </Text>
      )}
      <View style={styles.label}>
        <Text lines={1} style={styles.name}>
          {isLocal ? t("chat.rooms.call.you") : name}
        </Text>
        <Text style={styles.signs}>{`${hasAudio ? "🎤" : "🔇"} ${hasVideo ? "📹" : "🎞️"}`}</Text>
      </View>
    </View>
  );
}

/**
 * The border is 2 wide whether or not someone speaks, so only its colour changes and nothing
 * moves. `overflow` clips the video to the round corners.
 */
const styles = StyleSheet.create({
  tile: { width: 110, height: 84, borderRadius: 12, borderWidth: 2, overflow: "hidden" },
  absent: { marginTop: 12, fontSize: 12, lineHeight: 16 },
  label: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    backgroundColor: shades.words,
  },
  name: { color: "#FFFFFF", fontSize: 12, lineHeight: 16 },
  signs: { color: "#FFFFFF", fontSize: 11, lineHeight: 15 },
});
