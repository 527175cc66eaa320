/*
 * Lists the sources of a tutor's reply as chips and loads the details of one when its chip is
 * pressed. The order of the array decides which three are shown; nothing is sorted here.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { ragService } from "features/chat";
import Link from "lucide-react-native/icons/link";
import { StyleSheet, View } from "react-native";
import type { TutorSource } from "../educationRecords";
import { shortText } from "./TutorMessage";

/** The three most relevant sources of a reply. */
export function Sources({ sources }: { sources: TutorSource[] }) {
  const { t } = useTranslation();
  // Without this, a message without sources would still show the heading.
  if (sources.length === 0) return null;
  return (
    <View style={styles.sources}>
      <Text kind="caption" tone="secondary">
        {t("chat.sourcesTitle")}
      </Text>
      {sources.slice(0, 3).map((source) => (
        <SourceChip key={source.id} source={source} />
      ))}
    </View>
  );
}

/**
 * Each chip has its own action, so a request belongs to the source that was pressed.
 */
function SourceChip({ source: { id, title, sourceType } }: { source: TutorSource }) {
  const { t } = useTranslation();
  // Serves two cases: a source that loads without content or address, and a request that fails.
  const unavailable = t("chat.sourceDetailsUnavailable");
  // The dialog prefers the loaded title over the one from the reply. Its message is the content,
  // or else the address, cut to 260 characters by `shortText`.
  const show = useAction(() => ragService.getSourceById(id, true), {
    onSuccess: (source) =>
      void dialog.alert({
        title: source.title || title || t("chat.sourceTitle"),
        message: shortText(source.content || source.sourceUrl || unavailable),
      }),
    onFailure: () => void showProblem(unavailable),
    whileOpen: true,
  });
  return <Chip icon={Link} title={title || sourceType} onPress={show.run} />;
}

const styles = StyleSheet.create({ sources: { gap: 6, alignItems: "flex-start" } });
