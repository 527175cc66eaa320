import { type ComponentProps, useContext } from "react";
import { StyleSheet } from "react-native";
import { useAnimatedStyle } from "react-native-reanimated";
import { DraggablePortalItem } from "../drag/DraggablePortalItem";
import { columns } from "./arrangeRows";
import { computeRowDepth } from "./rowDepth";
import { PageView } from "./TilePage";

interface Props extends ComponentProps<typeof DraggablePortalItem> {
  row: number;
  column: number;
  /** Number of empty cells after this one. */
  gap: number;
}

/** One cell of the grid, a quarter of a row wide. It tilts back as its row scrolls out of view. */
export function TileCell({ row, column, gap, ...item }: Props) {
  const view = useContext(PageView);
  const depth = useAnimatedStyle(() => {
    const look =
      view &&
      computeRowDepth({
        row,
        rowHeight: view.rowHeight.get(),
        scroll: view.scroll.get(),
        pageHeight: view.pageHeight.get(),
      });
    if (!look) return plain;
    const transform = [{ perspective: 1000 }, { rotateX: `${look.tilt}deg` }, { scale: look.scale }];
    return { opacity: look.opacity, transform };
  });
  const place = {
    marginRight: percent(gap),
    // The middle of the row, relative to this cell.
    transformOrigin: [`${(columns / 2 - column) * 100}%`, "50%", 0],
  };
  return <DraggablePortalItem {...item} style={[styles.cell, place, depth]} />;
}

/** A constant, so that the style doesn't change while the row is in view. */
const plain = { opacity: 1, transform: [] };

const percent = (count: number) => `${(count * 100) / columns}%` as const;

const styles = StyleSheet.create({ cell: { width: percent(1), alignItems: "center" } });
