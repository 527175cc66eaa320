/*
 * Lets the user write a message, attach one picture and send both to a ticket. Sending uploads the
 * picture, posts the message, clears what was sent and then reloads the conversation through
 * onSent, in that order. Draft and picture are cleared only after the post has succeeded, so a
 * failed attempt leaves both in place for another try.
 */
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { supportService } from "core/support/supportService";
import { ComposerField } from "core/talk/ComposerField";
import { keepFocus } from "core/talk/keepFocus";
import { Button } from "core/ui/Button";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Plus from "lucide-react-native/icons/plus";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import type { PickedFile } from "platform/files.types";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { attach, device } from "../attachment";

interface Props {
  ticketId: number;
  /** Reloads the conversation. */
  onSent: () => Promise<unknown>;
}

/** Composer for a ticket, with an optional picture. */
export function Composer({ ticketId, onSent }: Props) {
  const { t } = useTranslation();
  const { colors, inks, dark } = useTheme();
  const [draft, setDraft] = useState("");
  const [photo, setPhoto] = useState<PickedFile>();
  // Spaces alone don't count as a message, but a picture without text does.
  const isEmpty = !draft.trim() && !photo;

  const pick = useAction(async () => {
    const picked = await pickPhoto("library");
    // If nothing was picked, the earlier picture stays.
    if (picked) setPhoto(picked);
  });
  // The action works with the draft and photo of the render it was started from, while the setters
  // below get the current ones. If "Hello" was sent and the field now holds "Hello and more", "and
  // more" remains. If the start of the text was changed meanwhile, the whole text stays.
  const send = useAction(
    async () => {
      // Must come before the post, which carries the address of the upload. After a failed post
      // the state still holds the same photo object, under which attach finds the finished upload.
      const attachment = await attach(photo);
      await supportService.postTicketMessage(ticketId, { message: draft.trim(), ...attachment, ...device });
      // Keeps what was typed or picked meanwhile.
      setDraft((now) => (now.startsWith(draft) ? now.slice(draft.length).trimStart() : now));
      // Compared by identity, so a picture chosen during sending is kept for the next message.
      setPhoto((now) => (now === photo ? undefined : now));
      // Awaited, so the action lasts until the conversation has been reloaded. The field is
      // already cleared by then.
      await onSent();
    },
    {
      onFailure: (error) => showFailure(error, "support.failed.postMessage", "support.title"),
    },
  );
  useUnsavedChanges(!isEmpty, send.isRunning);
  // The field can submit too, and it isn't disabled like the button, so the check for an empty
  // message is repeated here.
  const submit = () => {
    if (!isEmpty) void send.run();
  };

  return (
    <>
      {photo ? (
        <View style={styles.attached}>
          <Image source={photo.uri} alt={t("support.conversation.image")} style={styles.picture} />
          <Button kind="quiet" title={t("common.remove")} onPress={() => setPhoto(undefined)} />
        </View>
      ) : null}
      <View style={styles.line}>
        <IconButton icon={Plus} label={t("support.conversation.addImage")} onPress={pick.run} />
        <ComposerField
          value={draft}
          onChange={setDraft}
          onSubmit={submit}
          isOpen
          colors={{ ink: colors.textPrimary, faint: colors.textSecondary }}
          mode={dark ? "dark" : "light"}
        />
        <View {...keepFocus}>
          <IconButton
            icon={SendHorizontal}
            label={t("support.conversation.send")}
            color={inks.accent}
            busy={send.isRunning}
            disabled={isEmpty}
            onPress={submit}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  attached: { flexDirection: "row", alignItems: "center", gap: 8 },
  picture: { width: 64, height: 64, borderRadius: 12 },
  line: { flexDirection: "row", alignItems: "flex-end", gap: 4 },
});
