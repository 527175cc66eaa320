/*
 * Loads the user's notification settings, lets the cards edit them and saves them with the button
 * at the bottom. The form hook holds the values, and all cards work on that one set through the
 * same change function. Pressing the button first looks for a fault in the hours and hands the
 * result to `check` together with the save. Until there are values, the state of the query is
 * shown and there is no button.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import { channelService } from "features/channels";
import Bell from "lucide-react-native/icons/bell";
import { StyleSheet, View } from "react-native";
import { PlainGround } from "../frame/SadhuSangaLayout";
import { sangaKeys } from "../sangaQueries";
import { Audience } from "./Audience";
import { Mode } from "./Mode";
import { fillPreference, findHourFault, type PreferenceValues, writePreference } from "./preferenceValues";
import { Reminders } from "./Reminders";
import { TimeWindow } from "./TimeWindow";

/** Settings for notifications about preachers. */
export default function SadhuSangaSmartPushScreen() {
  const { t } = useTranslation();
  // The key is built from the user's id, so accounts don't share an entry.
  const { values, change, save, query } = useRecordForm({
    queryKey: sangaKeys.reminders(useUserId()),
    queryFn: channelService.getSadhuSangaPushPreference,
    fill: fillPreference,
    write: writePreference,
    save: channelService.updateSadhuSangaPushPreference,
    whileOpen: true,
    // `void` because nothing waits for the alert to be closed.
    onSaved: () =>
      void dialog.alert({
        title: t("common.done"),
        message: t("portal.sadhuSangaSmartPush.alerts.saved"),
      }),
    onFailure: (error) => showFailure(error, "portal.sadhuSangaSmartPush.alerts.saveFailed"),
  });
  const { check, formOf } = useFault<PreferenceValues>();
  // The save is handed over as a function and not called here, so `check` decides whether it runs.
  const submit = () => check(values && findHourFault(values), save.run);
  // The cast holds only because `fields` is spread solely where `values` is set. Used outside that
  // branch, it would hand undefined to cards that read from it at once. `disabled` locks the cards
  // while a save is running, so that the values can't change meanwhile.
  const fields = { values: values as NonNullable<typeof values>, onChange: change, disabled: save.isRunning };
  return (
    <Screen
      header={<TopBar />}
      backdrop={<PlainGround />}
      scroll
      footer={
        values ? (
          <Button
            title={t(`portal.sadhuSangaSmartPush.cta.${save.isRunning ? "saving" : "save"}`)}
            onPress={submit}
            busy={save.isRunning}
          />
        ) : null
      }
    >
      {values ? (
        <>
          <Mode {...fields} />
          <Audience {...fields} />
          <Reminders {...fields} />
          <TimeWindow form={formOf(values, change, save.isRunning)} />
        </>
      ) : (
        <ReadState query={query} failedText={t("portal.sadhuSangaSmartPush.alerts.loadFailed")} />
      )}
    </Screen>
  );
}

/**
 * The bell is mere decoration and therefore hidden from screen readers.
 */
function TopBar() {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={styles.top}>
      <Header
        title={t("portal.sadhuSangaSmartPush.headerTitle")}
        detail={t("portal.sadhuSangaSmartPush.headerSubtitle")}
        actions={
          <View style={styles.bell} aria-hidden>
            <Bell size={22} color={inks.accent} />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ top: { paddingVertical: 10 }, bell: { paddingHorizontal: 12 } });
