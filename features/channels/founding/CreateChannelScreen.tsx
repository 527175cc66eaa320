import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { FormField, useFault } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import Radio from "lucide-react-native/icons/radio";
import { useState } from "react";
import { ChannelScreen } from "../ChannelScreen";
import type { Channel } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

const longestTitle = 200;

/** Creates a channel, then continues with its first post. */
export default function CreateChannelScreen() {
  const { t } = useTranslation();
  const [values, setValues] = useState({ title: "", description: "", isPublic: true });
  const change = (changes: Partial<typeof values>) => setValues((now) => ({ ...now, ...changes }));
  const { check, formOf } = useFault<typeof values>();
  const create = useCreation();
  const form = formOf(values, change, create.isRunning);
  const [title, description] = [values.title.trim(), values.description.trim()];
  useUnsavedChanges(Boolean(title || description), create.isRunning);

  const submit = () =>
    check(title ? undefined : { field: "title", text: "portal.createChannel.alerts.enterTitle" }, () =>
      create.run({ ...values, title, description }),
    );
  return (
    <ChannelScreen
      isAlwaysDark
      scroll
      title={t("portal.createChannel.headerTitle")}
      footer={
        <Button icon={Radio} title={t("portal.createChannel.cta")} onPress={submit} busy={create.isRunning} />
      }
    >
      <FormField
        form={form}
        name="title"
        label={t("portal.createChannel.fields.title")}
        placeholder={t("portal.createChannel.placeholders.title")}
        maxLength={longestTitle}
      />
      <FormField
        form={form}
        name="description"
        label={t("portal.createChannel.fields.description")}
        placeholder={t("portal.createChannel.placeholders.description")}
        multiline
      />
      <Card>
        <SwitchRow
          title={t("portal.createChannel.visibility.title")}
          detail={t("portal.createChannel.visibility.subtitle")}
          value={values.isPublic}
          onChange={(isPublic) => change({ isPublic })}
          disabled={create.isRunning}
        />
      </Card>
    </ChannelScreen>
  );
}

function useCreation() {
  const { t } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  return useAction(
    (channel: Pick<Channel, "title" | "description" | "isPublic">) => channelService.createChannel(channel),
    {
      invalidates: [channelsKeys.mine(userId)],
      whileOpen: true,
      onSuccess: ({ ID }) => {
        replace("ChannelDetails", { channelId: ID });
        void dialog.alert({
          title: t("common.success"),
          message: t("portal.createChannel.alerts.created"),
        });
      },
      onFailure: (error) => showFailure(error, "portal.createChannel.alerts.createFailed"),
    },
  );
}
