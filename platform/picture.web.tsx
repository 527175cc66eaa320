import { type ImageProps, Image as KitImage } from "expo-image";
import { StyleSheet, View } from "react-native";

/**
 * In browsers the kit (56.0) draws each picture three times until it stands, and lists are full of them. So it has only
 * those that fade or take another colour. metro.config.js puts this in the kit's place.
 */
export function Image({ alt = "", ...props }: ImageProps) {
  const { source, transition, tintColor, contentPosition = "center" } = props;
  const isPlain = transition === undefined && !tintColor && typeof contentPosition === "string";
  // It drops `alt`, and screen readers would spell the picture's address instead.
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
            currentTarget.hidden = false; // it may have got lost at first
            const loaded = { url: currentSrc, width: naturalWidth, height: naturalHeight, mediaType: null };
            onLoad?.({ cacheType: "none", source: loaded });
          }}
          onError={({ currentTarget }) => {
            currentTarget.hidden = true; // or the browser would draw its sign for what is broken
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
