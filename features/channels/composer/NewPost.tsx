/*
 * Holds the draft of a new post and its publishing time, and saves them in one of several ways.
 * The shared fields and the photo upload both change the draft through the same function. The
 * footer button publishes, while the schedule section calls the same save function with its own
 * outcomes. Each path looks for a fault in the draft first.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { Button } from "core/ui/Button";
import { useFault } from "core/ui/FormField";
import Send from "lucide-react-native/icons/send";
import { useState } from "react";
import { ChannelScreen } from "../ChannelScreen";
import { useChannel } from "../page/useChannelView";
import { PostFields } from "./PostFields";
import { type ChangeDraft, emptyDraft, findFault, type PostDraft, writeDraft } from "./postDraft";
import { Schedule } from "./Schedule";
import { buildPresetDate } from "./schedule";
import { usePhotoUpload } from "./usePhotoUpload";
import { type Outcome, usePostSaving } from "./usePostSaving";

export function NewPost({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const isPublic = useChannel(channelId).data?.channel.isPublic;
  // Starts as the shared emptyDraft object itself, which the check for unsaved changes below
  // relies on.
  const [draft, setDraft] = useState(emptyDraft);
  const [time, setTime] = useState(() => buildPresetDate("plus1h"));
  // Takes changed fields or a function that derives them from the latest draft. An upload that
  // ends late therefore keeps text typed meanwhile: new images replace the images field and leave
  // content alone.
  const change: ChangeDraft = (changes) =>
    setDraft((now) => ({ ...now, ...(typeof changes === "function" ? changes(now) : changes) }));
  const photos = usePhotoUpload(channelId, change);
  const saving = usePostSaving(channelId);
  // An untouched draft is still the same object as emptyDraft. Copying it on the way in would make
  // an unused form count as changed.
  useUnsavedChanges(draft !== emptyDraft || photos.isRunning, saving.isRunning);
  const { check, formOf } = useFault<PostDraft>();
  // The record is built inside the callback, so writeDraft runs only once check calls it.
  const save = (outcome: Outcome) =>
    check(findFault(draft), () => saving.run(writeDraft(draft, isPublic), outcome, time));
  return (
    <ChannelScreen
      isAlwaysDark
      scroll
      title={t("portal.channelPostComposer.header.createTitle")}
      footer={
        <Button
          icon={Send}
          title={t("portal.channelPostComposer.form.publishButton")}
          onPress={() => save("publish")}
          busy={saving.isRunning}
          disabled={photos.isRunning}
        />
      }
    >
      <PostFields
        channelId={channelId}
        isPublic={isPublic}
        form={formOf(draft, change, saving.isRunning)}
        onChange={change}
        photos={photos}
      />
      <Schedule
        time={time}
        onChange={setTime}
        onSave={save}
        disabled={photos.isRunning || saving.isRunning}
      />
    </ChannelScreen>
  );
}
