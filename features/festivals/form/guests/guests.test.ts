/*
 * Checks how channels follow from linked services, and how the limit of ticks holds.
 */
import { findChannelsOfServices, toggle } from "./guests";

test("finds the first channel of the owner of linked services, once", () => {
  // Services 1 and 2 belong to owner 7, who has two channels, and service 3 to owner 8, who has
  // none. Service 99 doesn't exist.
  const services = [1, 2, 3].map((id) => ({ id, ownerId: id === 3 ? 8 : 7 }));
  const channels = [
    { ID: 20, ownerId: 7 },
    { ID: 21, ownerId: 7 },
  ];
  expect(findChannelsOfServices([1, 2, 3, 99], services, channels)).toEqual([20]);
  // An unknown service has no owner, which must not match an owner numbered 0.
  expect(findChannelsOfServices([99], services, [{ ID: 1, ownerId: 0 }])).toEqual([]);
});

test("a full list takes no further tick", () => {
  const full = Array.from({ length: 20 }, (_, index) => index + 1);
  expect(toggle(full, 21)).toBe(full);
  // Unticking 3 leaves 19 ids, so 21 fits in at the end.
  expect(toggle(toggle(full, 3), 21).slice(-2)).toEqual([20, 21]);
});
