/*
 * Shows the form for a new room in a sheet, with a picture, name, description and switches, and
 * the reading plan while its switch is on. The values and the creation itself belong to the form
 * that is passed in, so the sheet only displays the draft, reports changes and starts the
 * creation. The outer component sets the look, and the inner one draws the sheet within it.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FormField, useFault } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import { View } from "react-native";
import { PictureStrip } from "./PictureStrip";
import { ReadingPlan } from "./ReadingPlan";
import type { RoomDraft } from "./roomDraft";
import type { NewRoomForm } from "./useNewRoom";

interface Props {
  /**
   * Owned by the caller. This is why the input survives when the sheet is unmounted.
   */
  form: NewRoomForm;
  /** Whether the list of rooms is shown above the portal's picture. */
  isOverPicture: boolean;
  /**
   * Called by the cancel button and the sheet. It doesn't touch the draft.
   */
  onClose: () => void;
}

/** Sheet that creates a room. It keeps its input until the room exists. Mount it only while it is open. */
export function CreateRoomModal({ isOverPicture, ...props }: Props) {
  return (
    <Look value={isOverPicture ? "night" : undefined}>
      <CreationSheet {...props} />
    </Look>
  );
}

/**
 * Separate from the modal so that all of it lies beneath the chosen look.
 */
function CreationSheet({
  form: { draft, change, create, isCreating },
  onClose,
}: Omit<Props, "isOverPicture">) {
  const { t } = useTranslation();
  const vibrate = usePressFeedback();
  const { check, formOf } = useFault<RoomDraft>();
  // Ties draft, change handler and progress together for the text fields and the reading plan. The
  // switches stand outside it and take their value and disabled state directly.
  const form = formOf(draft, change, isCreating);
  // A name of spaces only trims to an empty string and is refused with a message at its field.
  // Nothing else is required here, not even the place or time of a reading.
  const submit = () =>
    check(draft.name.trim() ? undefined : { field: "name", text: "chat.roomNameRequired" }, create);
  // Returns the handler instead of running it, so it can wrap an action while rendering. The
  // vibration comes before the action.
  const press = (act: () => void) => () => {
    vibrate();
    act();
  };
  return (
    <Sheet
      title={t("chat.createRoom")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} onPress={press(onClose)} />
          <Button
            testID="create-room-submit-button"
            title={t(isCreating ? "common.loading" : "chat.create")}
            disabled={isCreating}
            onPress={press(submit)}
          />
        </ButtonRow>
      }
    >
      <Text kind="label">{t("chat.roomImage")}</Text>
      <PictureStrip picture={draft.picture} onChange={(picture) => change({ picture })} />
      <FormField form={form} name="name" placeholder={t("chat.roomName")} />
      <FormField form={form} name="description" placeholder={t("chat.roomDesc")} multiline />
      <View testID="create-room-public-switch">
        <SwitchRow
          title={t("chat.publicRoom")}
          detail={t(draft.isPublic ? "chat.publicRoomDesc" : "chat.privateRoomDesc")}
          value={draft.isPublic}
          onChange={(isPublic) => change({ isPublic })}
          disabled={isCreating}
        />
      </View>
      <SwitchRow
        title={t("chat.enableReading")}
        value={draft.isReading}
        onChange={(isReading) => change({ isReading })}
        disabled={isCreating}
      />
      {draft.isReading ? <ReadingPlan form={form} /> : null}
    </Sheet>
  );
}
