/*
 * Puts together the fields that new and existing posts have in common. Text and button fields work
 * on the form, while photos, circles and the delivery switch report changes through onChange. The
 * draft is read from the form, so both ways have to lead to the same values.
 */
import { useTranslation } from "core/language/useTranslation";
import lengths from "core/lengths.json";
import { Card } from "core/ui/Card";
import { type Form, FormField } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import { ButtonFields } from "./ButtonFields";
import { Circles } from "./circles/Circles";
import { Photos } from "./Photos";
import { type ChangeDraft, findFault, isDelivered, type PostDraft } from "./postDraft";
import type { PhotoUpload } from "./usePhotoUpload";

interface Props {
  channelId: number;
  /** Undefined until the channel has loaded. */
  isPublic?: boolean;
  form: Form<PostDraft>;
  /**
   * Takes changed fields or a function of the draft; the circles use the second kind.
   */
  onChange: ChangeDraft;
  photos: PhotoUpload;
}

/** Form fields of a channel post. */
export function PostFields({ channelId, isPublic, form, onChange, photos }: Props) {
  const { t } = useTranslation();
  const draft = form.values;
  // The fault is looked for again at each render, so a message left from an earlier save
  // disappears once the draft is in order, for example after adding a photo. The switch appears
  // when isPublic is exactly false, not while the channel is still loading.
  return (
    <>
      <FormField
        // A post with photos needs no text.
        form={findFault(draft) ? form : { ...form, fault: undefined }}
        name="content"
        label={t("portal.channelPostComposer.form.postText")}
        placeholder={t("portal.channelPostComposer.form.postTextPlaceholder")}
        multiline
        maxLength={lengths.text}
      />
      <Photos images={draft.images} upload={photos} onChange={(images) => onChange({ images })} />
      <Circles channelId={channelId} circles={draft.circles} onChange={onChange} />
      <ButtonFields form={form} />
      {isPublic === false ? (
        <Card>
          <SwitchRow
            title={t("portal.channelPostComposer.form.deliverPersonallyTitle")}
            detail={t("portal.channelPostComposer.form.deliverPersonallySubtitle")}
            value={isDelivered(draft, isPublic)}
            onChange={(deliverPersonally) => onChange({ deliverPersonally })}
          />
        </Card>
      ) : null}
    </>
  );
}
