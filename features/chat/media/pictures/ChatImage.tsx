import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useSettings } from "core/settings/SettingsProvider";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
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
  const { imagePosition } = useSettings();
  const [state, setState] = useState<"loading" | "shown" | "failed">("loading");
  const [address, setAddress] = useState(getMediaUrl(imageUrl));
  const [natural, setNatural] = useState({ width: 300, height: 300 });
  const { width, height } = useShownSize(natural);

  const handleRetry = () => {
    const url = getMediaUrl(imageUrl) ?? "";
    setAddress(`${url}${url.includes("?") ? "&" : "?"}retry=${Date.now()}`);
    setState("loading");
  };
  const download = onDownload && (() => onDownload(imageUrl, altText));

  return (
    <View style={[styles.place, { alignItems: places[imagePosition] ?? "center" }]}>
      <View style={[styles.frame, { width, height: state === "shown" ? height : 300 }]}>
        {address && state !== "failed" ? (
          <Image
            source={address}
            alt={altText}
            contentFit="contain"
            onLoad={({ source }) => {
              if (source.width > 0 && source.height > 0) setNatural(source);
              setState("shown");
            }}
            onError={({ error }) => {
              log.warn(`[ChatImage] Image failed to load: ${error}`);
              setState("failed");
            }}
            style={[StyleSheet.absoluteFill, state === "loading" && styles.unseen]}
          />
        ) : null}
        {state === "loading" && <CreatingImage accent={theme.accent} />}
        {state === "failed" && (
          <View style={[StyleSheet.absoluteFill, styles.ground, styles.failure]}>
            <Text style={styles.ink} align="center">
              {t("chat.media.imageFailed")}
            </Text>
            <Link title={t("chat.media.tryAgain")} onPress={handleRetry} />
            {download && <Link title={t("chat.media.downloadByLink")} onPress={download} />}
          </View>
        )}
      </View>
      {state === "shown" && (
        <View style={[styles.buttons, { width }]}>
          {download && (
            <Touchable onPress={download} style={[styles.button, { backgroundColor: theme.accent }]}>
              <Text kind="label" align="center" style={styles.onAccent}>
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

function Link({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable role="link" onPress={onPress} style={styles.link}>
      <Text kind="label" style={[styles.ink, styles.underlined]}>
        {title}
      </Text>
    </Touchable>
  );
}

/** In the picture's own proportions, no wider than the settings and the screen allow. */
function useShownSize(natural: { width: number; height: number }) {
  const { imageSize } = useSettings();
  const screen = useWindowDimensions();
  const width = Math.min(natural.width, imageSize || 300, screen.width - 60);
  return { width, height: (width * natural.height) / natural.width };
}

const places: Record<string, "flex-start" | "flex-end"> = { left: "flex-start", right: "flex-end" };

const styles = StyleSheet.create({
  place: { paddingVertical: 6, gap: 8 },
  frame: { minHeight: 250, borderRadius: 16, overflow: "hidden" },
  ground: { backgroundColor: "#EDEBE7" },
  unseen: { opacity: 0 },
  failure: { alignItems: "center", justifyContent: "center", padding: 16, gap: 4 },
  ink: { color: "#44403C" },
  link: { justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  button: {
    flexGrow: 1,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: "transparent",
    justifyContent: "center",
  },
  onAccent: { color: "#FFFFFF" },
});
