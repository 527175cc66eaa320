/*
 * Loads an existing post into a form, lets the author change it and writes it back. useRecordForm
 * carries the data: the post found is turned into a draft, changed through the shared fields,
 * turned back into a record and sent as an update. Until there are values and a post, the screen
 * shows a reading, failed or not-found state. After saving, the feed and the channel's posts are
 * invalidated and the screen closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import { Empty, ReadState } from "core/ui/states";
import Check from "lucide-react-native/icons/check";
import { ChannelScreen } from "../ChannelScreen";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { useChannel } from "../page/useChannelView";
import { PostFields } from "./PostFields";
import { emptyDraft, findFault, type PostDraft, readDraft, writeDraft } from "./postDraft";
import { usePhotoUpload } from "./usePhotoUpload";

interface Props {
  channelId: number;
  postId: number;
}

/** Edits a post and keeps its status, such as draft. */
export function EditPost({ channelId, postId }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const isPublic = useChannel(channelId).data?.channel.isPublic;
  // Used both as the start of the form's own key and for invalidating, so a key matched by its
  // beginning covers the list and this form.
  const posts = channelsKeys.posts(userId, channelId);
  const { values, change, save, query } = useRecordForm({
    queryKey: [...posts, "form", postId],
    queryFn: () => channelService.findPost(channelId, postId),
    // A missing post still fills the form with an empty draft, which is why the screen below
    // checks query.data as well as the values.
    fill: (post) => (post ? readDraft(post) : emptyDraft),
    // isPublic may still be undefined here if the channel hasn't loaded.
    write: (draft) => writeDraft(draft, isPublic),
    save: (post) => channelService.updatePost(channelId, postId, post),
    invalidates: [channelsKeys.feed(userId), posts],
    // Closes the screen first, so the confirmation doesn't wait for an answer before leaving.
    onSaved: () => {
      close();
      const message = t("portal.channelPostComposer.alerts.changesSaved");
      void dialog.alert({ title: t("common.done"), message });
    },
    onFailure: (error) => showFailure(error, "portal.channelPostComposer.alerts.savePostFailed"),
  });
  const { check, formOf } = useFault<PostDraft>();
  const photos = usePhotoUpload(channelId, change);
  // Passes on the running upload, whose photos aren't part of the form's values yet.
  useUnsavedChanges(photos.isRunning);

  const title = t("portal.channelPostComposer.header.editTitle");
  // Null means the request succeeded but found no post; undefined means it is still loading or has
  // failed.
  if (!values || !query.data)
    return (
      <ChannelScreen isAlwaysDark title={title}>
        {query.data === null ? (
          <Empty title={t("portal.channelPostComposer.alerts.postNotFound")} />
        ) : (
          <ReadState query={query} failedText={t("portal.channelPostComposer.alerts.loadPostFailed")} />
        )}
      </ChannelScreen>
    );
  // Pressing save looks for a fault in the current values and hands it to check together with
  // save.run. The button is disabled during an upload, since the new photos would be missing from
  // the post.
  return (
    <ChannelScreen
      isAlwaysDark
      scroll
      title={title}
      footer={
        <Button
          icon={Check}
          title={t("portal.channelPostComposer.form.saveChangesButton")}
          onPress={() => check(findFault(values), save.run)}
          busy={save.isRunning}
          disabled={photos.isRunning}
        />
      }
    >
      <PostFields
        channelId={channelId}
        isPublic={isPublic}
        form={formOf(values, change, save.isRunning)}
        onChange={change}
        photos={photos}
      />
    </ChannelScreen>
  );
}
