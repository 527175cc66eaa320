/*
 * Keeps the last folder on screen while its sheet fades out. The parent only sets or clears
 * folder; the copy in state outlives it until the sheet calls onGone.
 */
import { Layer } from "core/ui/Layer";
import { useState } from "react";
import type { PortalFolder, PortalServiceItem } from "../../layout/portalLayout";
import type { TileMarks } from "../tiles/GridTile";
import { FolderSheet } from "./FolderSheet";

export interface FolderActions extends Pick<TileMarks, "serviceBadges"> {
  onClose: () => void;
  onRename: (name: string) => void;
  onChangeColor: (color: string) => void;
  onItemPress: (item: PortalServiceItem) => void;
  onRemoveItem: (itemId: string) => void;
}

/** Sheet of the open folder. Fades out once `folder` is undefined. */
export function FolderModal({ folder, ...actions }: FolderActions & { folder?: PortalFolder }) {
  const [shown, setShown] = useState(folder);
  // Setting state while rendering makes React render again at once with the new folder. The
  // comparison ends the loop, so an unchanged folder must stay the same object.
  if (folder && folder !== shown) setShown(folder);
  if (!shown) return null;
  // The key keeps the sheet through edits of one folder, while another folder gets a fresh sheet
  // with its palette closed.
  return (
    <Layer onClose={actions.onClose} isStill isLeaving={!folder}>
      <FolderSheet
        key={shown.id}
        folder={shown}
        isLeaving={!folder}
        onGone={() => setShown(undefined)}
        {...actions}
      />
    </Layer>
  );
}
