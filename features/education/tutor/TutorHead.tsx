/*
 * Shows a card that introduces the tutor and offers to clear its memory. The button starts an
 * action that asks for confirmation, calls the server, invalidates the weak topics and reports the
 * outcome in a dialog. The messages on the screen aren't touched, because they belong to the
 * chat's own state.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { IconTile } from "core/ui/IconTile";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Brain from "lucide-react-native/icons/brain";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet } from "react-native";
import { weakTopicsKey } from "../educationQueries";
import { educationService } from "../educationService";

/** Introduces the tutor, with a button that deletes its memory. */
export function TutorHead({ isOn }: { isOn: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Supplies both the press handler and the running state, so the button shows as busy during the
  // same request that it started.
  const forget = useClearMemory();
  return (
    <Card style={styles.card}>
      <IconTile icon={Brain} size={46} />
      <Text kind="label" tone="secondary" style={styles.text}>
        {t("education.aiTutor.subtitle")}
      </Text>
      <IconButton
        testID="ai-tutor-clear-memory"
        icon={Trash}
        label={t("education.aiTutor.clearMemoryAction")}
        color={colors.textSecondary}
        disabled={!isOn}
        busy={forget.isRunning}
        onPress={forget.run}
      />
    </Card>
  );
}

/**
 * Keeps the texts and effects of the deletion apart from the layout. It is a hook because it calls
 * other hooks, so it has to run on each render and not inside the press handler.
 */
function useClearMemory() {
  const { t } = useTranslation();
  return useAction(() => educationService.clearTutorMemory(), {
    // The label of the confirming button is the same text as the label of the icon, so the user
    // meets one name for the action.
    confirm: () =>
      dialog.confirm({
        title: t("education.aiTutor.clearMemoryTitle"),
        message: t("education.aiTutor.clearMemoryDescription"),
        yes: t("education.aiTutor.clearMemoryAction"),
        danger: true,
      }),
    invalidates: [weakTopicsKey(useUserId())],
    // The dialog's promise is discarded with `void`, so the action doesn't wait for the user to
    // close the message.
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("education.aiTutor.memoryCleared") }),
    onFailure: () => void showProblem(t("education.aiTutor.clearMemoryError")),
  });
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  text: { flex: 1 },
});
