/*
 * Draws a round picture, the name and the call status in a centred column, from its props alone.
 * RingingView shows it above its buttons, and TalkView shows it while no video arrives.
 */
import { getMediaUrl } from "core/api/media";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import UserRound from "lucide-react-native/icons/user-round";
import { StyleSheet, View } from "react-native";

export interface PeerLook {
  name: string;
  pictureUrl?: string;
  /** The translated state of the call. */
  status: string;
}

/** Name and picture of the peer, shown while there is no video. */
export function Peer({ name, pictureUrl, status }: PeerLook) {
  // The icon is drawn in any case and the picture is laid over it, so the icon fills the circle
  // without a picture or until one has loaded.
  const picture = getMediaUrl(pictureUrl);
  return (
    <View style={styles.peer}>
      <View style={styles.circle}>
        <UserRound size={64} color="#FFFFFF" strokeWidth={1.4} />
        {picture ? <Image source={picture} style={StyleSheet.absoluteFill} transition={150} alt="" /> : null}
      </View>
      <Text kind="display" isHeading align="center" lines={3} style={styles.name}>
        {name}
      </Text>
      <View aria-live="polite">
        <Text tone="secondary" align="center">
          {status}
        </Text>
      </View>
    </View>
  );
}

/**
 * The radius of 66 is half of 132, which makes the circle, and the hidden overflow crops the
 * picture to it.
 */
const styles = StyleSheet.create({
  peer: { alignItems: "center", gap: 10, paddingHorizontal: 24 },
  circle: {
    width: 132,
    height: 132,
    borderRadius: 66,
    marginBottom: 12,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255, 255, 255, 0.12)",
  },
  name: { fontSize: 28, lineHeight: 35 },
});
