/*
 * Shows a location's picture with its translated name on top.
 */
import ayodhya from "assets/arenas/ayodhya.jpg";
import dwarka from "assets/arenas/dwarka.jpg";
import kurukshetra from "assets/arenas/kurukshetra.jpg";
import vrindavan from "assets/arenas/vrindavan.jpg";
import { useTranslation } from "core/language/useTranslation";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { ZevoLocation } from "../modes";
import { ZevoPill } from "./ZevoPill";

/**
 * The `Record` type demands a picture for each location, so a new one without it doesn't compile.
 */
const pictures: Record<ZevoLocation, number> = { vrindavan, dwarka, ayodhya, kurukshetra };

/** Picture of the location where a match takes place. */
export function Arena({ location }: { location: ZevoLocation }) {
  const { t } = useTranslation();
  // The picture fills the box behind the pill, which is drawn later. Its `alt` is empty because
  // the pill already names the place.
  return (
    <View style={styles.arena}>
      <Image source={pictures[location]} style={StyleSheet.absoluteFill} alt="" />
      <ZevoPill tone="night" label={t(`portal.zevo.locations.${location}`)} />
    </View>
  );
}

/**
 * `overflow` clips the picture to the rounded corners. At a width of 360 the box is 162 high.
 */
const styles = StyleSheet.create({
  arena: {
    aspectRatio: 20 / 9,
    justifyContent: "flex-end",
    borderRadius: 14,
    overflow: "hidden",
    padding: 10,
  },
});
