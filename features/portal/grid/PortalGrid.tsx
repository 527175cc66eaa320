/*
 * Puts together the current page, the dock, the edit controls and the overlays, and decides which
 * of them are shown. The layout and edit mode come from `usePortalLayout`; the open folder and the
 * naming of a new one are local state. One `drag` object serves both the page tiles and the dock,
 * and its `lifted` entry carries the animated values with which `LiftedTile` draws the dragged
 * tile. Dragging and an open folder are also reported to the parent through callbacks.
 */
import { log } from "core/log";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FOLDER_COLORS } from "../layout/defaultLayout";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { EditableDock } from "./dock/EditableDock";
import { barHeight, WORKSPACE_DOCK_BOTTOM } from "./dockPlace";
import { LiftedTile } from "./drag/LiftedTile";
import { DraggedTile } from "./editing/DraggedTile";
import { EditToolbar } from "./editing/EditToolbar";
import { NewFolderBox } from "./editing/NewFolderBox";
import { useTileDrag } from "./editing/useTileDrag";
import { OpenFolder } from "./folders/OpenFolder";
import { columns } from "./page/arrangeRows";
import { PageDots } from "./page/PageDots";
import { PageTiles } from "./page/PageTiles";
import { TilePage } from "./page/TilePage";
import { usePauseWiggle } from "./page/usePauseWiggle";
import type { TileMarks } from "./tiles/GridTile";
import { useReport } from "./useReport";

interface Props extends Partial<TileMarks> {
  /** Launches a service. */
  onServicePress: (serviceId: string) => void;
  /** Shows the widgets beside the grid. */
  onOpenWidgets?: () => void;
  /** Called once, after the first layout. */
  onInitialLayoutReady?: () => void;
  /** Hides the grid's own dock, except while the layout is edited: the screen renders one itself. */
  hideQuickAccessDock?: boolean;
  /** Lets the screen disable scrolling while a tile is dragged. */
  onDraggingStateChange?: (isDragging: boolean) => void;
  /** The same while a folder is open. */
  onBlockingOverlayChange?: (isOpen: boolean) => void;
}

/** Home screen grid: the user's services and folders on pages. A long press starts edit mode. */
export function PortalGrid({
  onServicePress,
  onOpenWidgets,
  roleHighlights = [],
  serviceBadges = {},
  onInitialLayoutReady,
  hideQuickAccessDock = false,
  onDraggingStateChange,
  onBlockingOverlayChange,
}: Props) {
  const { layout, currentPage, isEditMode, setEditMode, createNewFolder } = usePortalLayout();
  // A page index without a page gives an empty grid instead of an error.
  const items = layout.pages[currentPage]?.items ?? [];
  const drag = useTileDrag(items);
  const [openFolderId, setOpenFolderId] = useState<string>();
  const [isNamingFolder, setNamingFolder] = useState(false);
  // A ref and not state, because changing it needs no new render. `onLayout` can fire again
  // whenever the size changes, and this flag keeps later calls from reaching the parent.
  const wasLaidOut = useRef(false);
  const reportLayout = () => {
    if (!wasLaidOut.current) onInitialLayoutReady?.();
    wasLaidOut.current = true;
  };
  const marks = { roleHighlights, serviceBadges };
  // Compared with the items of the current page, because the id alone isn't enough: if the folder
  // is no longer among them, it counts as closed, even though `openFolderId` is still set.
  const isFolderOpen = items.some(({ id }) => id === openFolderId);
  const isDragging = drag.lifted !== undefined;
  const grid = useRef<View>(null);
  usePauseWiggle(grid, isDragging);
  useReport(isDragging, onDraggingStateChange);
  useReport(isFolderOpen, onBlockingOverlayChange);

  // The order of the siblings is also their stacking order: the lifted tile comes after the page
  // and the dock so that it is drawn over both. Its `key` makes another tile mount a new
  // `LiftedTile`, which then measures its own starting position.
  return (
    <View ref={grid} style={styles.grid}>
      <TilePage
        rowCount={Math.ceil(items.length / columns)}
        onPress={() => setEditMode(false)}
        onLongPress={() => setEditMode(true)}
        onLayout={reportLayout}
      >
        <PageTiles
          items={items}
          marks={marks}
          drag={drag}
          onServicePress={onServicePress}
          onFolderOpen={setOpenFolderId}
        />
      </TilePage>
      {isEditMode || !hideQuickAccessDock ? (
        <EditableDock marks={marks} drag={drag} onServicePress={onServicePress} />
      ) : null}
      <View style={styles.controls}>
        <PageDots />
        {isEditMode ? (
          <EditToolbar
            onNewFolder={() => setNamingFolder(true)}
            onOpenWidgets={() => {
              log.info("[portal_widgets_open] source=edit_toolbar");
              onOpenWidgets?.();
            }}
            onDone={() => setEditMode(false)}
          />
        ) : null}
      </View>
      {isNamingFolder ? (
        <NewFolderBox
          onCreate={(name) => {
            // `Math.random()` stays below 1, so the index is never out of range: with 6 colours,
            // 0.99 * 6 = 5.94 is rounded down to 5, the last one.
            createNewFolder(name, FOLDER_COLORS[Math.floor(Math.random() * FOLDER_COLORS.length)]);
            setNamingFolder(false);
          }}
          onCancel={() => setNamingFolder(false)}
        />
      ) : null}
      {drag.lifted ? (
        <LiftedTile key={drag.lifted.id} lift={drag.lifted.lift}>
          <DraggedTile id={drag.lifted.id} items={items} marks={marks} />
        </LiftedTile>
      ) : null}
      <OpenFolder
        id={openFolderId}
        items={items}
        serviceBadges={serviceBadges}
        onClose={() => setOpenFolderId(undefined)}
        onServicePress={onServicePress}
      />
    </View>
  );
}

/**
 * The controls float above the dock, 52 + 76 + 10 = 138 points from the bottom. With `box-none`,
 * touches between them still reach the tiles behind.
 */
const styles = StyleSheet.create({
  grid: { flex: 1 },
  controls: {
    position: "absolute",
    left: 20,
    right: 20,
    bottom: WORKSPACE_DOCK_BOTTOM + barHeight + 10,
    alignItems: "center",
    gap: 6,
    pointerEvents: "box-none",
  },
});
