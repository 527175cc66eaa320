/*
 * Edits a post's content on one screen, for a new post or an existing one, depending on whether a
 * post is passed. The draft and the publishing time are local state, and the fields below show the
 * draft. Saving turns the draft into a record with writeDraft and hands it to the saving hook with
 * an outcome and the time. While photos upload, the save buttons are disabled, so a post isn't
 * sent without them.
 */
import { useTranslation } from "core/language/useTranslation";
import lengths from "core/lengths.json";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import Check from "lucide-react-native/icons/check";
import Send from "lucide-react-native/icons/send";
import { useState } from "react";
import { ChannelScreen } from "../ChannelScreen";
import type { ChannelPost } from "../channelRecords";
import { useChannel } from "../page/useChannelView";
import { ButtonFields } from "./ButtonFields";
import { Circles } from "./circles/Circles";
import { Photos } from "./Photos";
import { emptyDraft, hasMedia, isDelivered, type PostDraft, readDraft, writeDraft } from "./postDraft";
import { Schedule } from "./Schedule";
import { buildPresetDate } from "./schedule";
import { usePhotoUpload } from "./usePhotoUpload";
import { type Outcome, usePostSaving } from "./usePostSaving";

interface Props {
  /**
   * Used to look up the channel and passed on to uploading, circles and saving.
   */
  channelId: number;
  /** The one to change; a new one unless given. */
  post?: ChannelPost;
}

export function Composer({ channelId, post }: Props) {
  const { t } = useTranslation();
  // Undefined until the channel has loaded, so the code below compares with false instead of
  // negating it.
  const isPublic = useChannel(channelId).data?.channel.isPublic;
  // Kept in state so that it stays the same object for the whole life of the screen, even if the
  // post prop changes later.
  const [first] = useState(() => (post ? readDraft(post) : emptyDraft));
  const [draft, setDraft] = useState(first);
  // Built once at the first render; later renders keep the chosen time.
  const [time, setTime] = useState(() => buildPresetDate("plus1h"));
  // Merges into the latest draft, so two changes in a row don't overwrite each other's fields.
  const change = (changes: Partial<PostDraft>) => setDraft((now) => ({ ...now, ...changes }));
  const photos = usePhotoUpload(channelId, setDraft);

  // Without a post the ID is undefined, which marks the post as a new one.
  const saving = usePostSaving(channelId, post?.ID);
  // Compares objects, not contents: typing a letter and deleting it again still counts as a
  // change.
  useUnsavedWords(draft !== first || photos.isRunning, saving.isRunning);
  const save = (outcome: Outcome) => {
    // Text of spaces alone doesn't count, but a post with media may have no text. The time goes
    // along with each outcome, also with "publish".
    if (draft.content.trim() || hasMedia(draft)) void saving.run(writeDraft(draft, isPublic), outcome, time);
    else
      void dialog.alert({
        title: t("common.error"),
        message: t("portal.channelPostComposer.alerts.addContentOrMedia"),
      });
  };
  // The schedule section, with its own draft and schedule buttons, appears for new posts, while an
  // existing one has just the button in the footer.
  return (
    <ChannelScreen
      isAlwaysDark
      scroll
      title={t(`portal.channelPostComposer.header.${post ? "editTitle" : "createTitle"}`)}
      footer={
        <Button
          kind="role"
          icon={post ? Check : Send}
          title={t(`portal.channelPostComposer.form.${post ? "saveChangesButton" : "publishButton"}`)}
          onPress={() => save(post ? "draft" : "publish")}
          busy={saving.isRunning}
          disabled={photos.isRunning}
        />
      }
    >
      <Field
        label={t("portal.channelPostComposer.form.postText")}
        placeholder={t("portal.channelPostComposer.form.postTextPlaceholder")}
        multiline
        maxLength={lengths.text}
        disabled={saving.isRunning}
        value={draft.content}
        onChange={(content) => change({ content })}
      />
      <Photos images={draft.images} upload={photos} onChange={(images) => change({ images })} />
      <Circles channelId={channelId} circles={draft.circles} onChange={setDraft} />
      <ButtonFields draft={draft} onChange={change} />
      {isPublic === false ? (
        <Card>
          <SwitchRow
            title={t("portal.channelPostComposer.form.deliverPersonallyTitle")}
            detail={t("portal.channelPostComposer.form.deliverPersonallySubtitle")}
            value={isDelivered(draft, isPublic)}
            onChange={(deliverPersonally) => change({ deliverPersonally })}
          />
        </Card>
      ) : null}
      {post ? null : (
        <Schedule
          time={time}
          onChange={setTime}
          onSave={save}
          disabled={photos.isRunning || saving.isRunning}
        />
      )}
    </ChannelScreen>
  );
}
