/*
 * Draws the heart of a track and switches its favourite state. HeartButton connects the mark to
 * useHeartAction, while HeartMark only draws what it's given, so RemoveButton can reuse it with an
 * action of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import { ActivityIndicator, StyleSheet } from "react-native";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { useHeartAction } from "./useHearts";

interface Props {
  track: MediaTrack;
  isFavorite: boolean;
}

export function HeartButton({ track, isFavorite }: Props) {
  // The action sends the opposite of the isFavorite passed here, so this must be the state
  // currently shown. The heart changes once the parent passes a new value.
  const { run, isRunning } = useHeartAction(track.ID, isFavorite);
  return <HeartMark title={track.title} isFavorite={isFavorite} isBusy={isRunning} onPress={run} />;
}

interface MarkProps {
  /** Title of the track. */
  title: string;
  isFavorite: boolean;
  isBusy: boolean;
  onPress: () => void;
}

export function HeartMark({ title, isFavorite, isBusy, onPress }: MarkProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const ink = isFavorite ? colors.danger : colors.textSecondary;
  // The label names what a press will do, not the present state, and adds the title to tell apart
  // the hearts of a list.
  return (
    <Touchable
      label={`${t(isFavorite ? "multimedia.favorites.remove" : "multimedia.favorites.add")}: ${title}`}
      busy={isBusy}
      onPress={onPress}
      style={styles.button}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.danger} />
      ) : (
        <Heart size={22} color={ink} fill={isFavorite ? ink : "transparent"} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: "center", justifyContent: "center" } });
