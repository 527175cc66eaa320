import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import Send from "lucide-react-native/icons/send";
import { useState } from "react";
import { useComments } from "./useReactions";

interface Props {
  circle: Parameters<typeof useComments>[0];
  /** What people read when that fails. */
  failedText: string;
  onClose: () => void;
}

/** Words for a circle's author. It stays open until they have arrived. */
export function CommentSheet({ circle, failedText, onClose }: Props) {
  const { t } = useTranslation();
  const { comment } = useComments(circle);
  const [words, setWords] = useState("");
  const tell = (message: string) => void dialog.alert({ title: t("common.error"), message });
  const sending = useAction(() => comment(words.trim()), {
    whileOpen: true,
    onSuccess: onClose,
    onFailure: () => tell(failedText),
  });
  const submit = () => (words.trim() ? void sending.run() : tell(t("videoCircles.commentPlaceholder")));
  return (
    <Sheet
      title={t("videoCircles.writeToAuthor")}
      onClose={onClose}
      isUnsaved={words.trim() !== ""}
      isSending={sending.isRunning}
      footer={
        <ButtonRow>
          <Button
            kind="secondary"
            title={t("common.cancel")}
            disabled={sending.isRunning}
            onPress={onClose}
          />
          <Button icon={Send} title={t("videoCircles.send")} busy={sending.isRunning} onPress={submit} />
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
