export const columns = 4;

interface Place<Item> {
  item: Item;
  row: number;
  column: number;
  /** Number of empty cells after this item, so that the next one starts a new row. */
  gap: number;
}

/** Arranges items in rows of four. Hidden items shorten their own row; the others keep their rows. */
export function arrangeRows<Item>(items: readonly Item[], isDrawn: (item: Item) => boolean): Place<Item>[] {
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    items.slice(row * columns, (row + 1) * columns).filter(isDrawn),
  );
  return rows.flatMap((drawn, row) =>
    drawn.map((item, column) => {
      const isLast = column === drawn.length - 1;
      return { item, row, column, gap: isLast ? columns - drawn.length : 0 };
    }),
  );
}
