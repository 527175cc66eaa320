import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useSetting } from "core/settings/useSetting";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOn } from "core/ui/useTheme";
import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { MediaColors } from "../MediaColors";
import { CreatingImage } from "./CreatingImage";

interface Props {
  imageUrl: string;
  /** What the picture shows, in words. */
  altText: string;
  onDownload?: (url: string, fileName: string) => void;
  onShare?: (url: string) => void;
  theme: MediaColors;
}

/** A picture within the text of a message. */
export function ChatImage(props: Props) {
  return <Picture key={props.imageUrl} {...props} />;
}

function Picture({ imageUrl, altText, onDownload, onShare, theme }: Props) {
  const { t } = useTranslation();
  const imagePosition = useSetting("imagePosition");
  const [state, setState] = useState<"loading" | "shown" | "failed">("loading");
  const [address, setAddress] = useState(getMediaUrl(imageUrl));
  const [natural, setNatural] = useState({ width: 300, height: 300 });
  const width = useGreatestWidth(natural.width);

  const handleRetry = () => {
    const url = getMediaUrl(imageUrl) ?? "";
    setAddress(`${url}${url.includes("?") ? "&" : "?"}retry=${Date.now()}`);
    setState("loading");
  };
  const download = onDownload && (() => onDownload(imageUrl, altText));

  return (
    <View style={[styles.place, { alignItems: places[imagePosition] ?? "center" }]}>
      <View style={[styles.frame, { width }, state !== "shown" && styles.waiting]}>
        {address && state !== "failed" ? (
          <Image
            source={address}
            alt={altText}
            onLoad={({ source }) => {
              if (source.width > 0 && source.height > 0) setNatural(source);
              setState("shown");
            }}
            onError={({ error }) => {
              log.warn(`[ChatImage] Image failed to load: ${error}`);
              setState("failed");
            }}
            style={[
              styles.picture,
              { aspectRatio: natural.width / natural.height },
              state === "loading" && styles.unseen,
            ]}
          />
        ) : null}
        {state === "loading" && <CreatingImage theme={theme} />}
        {state === "failed" && (
          <View style={[StyleSheet.absoluteFill, styles.failure]}>
            <Text style={{ color: theme.text }} align="center">
              {t("chat.media.imageFailed")}
            </Text>
            <Link title={t("chat.media.tryAgain")} color={theme.text} onPress={handleRetry} />
            {download && (
              <Link title={t("chat.media.downloadByLink")} color={theme.text} onPress={download} />
            )}
          </View>
        )}
      </View>
      {state === "shown" && (
        <View style={[styles.buttons, { width }]}>
          {download && (
            <Touchable onPress={download} style={[styles.button, { backgroundColor: theme.accent }]}>
              <Text kind="label" align="center" style={{ color: inkOn(theme.accent) }}>
                {t("chat.media.download")}
              </Text>
            </Touchable>
          )}
          {onShare && (
            <Touchable
              onPress={() => onShare(imageUrl)}
              style={[styles.button, { backgroundColor: theme.botBubble, borderColor: theme.accent }]}
            >
              <Text kind="label" align="center" style={{ color: theme.text }}>
                {t("chat.media.share")}
              </Text>
            </Touchable>
          )}
        </View>
      )}
    </View>
  );
}

function Link({ title, color, onPress }: { title: string; color: string; onPress: () => void }) {
  return (
    <Touchable role="link" onPress={onPress} style={styles.link}>
      <Text kind="label" style={[styles.underlined, { color }]}>
        {title}
      </Text>
    </Touchable>
  );
}

/** Returns the picture's own width, limited by the settings and the screen. */
function useGreatestWidth(natural: number): number {
  const imageSize = useSetting("imageSize");
  const screen = useWindowDimensions();
  return Math.min(natural, imageSize || 300, screen.width - 60);
}

const places: Record<string, "flex-start" | "flex-end"> = { left: "flex-start", right: "flex-end" };

const styles = StyleSheet.create({
  place: { gap: 8 },
  frame: { maxWidth: "100%", minHeight: 250, justifyContent: "center" },
  waiting: {
    height: 300,
    borderRadius: 16,
    overflow: "hidden",
    backgroundColor: "rgba(120, 113, 108, 0.16)",
  },
  picture: { width: "100%", borderRadius: 16 },
  unseen: { opacity: 0 },
  failure: { alignItems: "center", justifyContent: "center", padding: 16, gap: 4 },
  link: { justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
  buttons: { maxWidth: "100%", flexDirection: "row", flexWrap: "wrap", gap: 8 },
  button: {
    flexGrow: 1,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: "transparent",
    justifyContent: "center",
  },
});
