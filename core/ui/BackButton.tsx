import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { shades } from "core/theme/shades";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import { StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";

interface Props {
  onPress?: () => void;
  /** White on a dark disc, to be visible on any picture. */
  isOnPicture?: boolean;
}

/** Back button for screens without the usual header. */
export function BackButton({ onPress = goBack, isOnPicture }: Props) {
  const { t } = useTranslation();
  return (
    <View style={isOnPicture && styles.disc}>
      <IconButton
        icon={ChevronLeft}
        label={t("common.back")}
        color={isOnPicture ? "#FFFFFF" : undefined}
        onPress={onPress}
        size={26}
      />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { borderRadius: 22, backgroundColor: shades.sign } });
