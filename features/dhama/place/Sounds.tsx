/*
 * Lists the audio linked to a holy place and opens the player for the pressed track. It renders
 * nothing if there are no tracks.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { TrackRow } from "features/multimedia";
import { StyleSheet, View } from "react-native";
import type { HolyPlace } from "../dhamaRecords";

/** Audio tracks about the place. */
export function Sounds({ sounds }: { sounds: HolyPlace["linkedMedia"] }) {
  const { t } = useTranslation();
  if (sounds.length === 0) return null;
  return (
    <View style={styles.part}>
      <Text kind="heading">{t("dhama.audioSection")}</Text>
      {sounds.map((sound) => {
        // The record has `id`, whereas the track also carries `ID`. The substitute artist is added
        // just to the row's copy, so the player receives the artist as it is in the record.
        const track = { ...sound, ID: sound.id };
        return (
          <TrackRow
            key={sound.id}
            track={{ ...track, artist: sound.artist || t("dhama.audioLecture") }}
            onPress={() => open("AudioPlayer", { track })}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: 10, marginTop: 4 } });
