/** How many preachers, and how many services, a festival can name. */
export const maxLinks = 20;

interface Owned {
  ownerId: number;
}

/** The first channel of each owner of the selected services. */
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

/** Ticks or unticks a row. A full list stays as it is. */
export function toggle(ids: number[], id: number): number[] {
  if (ids.includes(id)) return ids.filter((other) => other !== id);
  return ids.length < maxLinks ? [...ids, id] : ids;
}
