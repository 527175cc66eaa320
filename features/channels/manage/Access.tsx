import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { ZoneField } from "core/ui/ZoneField";
import type { Channel } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

export function useAccessForm(channelId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  return useRecordForm({
    queryKey: channelsKeys.record(userId, channelId),
    queryFn: () => channelService.getChannel(channelId),
    fill: ({ channel: { isPublic, timezone } }) => ({ isPublic, timezone }),
    write: ({ isPublic, timezone }) => ({ isPublic, timezone }),
    save: (access) => channelService.updateChannel(channelId, access),
    invalidates: [channelsKeys.all(userId)],
    onSaved: () =>
      void dialog.alert({ title: t("common.done"), message: t("portal.channelManage.alerts.settingsSaved") }),
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.settingsSaveFailed"),
  });
}

interface Props {
  channel: Channel;
  form: ReturnType<typeof useAccessForm>;
}

/** Visibility and timezone of the channel. The line below the switch shows the saved state, not the unsaved one. */
export function Access({ channel, form: { values, change, save, isUnsaved } }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={{ gap: 12 }}>
      <Text kind="heading">{t("portal.channelManage.sections.channelAccess")}</Text>
      <SwitchRow
        title={t("portal.channelManage.fields.publicChannel")}
        detail={t(`portal.channelManage.fields.${channel.isPublic ? "visibleForAll" : "membersOnly"}`)}
        value={values?.isPublic ?? channel.isPublic}
        onChange={(isPublic) => change({ isPublic })}
      />
      <ZoneField
        label={t("portal.channelManage.fields.timezone")}
        value={values?.timezone ?? channel.timezone}
        onChange={(timezone) => change({ timezone })}
      />
      <Button
        kind={isUnsaved ? "primary" : "secondary"}
        title={t("portal.channelManage.actions.saveChannelSettings")}
        onPress={save.run}
        busy={save.isRunning}
      />
    </Card>
  );
}
