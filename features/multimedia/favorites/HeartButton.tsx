import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import { ActivityIndicator, StyleSheet } from "react-native";
import { useHeartAction } from "./useHearts";

interface Props {
  trackId: number;
  isFavorite: boolean;
}

export function HeartButton({ trackId, isFavorite }: Props) {
  const { run, isRunning } = useHeartAction(trackId, isFavorite);
  return <HeartMark isFavorite={isFavorite} isBusy={isRunning} onPress={run} />;
}

interface MarkProps {
  isFavorite: boolean;
  isBusy: boolean;
  onPress: () => void;
}

export function HeartMark({ isFavorite, isBusy, onPress }: MarkProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const ink = isFavorite ? colors.danger : colors.textSecondary;
  return (
    <Touchable
      label={t(isFavorite ? "multimedia.favorites.remove" : "multimedia.favorites.add")}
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
