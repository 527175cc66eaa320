import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";

interface Props {
  title: string;
  hint: string;
  placeholder: string;
  /** Initial text of the field. */
  firstNote: string;
  note: string;
  onNote: (note: string) => void;
  /** Names the field for tests. */
  testID: string;
  isSending: boolean;
  onClose: () => void;
  /** Button that sends the decision with the note. */
  submit: ReactNode;
  /** Shown above the field. */
  children?: ReactNode;
}

/** Sheet for a moderation decision with a note. Can't be closed while sending. */
export function NoteSheet(props: Props) {
  const { title, hint, placeholder, firstNote, note, onNote, testID, isSending, onClose, submit } = props;
  const { t } = useTranslation();
  const close = () => (isSending ? false : onClose());
  return (
    <Sheet
      title={title}
      onClose={close}
      isUnsaved={note !== firstNote}
      isSending={isSending}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} onPress={close} disabled={isSending} />
          {submit}
        </ButtonRow>
      }
    >
      <Text tone="secondary">{hint}</Text>
      {props.children}
      <Field
        testID={testID}
        value={note}
        onChange={onNote}
        placeholder={placeholder}
        multiline
        maxLength={2000}
      />
    </Sheet>
  );
}
