import { type ImageProps, Image as KitImage } from "expo-image";
import { StyleSheet, View } from "react-native";

/**
 * Replaces expo-image in browsers (see metro.config.js). That package (56.0) renders each picture three times while it
 * loads, and lists contain many of them. It is only used for pictures with a transition or a tint.
 */
export function Image({ alt = "", ...props }: ImageProps) {
  const { source, transition, tintColor, contentPosition = "center" } = props;
  const isPlain = transition === undefined && !tintColor && typeof contentPosition === "string";
  // expo-image ignores `alt`, and screen readers would read the URL instead.
  if (!isPlain) return <KitImage accessibilityLabel={alt} {...props} />;

  const address = typeof source === "string" ? source : (source as { uri?: string } | null | undefined)?.uri;
  const { contentFit = "cover", blurRadius, priority, onLoad, onError, style } = props;
  return (
    <View style={[styles.frame, style]}>
      {address ? (
        <img
          key={address}
          src={address}
          alt={alt}
          loading="lazy"
          fetchPriority={priority === "low" ? "low" : undefined}
          style={{
            ...filling,
            objectFit: contentFit,
            objectPosition: contentPosition,
            filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
          }}
          onLoad={({ currentTarget }) => {
            const { currentSrc, naturalWidth, naturalHeight } = currentTarget;
            currentTarget.hidden = false; // it may have failed to load before
            const loaded = { url: currentSrc, width: naturalWidth, height: naturalHeight, mediaType: null };
            onLoad?.({ cacheType: "none", source: loaded });
          }}
          onError={({ currentTarget }) => {
            currentTarget.hidden = true; // hides the browser's icon for broken pictures
            onError?.({ error: `Failed to load image from url: ${address}` });
          }}
        />
      ) : null}
    </View>
  );
}

Image.prefetch = KitImage.prefetch;

const filling = { position: "absolute", left: 0, top: 0, width: "100%", height: "100%" } as const;
const styles = StyleSheet.create({ frame: { overflow: "hidden" } });
