import { mostLinks } from "../adValues";

interface Owned {
  ownerId: number;
}

/** The channels that come with the services of their owners. An owner's first channel stands for them all. */
export function findChannelsOfServices(
  selected: number[],
  services: (Owned & { id: number })[],
  channels: (Owned & { ID: number })[],
): number[] {
  const found = selected.flatMap((id) => {
    const owner = services.find((service) => service.id === id)?.ownerId;
    return channels.find(({ ownerId }) => ownerId === owner)?.ID ?? [];
  });
  return [...new Set(found)];
}

/** Ticks a row, or takes the tick away. Nothing happens to a list that is full. */
export function toggle(ids: number[], id: number): number[] {
  if (ids.includes(id)) return ids.filter((other) => other !== id);
  return ids.length < mostLinks ? [...ids, id] : ids;
}
