/*
 * Finds the open folder by id among the current items, so a change to the layout reaches the sheet
 * by itself. Edits are bound to that id and sent to the layout provider. If the folder disappears
 * from items, the modal gets undefined and fades out.
 */
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import type { PortalItem } from "../../layout/portalLayout";
import type { TileMarks } from "../tiles/GridTile";
import { FolderModal } from "./FolderModal";

interface Props extends Pick<TileMarks, "serviceBadges"> {
  /** Id of the open folder, if any. */
  id?: string;
  items: readonly PortalItem[];
  onClose: () => void;
  onServicePress: (serviceId: string) => void;
}

/** Connects the sheet of the open folder with the portal's layout. */
export function OpenFolder({ id = "", items, serviceBadges, onClose, onServicePress }: Props) {
  const { renameFolder, changeFolderColor, removeItemFromFolder } = usePortalLayout();
  const folder = items.find((item) => item.type === "folder" && item.id === id);
  // The type is checked again because find does not narrow the type of its result here.
  return (
    <FolderModal
      folder={folder?.type === "folder" ? folder : undefined}
      serviceBadges={serviceBadges}
      onClose={onClose}
      onRename={(name) => renameFolder(id, name)}
      onChangeColor={(color) => changeFolderColor(id, color)}
      onRemoveItem={(itemId) => removeItemFromFolder(id, itemId)}
      onItemPress={({ serviceId }) => {
        // Closing is requested first, so the folder is already on its way out when the service
        // press is handled.
        onClose();
        onServicePress(serviceId);
      }}
    />
  );
}
