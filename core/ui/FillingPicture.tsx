import { Image } from "expo-image";
import { StyleSheet } from "react-native";

/**
 * Fills the frame in which it stands. A row that is used again for another record never shows the last one's. It comes
 * without a fade: a list that flies past would have a dozen of them under way, and lose a quarter of its frames.
 */
export const FillingPicture = ({ address }: { address?: string | null }) => (
  <Image source={address} recyclingKey={address} style={StyleSheet.absoluteFill} alt="" />
);
