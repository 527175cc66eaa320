/*
 * Lists the user's playlists and creates new ones in a sheet. The screen owns the draft and the
 * sheet's state, so closing the sheet loses no text. A create request carries the draft and the
 * sheet number it started with, and its success handler compares both with the present ones before
 * it clears or closes anything.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Row } from "core/ui/Row";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { Empty } from "core/ui/states";
import ListMusic from "lucide-react-native/icons/list-music";
import Plus from "lucide-react-native/icons/plus";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { mediaKeys } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import { NewPlaylistSheet, type PlaylistDraft } from "./NewPlaylistSheet";

/**
 * One shared object, used at the start and after each successful creation.
 */
const emptyDraft: PlaylistDraft = { name: "", description: "" };

/** The user's playlists. */
export default function PlaylistsScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  const queryKey = mediaKeys.playlists(userId);
  const playlists = useRead({
    queryKey,
    queryFn: () => multimediaService.getPlaylists(1, 100),
  });
  // The number identifies one opening of the sheet, so that a late response doesn't close the next one. The draft is
  // kept after closing.
  const [sheet, setSheet] = useState({ number: 0, isOpen: false });
  const [draft, setDraft] = useState(emptyDraft);
  // Each opening gets a new number, which also serves as the sheet's key, so the form is mounted
  // afresh.
  const openSheet = () => setSheet({ number: sheet.number + 1, isOpen: true });
  // Keeps the number, so a response that arrives after closing still matches until the sheet is
  // opened again.
  const close = () => setSheet({ ...sheet, isOpen: false });
  // Draft and number are those of the render in which the button was pressed; later edits don't
  // change what is sent.
  const create = useAction(() => createPlaylist(draft, sheet.number), {
    invalidates: [[...queryKey]],
    onSuccess: ({ sent, from }) => {
      // Compares by identity, which works because every edit makes a new object. If the user typed
      // while the request ran, the newer draft stays.
      setDraft((present) => (present === sent ? emptyDraft : present));
      // If opening 1 sent the request and the sheet was since reopened as 2, the numbers differ
      // and the sheet stays open.
      setSheet((present) => (present.number === from ? { ...present, isOpen: false } : present));
    },
    onFailure: (error) => showFailure(error, "multimedia.playlists.createFailed"),
  });
  // Spaces alone don't count as unsaved. A draft kept after closing the sheet does, since the text
  // is still there.
  useUnsavedChanges(`${draft.name}${draft.description}`.trim() !== "", create.isRunning);
  return (
    <Screen
      title={t("multimedia.hub.sections.playlists")}
      actions={<IconButton icon={Plus} label={t("multimedia.playlists.new")} onPress={openSheet} />}
      variant="media"
    >
      <PagedList
        query={playlists}
        items={playlists.data}
        renderItem={({ ID, name, description }) => (
          <Card style={styles.card}>
            <Row
              icon={ListMusic}
              title={name}
              detail={description || t("multimedia.playlists.noDescription")}
              onPress={() => open("PlaylistDetail", { playlistId: ID, playlistName: name })}
            />
          </Card>
        )}
        loading={<ListSkeleton height={72} />}
        empty={
          <Empty icon={ListMusic} title={t("multimedia.playlists.createFirst")}>
            <Button icon={Plus} title={t("multimedia.playlists.new")} onPress={openSheet} />
          </Empty>
        }
      />
      {sheet.isOpen ? (
        <NewPlaylistSheet
          key={sheet.number}
          draft={draft}
          onChange={setDraft}
          onCreate={create.run}
          isCreating={create.isRunning}
          onClose={close}
        />
      ) : null}
    </Screen>
  );
}

/**
 * Hands its arguments back, so that the success handler knows which draft and which opening the
 * response belongs to.
 */
async function createPlaylist(sent: PlaylistDraft, from: number) {
  const description = sent.description.trim();
  // Spreading an empty string adds no properties, so a blank description is left out of the
  // request rather than sent as "".
  await multimediaService.createPlaylist({ name: sent.name.trim(), ...(description && { description }) });
  return { sent, from };
}

const styles = StyleSheet.create({ card: { paddingVertical: 4, paddingHorizontal: 12 } });
