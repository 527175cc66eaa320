/*
 * Lets the user replace a room's picture, either by starting a photo upload or by tapping one of
 * the emoji presets in a horizontal strip. The component keeps no state of its own: the current
 * picture and the upload's progress arrive as props, and a choice leaves through `upload.run` or
 * `onPick`. One string describes both kinds of picture, so the same `imageUrl` decides what the
 * circle shows and which preset is highlighted.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import type { Action } from "core/query/useAction";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Camera from "lucide-react-native/icons/camera";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { RoomPicture } from "../pictures/RoomPicture";
import { ROOM_IMAGE_PRESETS } from "../pictures/roomImages";

interface Props {
  imageUrl: string;
  upload: Action<[]>;
  /**
   * Receives the preset's `id`, which the settings sheet then uses as the room's new `imageUrl`.
   */
  onPick: (preset: string) => void;
}

/** Chooses the room's picture: an own photo or a preset. */
export function PictureSettings({ imageUrl, upload, onPick }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const vibrate = usePressFeedback();
  // Returns a handler instead of acting, so it can be called while rendering; the feedback and
  // then the action follow on the press.
  const press = (act: () => void) => () => {
    vibrate();
    act();
  };
  return (
    <View style={styles.section}>
      <Text kind="heading" align="center">
        {t("chat.roomImage")}
      </Text>
      <Touchable
        label={t("chat.uploadImage")}
        busy={upload.isRunning}
        onPress={press(upload.run)}
        style={styles.picture}
      >
        <View style={[styles.circle, { backgroundColor: colors.surface, borderColor: colors.border }]}>
          <Content imageUrl={imageUrl} isLoading={upload.isRunning} />
        </View>
        <View style={[styles.badge, { backgroundColor: colors.accent, borderColor: colors.background }]}>
          <Camera size={15} color={onAccent} />
        </View>
      </Touchable>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.presets}
      >
        {ROOM_IMAGE_PRESETS.map(({ id, emoji }) => {
          // With any other value, such as the path of an uploaded photo, no preset is highlighted.
          const isChosen = id === imageUrl;
          const look = {
            backgroundColor: isChosen ? colors.accentSoft : colors.surface,
            borderColor: isChosen ? colors.accent : colors.border,
          };
          return (
            <Touchable
              key={id}
              label={t(`chat.presets.${id}`)}
              selected={isChosen}
              onPress={press(() => onPick(id))}
              style={[styles.preset, look]}
            >
              <Text style={styles.emoji}>{emoji}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The order of the checks matters: a running upload hides even an existing picture behind the
 * spinner, and the camera icon stands in only for an empty `imageUrl`.
 */
function Content({ imageUrl, isLoading }: { imageUrl: string; isLoading: boolean }) {
  const { colors } = useTheme();
  if (isLoading) return <ActivityIndicator color={colors.accent} />;
  if (!imageUrl) return <Camera size={32} color={colors.textSecondary} />;
  // 92 fills the circle inside its border: 96 wide, less 2 on either side.
  return <RoomPicture imageUrl={imageUrl} size={92} />;
}

/**
 * The strip's margin of -20 and the presets' padding of 20 belong together: change both, or the
 * first preset no longer lines up with the content above.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  picture: { alignSelf: "center" },
  circle: {
    width: 96,
    height: 96,
    borderRadius: 48,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  badge: {
    position: "absolute",
    right: -2,
    bottom: -2,
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 3,
    alignItems: "center",
    justifyContent: "center",
  },
  // To the edges of the sheet.
  strip: { marginHorizontal: -20 },
  presets: { flexGrow: 1, justifyContent: "center", paddingHorizontal: 20, gap: 8 },
  preset: {
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  emoji: { fontSize: 22, lineHeight: 30 },
});
