import { Image } from "expo-image";
import { StyleSheet, useWindowDimensions } from "react-native";
import { Viewer } from "./Viewer";
import { ZoomView } from "./ZoomView";

interface Props {
  /** The picture's full address. */
  source: string;
  /** What it shows, in words. */
  label: string;
  onClose: () => void;
}

/** One picture on the whole screen, where it can be looked at closely. Mount it only while it is open. */
export function PictureViewer({ source, label, onClose }: Props) {
  const { width } = useWindowDimensions();
  return (
    <Viewer label={label} onClose={onClose}>
      <ZoomView>
        <Image
          source={source}
          alt={label}
          contentFit="contain"
          transition={120}
          style={[styles.picture, { height: width * 1.5 }]}
        />
      </ZoomView>
    </Viewer>
  );
}

const styles = StyleSheet.create({
  // Browsers would take a movement for the wish to drag the picture out of the page.
  picture: { width: "100%", maxHeight: "100%", pointerEvents: "none" },
});
