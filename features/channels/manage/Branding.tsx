import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import type { Channel } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { Cover } from "./Cover";

export function useBrandingForm(channelId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  return useRecordForm({
    queryKey: channelsKeys.record(userId, channelId),
    queryFn: () => channelService.getChannel(channelId),
    fill: ({ channel: { description } }) => ({ description }),
    write: ({ description }) => ({ description: description.trim() }),
    save: (branding) => channelService.updateBranding(channelId, branding),
    invalidates: [channelsKeys.all(userId)],
    onSaved: () =>
      void dialog.alert({ title: t("common.done"), message: t("portal.channelManage.alerts.brandingSaved") }),
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.brandingSaveFailed"),
  });
}

interface Props {
  channel: Channel;
  form: ReturnType<typeof useBrandingForm>;
}

export function Branding({ channel, form: { values, change, save, isUnsaved } }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={{ gap: 12 }}>
      <Text kind="heading">{t("portal.channelManage.sections.branding")}</Text>
      <Field
        placeholder={t("portal.channelManage.placeholders.channelDescription")}
        multiline
        value={values?.description}
        onChange={(description) => change({ description })}
      />
      <Cover channel={channel} />
      <Button
        kind={isUnsaved ? "primary" : "secondary"}
        title={t("portal.channelManage.actions.saveBranding")}
        onPress={save.run}
        busy={save.isRunning}
      />
    </Card>
  );
}
