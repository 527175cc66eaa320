import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNowPlaying } from "./nowPlaying";

interface Props {
  title: string;
  /** Used as a blurred background. */
  artwork?: string;
  children: ReactNode;
}

/** Shared layout of the audio players. They open as a sheet; playback continues after closing it. */
export function PlayerScreen({ title, artwork, children }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <Screen
      header={
        <View style={styles.header}>
          <IconButton icon={ChevronDown} label={t("common.close")} onPress={goBack} size={28} />
          <Text kind="heading" isHeading={false} lines={1} align="center" style={styles.title}>
            {title}
          </Text>
          <View style={styles.balance} />
        </View>
      }
      backdrop={<Light artwork={artwork} />}
    >
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}>
        {children}
      </ScrollView>
    </Screen>
  );
}

function Light({ artwork }: { artwork?: string }) {
  const { colors, dark } = useTheme();
  // Rendered after playback has started, because the blur would delay it.
  const isSilent = useNowPlaying()?.state === "loading";
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      {artwork && !isSilent ? (
        <Image
          source={artwork}
          style={[styles.light, { opacity: dark ? 0.3 : 0.28 }]}
          contentFit="cover"
          blurRadius={48}
          transition={300}
          alt=""
        />
      ) : null}
    </View>
  );
}

/** Returns the artwork's size, so that the controls below fit on the screen. `needed` is their height in points. */
export function useArtworkSize(needed: number): number {
  const { width, height, fontScale } = useWindowDimensions();
  const controls = needed * Math.min(fontScale, 1.25);
  return Math.round(Math.max(80, Math.min(width - 72, height - controls, 380)));
}

const styles = StyleSheet.create({
  header: { height: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 6 },
  title: { flex: 1 },
  balance: { width: 44 },
  content: {
    flexGrow: 1,
    justifyContent: "space-evenly",
    gap: 10,
    width: "100%",
    maxWidth: 480,
    alignSelf: "center",
    paddingHorizontal: 24,
  },
  fill: { flex: 1 },
  // Extends beyond the screen, because the blur fades at the edges.
  light: { position: "absolute", top: -80, bottom: -80, left: -80, right: -80 },
});
