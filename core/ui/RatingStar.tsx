/*
 * Draws a solid star with a translated name, so that the number next to it makes sense without
 * seeing the icon.
 */
import { useTranslation } from "core/language/useTranslation";
import Star from "lucide-react-native/icons/star";
import type { StyleProp, ViewStyle } from "react-native";
import { LabelledIcon } from "./LabelledIcon";

/**
 * Used for outline and fill alike.
 */
export const starColor = "#F5A524";

/** Star before a rating, labelled for screen readers. */
export function RatingStar({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  return (
    <LabelledIcon name={t("cafe.list.rating")} style={style}>
      <Star size={size} color={starColor} fill={starColor} />
    </LabelledIcon>
  );
}
