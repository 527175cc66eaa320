// biome-ignore lint/style/noRestrictedImports: the request must survive the unmounting of its row.
import { useIsMutating, useMutation, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { AudioPlayer } from "core/talk/voice/AudioPlayer";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import FileText from "lucide-react-native/icons/file-text";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { MediaColors } from "../MediaColors";
import { transcribe } from "./transcribe";

interface Props {
  item: DisplayMessage;
  /** Result of `resolveAudioUrl`. */
  url: string;
  /** Whether the bubble is dark. */
  isDarkMode: boolean;
  colors: MediaColors;
}

/** Voice message with its transcript, or a button that requests one. */
export function VoiceMessage({ item, url, isDarkMode, colors }: Props) {
  // Trimming turns a transcript of nothing but blanks into an empty string, which is falsy, so
  // such a message shows the button instead of an empty quote.
  const transcript = item.mapData?.transcript?.text.trim();
  return (
    <View style={styles.message}>
      <AudioPlayer url={url} duration={item.duration} isDarkMode={isDarkMode} />
      {transcript ? (
        <Transcript text={transcript} colors={colors} />
      ) : (
        <TranscribeButton item={item} colors={colors} />
      )}
    </View>
  );
}

/**
 * The caller passes only trimmed, non-empty text, so this has no empty state of its own. The words
 * can be selected, the label above them can't.
 */
function Transcript({ text, colors }: { text: string; colors: MediaColors }) {
  const { t } = useTranslation();
  return (
    <View style={[styles.transcript, { borderLeftColor: colors.accent }]}>
      <Text kind="caption" style={[styles.label, { color: colors.subText }]}>
        {t("chat.voice.transcript")}
      </Text>
      <Text selectable style={{ color: colors.text }}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Has no result of its own to show: `transcribe` stores the text itself, and once the item carries
 * a transcript, `VoiceMessage` renders `Transcript` in place of this button.
 */
function TranscribeButton({ item, colors }: Pick<Props, "item" | "colors">) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  // Tracked in the cache: the request goes on when the row is scrolled away, and mustn't be paid for again.
  const mutationKey = [userId, "transcribe", item.id];
  // Counts the running mutations under this key in the whole cache, so a row that is mounted again
  // finds the earlier request and shows the spinner. The state of its own `useMutation` would
  // start idle there. The count stays above 0 while the price dialog is open, as `transcribe`
  // waits for its answer.
  const isBusy = useIsMutating({ mutationKey }) > 0;
  const { mutate } = useMutation({ mutationKey, mutationFn: () => transcribe(userId ?? 0, item) });
  return (
    <Touchable
      label={t("chat.voice.toText")}
      busy={isBusy}
      onPress={() => {
        // Asks the cache at the moment of the press, because `isBusy` is only as fresh as the last
        // render: a second tap before the next render would still see false.
        if (!cache.isMutating({ mutationKey })) mutate();
      }}
      style={styles.button}
    >
      <View style={[styles.pill, { borderColor: colors.borderColor }]}>
        {isBusy ? (
          <ActivityIndicator size="small" color={colors.subText} />
        ) : (
          <>
            <FileText size={14} color={colors.subText} />
            <Text kind="caption" style={{ color: colors.subText }}>
              {t("chat.voice.toText")}
            </Text>
          </>
        )}
      </View>
    </Touchable>
  );
}

/**
 * The pill's fixed height and minimum width keep it from shrinking around the spinner when that
 * replaces the icon and label. Its radius of 14 is half the height of 28, which makes the ends
 * round; change them together.
 */
const styles = StyleSheet.create({
  message: { gap: 4 },
  transcript: { maxWidth: 280, marginTop: 4, paddingLeft: 10, borderLeftWidth: 2, gap: 2 },
  label: { fontSize: 11, lineHeight: 14, letterSpacing: 0.6, textTransform: "uppercase" },
  button: { alignSelf: "flex-start", justifyContent: "center", marginVertical: -6 },
  pill: {
    minWidth: 84,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
});
