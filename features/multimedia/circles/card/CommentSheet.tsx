import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import Send from "lucide-react-native/icons/send";
import { useState } from "react";
import type { TimedCircle } from "../countdown";
import type { Reactions } from "./useReactions";

interface Props {
  circle: TimedCircle;
  reactions: Reactions;
  onClose: () => void;
}

/** Stays open until the words have arrived. */
export function CommentSheet({ circle, reactions, onClose }: Props) {
  const { t } = useTranslation();
  const [words, setWords] = useState("");
  const tell = (message: string) => void dialog.alert({ title: t("common.error"), message });
  const send = useAction(() => reactions.react(circle, "comment", words.trim()), {
    whileOpen: true,
    onSuccess: onClose,
    onFailure: () => tell(t("videoCircles.errorUpdateReaction")),
  });
  const submit = () => (words.trim() ? void send.run() : tell(t("videoCircles.commentPlaceholder")));
  return (
    <Sheet
      title={t("contacts.sendMessage")}
      onClose={onClose}
      isUnsaved={words.trim() !== ""}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} onPress={onClose} />
          <Button icon={Send} title={t("videoCircles.send")} busy={send.isRunning} onPress={submit} />
        </ButtonRow>
      }
    >
      <Field
        value={words}
        placeholder={t("chat.placeholder")}
        onChange={setWords}
        multiline
        autoFocus
        maxLength={2000}
      />
    </Sheet>
  );
}
