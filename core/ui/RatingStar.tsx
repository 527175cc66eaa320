import Star from "lucide-react-native/icons/star";
import type { StyleProp, ViewStyle } from "react-native";

export const starColor = "#F5A524";

/** Stands before a rating. */
export const RatingStar = ({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) => (
  <Star size={size} color={starColor} fill={starColor} style={style} />
);
