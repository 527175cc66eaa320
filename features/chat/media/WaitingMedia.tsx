import { type Translate, useTranslation } from "core/language/useTranslation";
import type { Unsent } from "core/talk/drafts";
import { formatDuration } from "core/talk/formats";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import Trash2 from "lucide-react-native/icons/trash-2";
import { ScrollView, StyleSheet, View } from "react-native";
import type { MediaSending } from "./MediaSending";

interface Props extends Pick<MediaSending, "waitingMedia" | "sendWaiting" | "discardWaiting"> {
  colors: { ink: string; ground: string };
}

/** Unsent recordings and files in the composer, to send or to discard. */
export function WaitingMedia({ waitingMedia, sendWaiting, discardWaiting, colors }: Props) {
  const { t, language } = useTranslation();
  const { ink, ground } = colors;
  if (waitingMedia.length === 0) return null;
  return (
    <ScrollView style={[styles.list, { backgroundColor: ground }]} keyboardShouldPersistTaps="handled">
      {waitingMedia.map((media) => {
        const { id, duration } = media;
        const what = nameMedia(media, t);
        return (
          <View key={id} style={styles.row}>
            <IconButton
              icon={Trash2}
              label={t("chat.waiting.discard", { what })}
              color={ink}
              onPress={() => discardWaiting(media)}
            />
            <Text lines={1} style={[styles.name, { color: ink }]}>
              {duration ? `${what}, ${formatDuration(duration, language)}` : what}
            </Text>
            <IconButton
              icon={SendHorizontal}
              label={t("chat.waiting.send", { what })}
              color={ink}
              onPress={() => sendWaiting(media)}
            />
          </View>
        );
      })}
    </ScrollView>
  );
}

function nameMedia({ type, fileName = "" }: Unsent, t: Translate): string {
  if (type === "audio") return t("chat.waiting.voice");
  if (type === "image") return t("chat.attach.photo");
  return type === "video_circle" ? t("chat.attach.videoCircle") : fileName;
}

const styles = StyleSheet.create({
  // Two and a half rows show that the list scrolls.
  list: { flexGrow: 0, maxHeight: 110 },
  row: { flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 8 },
  name: { flex: 1 },
});
