/*
 * Fills its place with a centred, translated error text, for callers that have checked a URL and
 * found no player for it; it offers no retry.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

/** Error message for a URL that can't be played. */
export function InvalidLink() {
  const { t } = useTranslation();
  return (
    <View style={styles.middle}>
      <Text tone="danger" align="center">
        {t("multimedia.video.invalidLink")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: "center", padding: 32 } });
