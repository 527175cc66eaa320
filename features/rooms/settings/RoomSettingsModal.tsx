/*
 * Shows the settings sheet of a room and saves its changes along two paths. Edits to texts,
 * reading, language and start time collect in a form and go out together with the save button,
 * once `findMissing` reports no fault. A preset picture and the switches for visibility and the
 * assistant go through `useInstantChanges` without waiting for that button. Both paths and the
 * photo upload share one store, and the room loaded for the form is also what the instant changes
 * start from.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { DateField } from "core/ui/DateField";
import { FormField, useFault } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { SwitchRow } from "core/ui/SwitchRow";
import { ReadState } from "core/ui/states";
import { Look } from "core/ui/useTheme";
import Bell from "lucide-react-native/icons/bell";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type RoomId, roomService } from "../roomService";
import { PictureSettings } from "./PictureSettings";
import { ReaderFont } from "./ReaderFont";
import { ReadingSettings } from "./ReadingSettings";
import { SaveButton } from "./SaveButton";
import { SummaryButton } from "./SummaryButton";
import { fillSettings, findMissing, type SettingsValues, writeSettings } from "./settingsForm";
import { tellFailure } from "./tellFailure";
import { useInstantChanges } from "./useInstantChanges";
import { usePictureUpload } from "./usePictureUpload";
import { useSettingsStore } from "./useSettingsStore";

interface Props {
  roomId: RoomId;
  /**
   * Used in the sheet's title, and as the name in the form if the loaded room has none.
   */
  roomName?: string;
  /** Called when the sheet closes. The chat then reloads the room. */
  onClose: () => void;
}

/** Settings for the owner of a room. Mount it only while it is open. */
export function RoomSettingsModal(props: Props) {
  // The sheet is a component of its own so that all it renders, and its own hooks, sit below
  // `Look`.
  return (
    <Look value={{ role: "user" }}>
      <SettingsSheet {...props} />
    </Look>
  );
}

function SettingsSheet({ roomId, roomName, onClose }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // Shared by the form, the instant changes and the upload. Its `queryKey` is also the key under
  // which the form loads the room, so keep them on the same store.
  const store = useSettingsStore(roomId);
  const upload = usePictureUpload(roomId, store);
  const { values, change, save, query, isUnsaved } = useRecordForm({
    queryKey: store.queryKey,
    queryFn: () => roomService.getRoom(roomId),
    fill: (room) => fillSettings(room, roomName),
    write: writeSettings,
    // The first argument isn't needed, as the store was already created for this room.
    save: (_, changes) => store.save(changes),
    onSaved: onClose,
    onFailure: tellFailure("chat.settingsError"),
  });
  const instant = useInstantChanges(store, query.data);
  // The picture and the two instant switches read from here, because `SettingsValues` doesn't
  // contain their fields.
  const room = instant.shown;
  // Covers both ways of saving: while either runs, the save button and the two instant switches
  // are disabled. The save button also waits for a photo upload.
  const isUpdating = save.isRunning || instant.isRunning;

  const { check, formOf } = useFault<SettingsValues>();
  // Missing until the form has values; the fields are rendered only when both this and `room`
  // exist.
  const form = values && formOf(values, change);
  // Hands over the first fault, if there is one, along with the function that saves. Without
  // values there is no fault to find, but the save button is disabled then.
  const submit = () => check(values && findMissing(values), save.run);
  // Without a `roomName` the filter drops it, so the title is just the word for settings, with no
  // leading dash. The start time is null in the form but "" in the date field, so it is converted
  // in both directions; a cleared field becomes null again.
  return (
    <Sheet
      tall
      height="92%"
      title={[roomName, t("common.settings")].filter(Boolean).join(" - ")}
      action={<SaveButton disabled={!values || isUpdating || upload.isRunning} onPress={submit} />}
      onClose={onClose}
      isUnsaved={isUnsaved}
      isSending={save.isRunning}
    >
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
        keyboardShouldPersistTaps="handled"
      >
        {form && room ? (
          <>
            <PictureSettings
              imageUrl={room.imageUrl}
              upload={upload}
              onPick={(imageUrl) => instant.change({ imageUrl })}
            />
            <FormField form={form} name="name" label={t("chat.roomName")} placeholder={t("chat.roomName")} />
            <FormField
              form={form}
              name="description"
              label={t("chat.roomDesc")}
              placeholder={t("chat.roomDesc")}
              multiline
            />
            <ReadingSettings form={form} />
            <ReaderFont />
            <RadioGroup
              solid
              label={t("reader.language")}
              options={["ru", "en"]}
              titleOf={(language) => language.toUpperCase()}
              value={form.values.language}
              onChange={(language) => change({ language })}
            />
            <SwitchRow
              title={t("reader.showPurport")}
              detail={t("reader.showPurportDesc")}
              value={form.values.showPurport}
              onChange={(showPurport) => change({ showPurport })}
            />
            <DateField
              withTime
              icon={Bell}
              label={t("chat.readingSchedule")}
              placeholder={t("chat.setStartTime")}
              hint={t("chat.notificationHint")}
              value={form.values.startTime ?? ""}
              onChange={(startTime) => change({ startTime: startTime || null })}
            />
            <SwitchRow
              title={t("chat.publicRoom")}
              detail={t("chat.publicRoomDesc")}
              value={room.isPublic}
              disabled={isUpdating}
              onChange={(isPublic) => instant.change({ isPublic })}
            />
            <SwitchRow
              title={t("chat.aiAssistant")}
              detail={t("chat.aiAssistantDesc")}
              value={room.aiEnabled}
              disabled={isUpdating}
              onChange={(aiEnabled) => instant.change({ aiEnabled })}
            />
            <SummaryButton roomId={roomId} />
          </>
        ) : (
          <>
            <ReadState query={query} />
            {query.isFetching ? null : <ReaderFont />}
          </>
        )}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The negative margin is made up for by the same padding inside, so the content keeps its place
 * while the scroll area reaches further out.
 */
const styles = StyleSheet.create({
  // To the edges of the sheet.
  scroll: { flex: 1, marginHorizontal: -20 },
  content: { flexGrow: 1, paddingHorizontal: 20, gap: 16 },
});
