import { Image } from "expo-image";
import { StyleSheet } from "react-native";

/**
 * Picture that fills its parent. A recycled row never shows the previous record's picture. It has no fade-in: in a
 * fast-scrolling list a dozen animations at once would cost a quarter of the frames.
 */
export const FillingPicture = ({ address }: { address?: string | null }) => (
  <Image source={address} recyclingKey={address} style={StyleSheet.absoluteFill} alt="" />
);
