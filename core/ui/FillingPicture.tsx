import { Image } from "expo-image";
import { StyleSheet } from "react-native";

/** Fills the frame in which it stands. A row that is used again for another record never shows the last one's. */
export const FillingPicture = ({ address }: { address: string }) => (
  <Image source={address} recyclingKey={address} style={StyleSheet.absoluteFill} transition={120} alt="" />
);
