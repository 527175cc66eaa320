import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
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
  const create = () => {
    if (draft.name.trim()) return onCreate();
    void dialog.alert({ title: t("common.error"), message: t("multimedia.playlists.nameMissing") });
  };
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
      <Field
        placeholder={t("multimedia.playlists.name")}
        value={draft.name}
        onChange={(name) => onChange({ ...draft, name })}
        maxLength={200}
        autoFocus
      />
      <Field
        placeholder={t("multimedia.playlists.description")}
        value={draft.description}
        onChange={(description) => onChange({ ...draft, description })}
        maxLength={2000}
      />
    </Sheet>
  );
}
