/*
 * Connects a slider to the volume of the audio player. A movement goes to
 * `audioPlayerService.setVolume`, which stores the value and passes it to the player if one is
 * open; the stored value then comes back through `usePlaybackVolume`. Without an open player the
 * value still counts, because it is applied when one opens.
 */
import { useTranslation } from "core/language/useTranslation";
import { Slider } from "core/ui/Slider";
import { useTheme } from "core/ui/useTheme";
import Volume1 from "lucide-react-native/icons/volume-1";
import Volume2 from "lucide-react-native/icons/volume-2";
import { StyleSheet, View } from "react-native";
import { audioPlayerService } from "./audioPlayerService";
import { usePlaybackVolume } from "./nowPlaying";

export function VolumeSlider() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // From 0 to 1; 0.456 is shown as 46%.
  const volume = usePlaybackVolume();
  return (
    <View style={styles.row}>
      <Volume1 size={20} color={colors.textSecondary} />
      <View style={styles.slider}>
        <Slider
          label={t("multimedia.player.volume")}
          value={volume}
          valueText={`${Math.round(volume * 100)}%`}
          onSlide={audioPlayerService.setVolume}
          onChange={audioPlayerService.setVolume}
        />
      </View>
      <Volume2 size={20} color={colors.textSecondary} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  slider: { flex: 1 },
});
