import { useTranslation } from "core/language/useTranslation";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import { StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";

/** The way back, where a picture stands in place of the usual header. */
export function BackOnPicture({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.round}>
      <IconButton icon={ArrowLeft} label={t("common.back")} color="#FFFFFF" onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  round: { borderRadius: 22, backgroundColor: "rgba(255, 255, 255, 0.2)" },
});
