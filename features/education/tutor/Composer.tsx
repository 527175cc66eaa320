/*
 * Holds the draft of a message and passes it on when the user submits it from the field or the
 * button. Both ways go through `send`, which also decides whether sending is allowed. The draft is
 * local, so the parent sees only finished messages.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { ComposerField } from "core/talk/ComposerField";
import { keepFocus } from "core/talk/keepFocus";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  onSend: (message: string) => void;
  isAnswering: boolean;
}

export function Composer({ onSend, isAnswering }: Props) {
  const { t } = useTranslation();
  const { colors, inks, dark } = useTheme();
  const [draft, setDraft] = useState("");
  // The trimmed text decides everything: a draft of spaces can't be sent, doesn't count as unsaved
  // and leaves the button disabled.
  const message = draft.trim();
  useUnsavedChanges(message !== "");
  const send = () => {
    // The field's `onSubmit` calls this directly, so the button's disabled state alone wouldn't
    // stop an empty message or a second one during a reply.
    if (!message || isAnswering) return;
    onSend(message);
    // Clears the draft without waiting for the reply; a failed question is kept in the chat's
    // messages instead.
    setDraft("");
  };
  return (
    <View style={styles.line}>
      <ComposerField
        testID="ai-tutor-input"
        value={draft}
        onChange={setDraft}
        onSubmit={send}
        isOpen={!isAnswering}
        placeholder={t("education.aiTutor.inputPlaceholder")}
        colors={{ ink: colors.textPrimary, faint: colors.textSecondary }}
        mode={dark ? "dark" : "light"}
      />
      <View {...keepFocus}>
        <IconButton
          testID="ai-tutor-send"
          icon={SendHorizontal}
          label={t("education.aiTutor.send")}
          color={message ? inks.accent : colors.textSecondary}
          busy={isAnswering}
          disabled={!message}
          onPress={send}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: "row", alignItems: "flex-end", gap: 4 } });
