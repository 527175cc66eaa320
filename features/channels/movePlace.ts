/** Returns a copy with one item moved up or down. */
export function movePlace<Item>(items: Item[], from: number, step: 1 | -1): Item[] {
  const moved = items.toSpliced(from, 1);
  const item = items[from];
  return item === undefined ? items : moved.toSpliced(from + step, 0, item);
}
