import type { CafeTable } from "../../cafeRecords";

export const tileSize = 60;

/** The floor as this window shows it, in points. */
export interface Floor {
  width: number;
  height: number;
}

/** In per cent of the floor, so that every phone shows the same room. */
export type Place = Pick<CafeTable, "posX" | "posY">;

const limit = (value: number, most: number) => Math.max(0, Math.min(most, value));

/** By the tables' ids. */
type Places = Record<number, Place>;

export const findPlaces = (tables: CafeTable[]): Places =>
  Object.fromEntries(tables.map(({ id, posX, posY }) => [id, { posX, posY }]));

export const roundPlaces = (places: Places): Places =>
  Object.fromEntries(
    Object.entries(places).map(([id, { posX, posY }]) => [
      id,
      { posX: Math.round(posX), posY: Math.round(posY) },
    ]),
  );

export const listPlaces = (places: Places): (Place & { id: number })[] =>
  Object.entries(places).map(([id, place]) => ({ id: Number(id), ...place }));

/** Where a tile lies. It never leaves the floor, or nobody could bring it back. */
export const findTile = ({ posX, posY }: Place, { width, height }: Floor) => ({
  left: limit((posX / 100) * width, width - tileSize),
  top: limit((posY / 100) * height, height - tileSize),
});

/** Where a table stands once its tile was dragged so far. */
export function movePlace(from: Place, x: number, y: number, floor: Floor): Place {
  const { left, top } = findTile(from, floor);
  return {
    posX: (limit(left + x, floor.width - tileSize) / floor.width) * 100,
    posY: (limit(top + y, floor.height - tileSize) / floor.height) * 100,
  };
}

/** One more than the highest in use: numbers of tables that are gone leave gaps. */
export const findNextNumber = (tables: Pick<CafeTable, "number">[]): string =>
  String(Math.max(0, ...tables.map(({ number }) => Number.parseInt(number, 10) || 0)) + 1);
