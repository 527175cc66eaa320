/*
 * Shows an attached document as a card with its name, size and file extension, and opens it after
 * a confirmation. Missing details are replaced by translated general words, so a message without
 * name or size still gives a complete card.
 */
import { getTranslation, useTranslation } from "core/language/useTranslation";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { formatFileSize } from "core/talk/formats";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import Download from "lucide-react-native/icons/download";
import { StyleSheet, View } from "react-native";
import type { BubbleColors } from "../look/chatLook";
import { Card } from "./Card";
import { getFileExtension, getFileIcon } from "./fileIcons";
import { openMedia } from "./openMedia";

export function DocumentCard({ message, colors }: { message: DisplayMessage; colors: BubbleColors }) {
  const { t, language } = useTranslation();
  const { fileName, fileSize, content } = message;
  // A size of 0 counts as unknown and shows the word for a file. With a Russian interface, 1536
  // bytes read "1,5 КБ". A name without an extension puts that same word, in capitals, into the
  // mark.
  return (
    <Card
      icon={getFileIcon(fileName)}
      title={fileName || t("chat.document")}
      detail={fileSize ? formatFileSize(fileSize, language) : t("chat.file")}
      colors={colors}
      onPress={() => openDocument(content, fileName)}
      mark={
        <Text
          kind="caption"
          lines={1}
          style={[styles.ending, { color: colors.subText, borderColor: colors.borderColor }]}
        >
          {getFileExtension(fileName).toUpperCase() || t("chat.file").toUpperCase()}
        </Text>
      }
      end={
        <View style={[styles.download, { borderColor: colors.accent }]}>
          <Download size={16} color={colors.accent} />
        </View>
      }
    />
  );
}

/**
 * Runs on a press, outside of rendering, where hooks are not allowed. It therefore gets its texts
 * from `getTranslation` and not from `useTranslation`.
 */
async function openDocument(address?: string, name?: string): Promise<void> {
  const { t } = getTranslation();
  const title = t("chat.document");
  const message = t("chat.downloadFilePrompt", { fileName: name || title });
  // The address goes to `openMedia` only after a yes; any other answer ends here without opening
  // anything.
  if (await dialog.confirm({ title, message, yes: t("chat.download") })) await openMedia(address);
}

const styles = StyleSheet.create({
  ending: {
    maxWidth: 80,
    paddingHorizontal: 6,
    borderRadius: 6,
    borderWidth: 1,
    fontSize: 11,
    lineHeight: 14,
    fontWeight: "700",
  },
  download: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
});
