/*
 * Turns a layout holder into a set of named operations that close over it, so callers never pass
 * the layout themselves. Changes to the layout go through `holder.edit`, whose callback gets the
 * layout and a page and returns the layout to use next. Edit mode and the current page are not
 * part of that layout and go through `holder.change`. Widget operations share one helper, which
 * also decides whether the canvas gets a new timestamp.
 */
import { FOLDER_COLORS } from "./defaultLayout";
import * as editing from "./editing";
import type { LayoutHolder } from "./LayoutHolder";
import type { PortalIconSize, PortalWidget, PortalWidgetKind } from "./portalLayout";
import {
  type AddWidgetResult,
  addWidgetToCanvas,
  removeWidgetFromCanvas,
  reorderWidgetCanvas,
} from "./widgetCanvas";

/**
 * Derived from the factory's return value, so an operation added there appears here without a
 * second declaration.
 */
export type LayoutOperations = ReturnType<typeof createLayoutOperations>;

/** All operations on the layout, mostly on the current page. */
export function createLayoutOperations(holder: LayoutHolder) {
  // Runs `work` on the canvas's widgets and stamps the canvas only if the list differs.
  const editWidgets = (work: (widgets: PortalWidget[]) => PortalWidget[]) =>
    holder.edit((layout) => {
      const before = layout.widgetCanvas.widgets;
      const widgets = work(before);
      // Compares by reference and place: `work` must return untouched widgets as the same objects,
      // or an unchanged list counts as edited. Swapping two widgets counts as a change, although
      // the length stays the same.
      const isSame = widgets.length === before.length && widgets.every((widget, i) => widget === before[i]);
      return isSame ? layout : { ...layout, widgetCanvas: { widgets, lastModified: Date.now() } };
    });

  return {
    setEditMode: (isEditMode: boolean) => holder.change({ isEditMode }),
    setCurrentPage: (currentPage: number) => holder.change({ currentPage }),

    createNewFolder: (name: string, color: string = FOLDER_COLORS[0]) =>
      holder.edit((layout, page) => editing.addFolder(layout, page, name, color)),
    renameFolder: (folderId: string, name: string) =>
      holder.edit((layout, page) => editing.changeFolder(layout, page, folderId, { name })),
    changeFolderColor: (folderId: string, color: string) =>
      holder.edit((layout, page) => editing.changeFolder(layout, page, folderId, { color })),
    /** Moves its services to the end of the page. */
    deleteFolder: (folderId: string) =>
      holder.edit((layout, page) => editing.deleteFolder(layout, page, folderId)),
    moveItemToFolder: (itemId: string, folderId: string) =>
      holder.edit((layout, page) => editing.addItemToFolder(layout, page, folderId, itemId)),
    removeItemFromFolder: (folderId: string, itemId: string) =>
      holder.edit((layout, page) => editing.removeItemFromFolder(layout, page, folderId, itemId)),

    reorderGridItems: (from: number, to: number) =>
      holder.edit((layout, page) => editing.reorderItems(layout, page, from, to)),
    /** Deletes a folder including its contents. */
    deleteGridItem: (itemId: string) =>
      holder.edit((layout, page) => editing.deleteGridItem(layout, page, itemId)),
    /** Moves a tile into a slot of the dock (0 to 2), or out of it with -1. */
    moveItemToQuickAccess: (itemId: string, slot: number) =>
      holder.edit((layout, page) => editing.moveItemToQuickAccess(layout, page, itemId, slot)),

    // The page is added before the length is read, so the index refers to the new list: with three
    // pages afterwards, `currentPage` becomes 2.
    addNewPage: () => {
      holder.edit(editing.addPage);
      holder.change({ currentPage: holder.get().layout.pages.length - 1 });
    },
    // Takes the page's index from the caller, unlike the tile operations, which use the page that
    // the holder passes.
    deletePage: (pageIndex: number) => holder.edit((layout) => editing.deletePage(layout, pageIndex)),

    // The new list is computed outside the edit because the caller needs `result` at once. If it
    // isn't ok, the layout and its timestamp stay untouched.
    addWidget: (widget: PortalWidgetKind): AddWidgetResult => {
      const { widgets, result } = addWidgetToCanvas(holder.get().layout.widgetCanvas.widgets, widget);
      if (result.ok) editWidgets(() => widgets);
      return result;
    },
    removeWidget: (widgetId: string) => editWidgets((widgets) => removeWidgetFromCanvas(widgets, widgetId)),
    reorderWidgets: (from: number, to: number) =>
      editWidgets((widgets) => reorderWidgetCanvas(widgets, from, to)),

    setGridColumns: (gridColumns: number) => holder.edit((layout) => ({ ...layout, gridColumns })),
    setIconSize: (iconSize: PortalIconSize) => holder.edit((layout) => ({ ...layout, iconSize })),

    /** Rebuilds the layout with current data from the server. */
    refreshLayout: () => holder.refresh(),
  };
}
