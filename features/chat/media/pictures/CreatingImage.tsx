import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { MediaColors } from "../MediaColors";

const lines = ["one", "two", "three", "four"] as const;

/** Placeholder while a picture is being created, with lines to chant. */
export function CreatingImage({ theme }: { theme: MediaColors }) {
  const { t } = useTranslation();
  const [round, setRound] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setRound((last) => last + 1), 1500);
    return () => clearInterval(timer);
  }, []);
  const line = lines[round % lines.length] ?? "one";
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]}>
      <ActivityIndicator size="large" color={theme.accent} />
      <Text kind="strong" align="center" style={{ color: theme.text }}>
        {t("chat.media.creatingImage")}
      </Text>
      <Text kind="caption" align="center" style={[styles.chant, { color: theme.text }]}>
        {t(`chat.media.chant.${line}`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    alignItems: "center",
    justifyContent: "center",
    padding: 16,
    gap: 10,
  },
  chant: { opacity: 0.7 },
});
