/*
 * Puts the live picture of a channel above a card with its description, with a share button in the
 * header. The channel comes complete with the route, so nothing is fetched here; loading and
 * errors of the stream are handled inside Broadcast.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Info from "lucide-react-native/icons/info";
import Share2 from "lucide-react-native/icons/share-2";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { MultimediaRoutes } from "../../routes";
import { Broadcast } from "./Broadcast";

/** Plays a TV channel. */
export default function TVPlayerScreen({ channel }: MultimediaRoutes["TVPlayer"]) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // The stream address is also the key of Broadcast. If the screen gets a channel with another
  // address, the player is mounted anew, so the error or loading state of the previous stream
  // isn't carried over. A missing or empty description is replaced by a general text.
  const { name, streamUrl, description } = channel;
  // Shares the stream's address under the channel's name, which serves as both title and message.
  const sharing = useAction(() => share({ title: name, message: name, url: streamUrl }));
  return (
    <Screen
      title={name}
      actions={<IconButton icon={Share2} label={t("multimedia.circle.share")} onPress={sharing.run} />}
    >
      <ScrollView contentContainerStyle={{ paddingBottom: 24 + bottom }}>
        <Broadcast key={streamUrl} channel={channel} />
        <View style={styles.content}>
          <Card>
            <View style={styles.title}>
              <Info size={20} color={colors.accent} />
              <Text kind="heading">{t("multimedia.tv.about")}</Text>
            </View>
            <Text tone="secondary" selectable>
              {description || t("multimedia.tv.description")}
            </Text>
          </Card>
        </View>
      </ScrollView>
    </Screen>
  );
}

/**
 * The shared column style is spread after the padding, so a padding of its own would take
 * precedence.
 */
const styles = StyleSheet.create({
  content: { padding: 16, ...column },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
});
