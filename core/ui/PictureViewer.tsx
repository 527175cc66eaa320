import { Image } from "expo-image";
import { StyleSheet, useWindowDimensions } from "react-native";
import { Viewer } from "./Viewer";
import { ZoomView } from "./ZoomView";

interface Props {
  /** Full URL of the picture. */
  source: string;
  /** Alternative text. */
  label: string;
  onClose: () => void;
}

/** Full-screen picture with zoom. Mount it only while it is open. */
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
  // Otherwise browsers start dragging the image.
  picture: { width: "100%", maxHeight: "100%", pointerEvents: "none" },
});
