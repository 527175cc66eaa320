import { useTranslation } from "core/language/useTranslation";
import X from "lucide-react-native/icons/x";
import { IconButton } from "./IconButton";
import { useTheme } from "./useTheme";

/** Clears the field it is placed in. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <IconButton icon={X} label={t("common.clear")} onPress={onPress} color={colors.textSecondary} size={20} />
  );
}
