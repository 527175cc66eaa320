import { AudioElement } from "platform/AudioElement";
import { StyleSheet, View } from "react-native";

/** Player for an `<audio>` element in the text of a message. */
export function EmbeddedAudio({ src }: { src: string }) {
  const isWebAddress = /^https?:\/\//i.test(src);
  return <View style={styles.place}>{isWebAddress && <AudioElement address={src} />}</View>;
}

const styles = StyleSheet.create({ place: { width: 220, height: 60 } });
