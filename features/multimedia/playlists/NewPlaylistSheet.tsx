/*
 * Form for the name and description of a new playlist. The draft belongs to the caller: each edit
 * goes out through `onChange` and returns as a prop, so the text can outlive the sheet. Creating
 * first checks the name and leaves the request itself to `onCreate`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FormField, useFault } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";

export interface PlaylistDraft {
  name: string;
  description: string;
}

interface Props {
  draft: PlaylistDraft;
  onChange: (draft: PlaylistDraft) => void;
  onCreate: () => void;
  isCreating: boolean;
  onClose: () => void;
}

export function NewPlaylistSheet({ draft, onChange, onCreate, isCreating, onClose }: Props) {
  const { t } = useTranslation();
  const { check, formOf } = useFault<PlaylistDraft>();
  // A field reports only what changed, so this is merged into a new draft object. The playlists
  // screen relies on that new identity to notice edits made during a request.
  const form = formOf(draft, (changes) => onChange({ ...draft, ...changes }), isCreating);
  // A name of spaces only counts as missing. The draft itself is not trimmed here.
  const create = () =>
    check(
      draft.name.trim() ? undefined : { field: "name", text: "multimedia.playlists.nameMissing" },
      onCreate,
    );
  return (
    <Sheet
      title={t("multimedia.playlists.new")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} onPress={onClose} />
          <Button title={t("multimedia.playlists.create")} onPress={create} busy={isCreating} />
        </ButtonRow>
      }
    >
      <FormField
        form={form}
        name="name"
        placeholder={t("multimedia.playlists.name")}
        maxLength={200}
        autoFocus
      />
      <FormField
        form={form}
        name="description"
        placeholder={t("multimedia.playlists.description")}
        maxLength={2000}
      />
    </Sheet>
  );
}
