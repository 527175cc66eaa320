import type { CafeTable } from "../../cafeRecords";

export const tileSize = 60;

/** Size of the floor plan on this screen, in points. */
export interface Floor {
  width: number;
  height: number;
}

/** In percent of the floor plan, so that it looks the same on every screen. */
export type Place = Pick<CafeTable, "posX" | "posY">;

const limit = (value: number, max: number) => Math.max(0, Math.min(max, value));

/** By table id. */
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

/** Position of a tile in points, limited to the floor plan so that it stays within reach. */
export const findTile = ({ posX, posY }: Place, { width, height }: Floor) => ({
  left: limit((posX / 100) * width, width - tileSize),
  top: limit((posY / 100) * height, height - tileSize),
});

/** Position of a table after dragging it by the given distance. */
export function movePlace(from: Place, x: number, y: number, floor: Floor): Place {
  const { left, top } = findTile(from, floor);
  return {
    posX: (limit(left + x, floor.width - tileSize) / floor.width) * 100,
    posY: (limit(top + y, floor.height - tileSize) / floor.height) * 100,
  };
}

/** Highest number in use plus one, since deleted tables leave gaps. */
export const findNextNumber = (tables: Pick<CafeTable, "number">[]): string =>
  String(Math.max(0, ...tables.map(({ number }) => Number.parseInt(number, 10) || 0)) + 1);
