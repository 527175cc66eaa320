/*
 * Collects a comment, checks that it isn't empty and sends it through `useComments`. Success
 * closes the sheet; a failure shows `failedText` and leaves the text in place for another try.
 * While sending, the cancel button is disabled and the form, the sheet and the send button are
 * told about it.
 */
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FormField, useFault } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import Send from "lucide-react-native/icons/send";
import { useState } from "react";
import { useComments } from "./useReactions";

interface Props {
  /**
   * Taken from the hook's own parameter, so the sheet demands no more of a circle than
   * `useComments` does.
   */
  circle: Parameters<typeof useComments>[0];
  /** Error message if sending fails. */
  failedText: TextKey;
  onClose: () => void;
}

/** Sheet for a comment to a circle's author. Stays open until the comment has been sent. */
export function CommentSheet({ circle, failedText, onClose }: Props) {
  const { t } = useTranslation();
  const { comment } = useComments(circle);
  // An object even for a single field, because `check` and `formOf` refer to fields by name.
  const [values, setValues] = useState({ words: "" });
  const { check, formOf } = useFault<typeof values>();
  // The trimmed text is used for sending, for the check and for `isUnsaved`. Input of spaces only
  // therefore can't be sent and doesn't count as unsaved.
  const words = values.words.trim();
  const sending = useAction(() => comment(words), {
    whileOpen: true,
    onSuccess: onClose,
    onFailure: (error) => showFailure(error, failedText),
  });
  // `check` gets either a fault for the field or undefined, together with the function to run when
  // there is no fault.
  const submit = () =>
    check(words ? undefined : { field: "words", text: "videoCircles.commentPlaceholder" }, sending.run);
  return (
    <Sheet
      title={t("videoCircles.writeToAuthor")}
      onClose={onClose}
      isUnsaved={words !== ""}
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
      <FormField
        form={formOf(values, ({ words = "" }) => setValues({ words }), sending.isRunning)}
        name="words"
        placeholder={t("chat.placeholder")}
        multiline
        autoFocus
        maxLength={2000}
      />
    </Sheet>
  );
}
