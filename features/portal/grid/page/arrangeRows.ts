export const columns = 4;

interface Place<Item> {
  item: Item;
  row: number;
  column: number;
  /** How many places after it stay free, so that the next tile begins a row. */
  gap: number;
}

/** Where each item of a list stands, in rows of four. What can't be drawn leaves its row one short, and no other. */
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
