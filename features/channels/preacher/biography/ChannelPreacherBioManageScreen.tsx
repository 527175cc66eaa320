/*
 * Loads a preacher's profile into a form, lets the channel's team edit it and saves it through
 * channelService. readBio turns the loaded record into form values, and writeBio turns those
 * values into the request. PersonFields and EventFields work on the same values, so a single save
 * sends both. Until the channel and the values are there, a read state stands in place of the
 * form.
 */
import { ApiFailure } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import Save from "lucide-react-native/icons/save";
import { ChannelScreen } from "../../ChannelScreen";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { preacherKeys, readPreacherProfile } from "../preacherQueries";
import { useTeamOnly } from "../useTeamOnly";
import { readBio, writeBio } from "./bioValues";
import { EventFields } from "./EventFields";
import { PersonFields } from "./PersonFields";

/** Editor of the preacher's profile, for the channel's team. */
export default function ChannelPreacherBioManageScreen({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const team = useTeamOnly(channelId, "portal.channelPreacherBioManage.alerts.accessDeniedText");
  const { values, change, save, query } = useRecordForm({
    queryKey: preacherKeys.profile(userId, channelId),
    queryFn: () => readPreacherProfile(channelId),
    fill: readBio,
    write: writeBio,
    save: (profile) => channelService.updatePreacherProfile(channelId, profile),
    invalidates: [channelsKeys.all(userId)],
    whileOpen: true,
    // Asks the screen to close first, then shows the alert without waiting for the user to dismiss
    // it.
    onSaved: () => {
      close();
      void dialog.alert({
        title: t("portal.channelPreacherBioManage.alerts.savedTitle"),
        message: t("portal.channelPreacherBioManage.alerts.savedText"),
      });
    },
    onFailure: tellFailure,
  });
  const title = t("portal.channelPreacherBioManage.headerTitle");
  // The form needs both the channel from the team check and values to edit. A failed team query is
  // handed to ReadState ahead of the profile query, because the profile may have loaded well while
  // the channel did not.
  if (!team.channel || !values)
    return (
      <ChannelScreen title={title}>
        <ReadState
          query={team.query.isError ? team.query : query}
          failedText={t("portal.channelPreacherBioManage.alerts.loadFailed")}
        />
      </ChannelScreen>
    );
  const form = { values, change };
  return (
    <ChannelScreen
      title={title}
      scroll
      footer={<Button icon={Save} title={t("common.save")} onPress={save.run} busy={save.isRunning} />}
    >
      <PersonFields isNew={query.data === null} form={form} />
      <EventFields form={form} />
    </ChannelScreen>
  );
}

/**
 * A plain function outside React, so it takes its texts from getTranslation rather than the hook.
 * A 404 gets its own alert about the backend; any other error, even one that is no ApiFailure,
 * goes to showFailure.
 */
function tellFailure(error: unknown) {
  const isUnknownThere = error instanceof ApiFailure && error.status === 404;
  if (!isUnknownThere) return showFailure(error, "portal.channelPreacherBioManage.alerts.saveFailed");
  const { t } = getTranslation();
  void dialog.alert({
    title: t("portal.channelPreacherBioManage.alerts.backendNotUpdatedTitle"),
    message: t("portal.channelPreacherBioManage.alerts.backendNotUpdatedText"),
  });
}
