/*
 * Lays out a video's frame and stacks what belongs to each state inside it: the preview beneath,
 * the player or the error in the middle, the loading indicator on top. The state comes from the
 * caller's VideoState, which the caller also hands to the player it passes as children. The
 * player's reports therefore change what is drawn here, and the retry button resets that same
 * state.
 */
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import type { VideoState } from "./useVideoState";

interface Props {
  video: VideoState;
  /** Error message if playback fails. */
  failedText: string;
  /** URL shown below the error message. */
  address?: string;
  /** Preview image, shown while the video is loading. */
  picture?: string;
  children: ReactNode;
}

/** Frame for a video, with its loading and error states. */
export function Stage({ video, failedText, address, picture, children }: Props) {
  const { t } = useTranslation();
  // An empty failure still counts as a failure, so it is compared with undefined below. The
  // children leave the tree while an error is shown, which means a retry mounts a new player
  // instead of reviving the failed one.
  const { isLoading, failure, retry } = video;
  return (
    <StageFrame>
      {isLoading && picture ? (
        <Image
          source={picture}
          style={[StyleSheet.absoluteFill, styles.picture]}
          contentFit="contain"
          alt=""
        />
      ) : null}
      {failure === undefined ? (
        children
      ) : (
        <View role="alert" style={styles.failure}>
          <Text tone="danger" align="center" lines={3}>
            {failedText}
          </Text>
          {address ? (
            <Text kind="caption" tone="secondary" align="center" lines={2}>
              {address}
            </Text>
          ) : null}
          <Button kind="secondary" title={t("common.retry")} onPress={retry} />
        </View>
      )}
      {isLoading ? <Waiting /> : null}
    </StageFrame>
  );
}

/**
 * Dark, clipped box as wide as its parent. The height follows 16:9 of the window width but is
 * capped at 70% of the window height: a 400 by 800 window gives min(225, 560) = 225, and an 800 by
 * 400 one gives min(450, 280) = 280.
 */
export function StageFrame({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  return (
    <Look value="dark">
      <View style={[styles.stage, { height: Math.min((width * 9) / 16, height * 0.7) }]}>{children}</View>
    </Look>
  );
}

/** Loading indicator over a video. Touches pass through. */
export function Waiting() {
  const { t } = useTranslation();
  return (
    <View style={[StyleSheet.absoluteFill, styles.waiting]}>
      <View style={styles.disc}>
        <ActivityIndicator size="large" color="#FFFFFF" accessibilityLabel={t("common.loading")} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { backgroundColor: "#000000", overflow: "hidden" },
  picture: { opacity: 0.5 },
  failure: { flex: 1, alignItems: "center", justifyContent: "center", gap: 8, paddingHorizontal: 24 },
  disc: { padding: 14, borderRadius: 32, backgroundColor: shades.sign },
  waiting: { alignItems: "center", justifyContent: "center", pointerEvents: "none" },
});
