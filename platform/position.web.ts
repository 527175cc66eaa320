import type { GetPosition, Position, RequestPositionPermission } from "./position.types";

class PositionRefused extends Error {}

/** A browser asks the person when a page looks for the position. Without any patience, it only asks. */
export const requestPositionPermission: RequestPositionPermission = async () => {
  const look = findPosition({ timeout: 0, maximumAge: Number.POSITIVE_INFINITY });
  return look.then(
    () => true,
    (error) => !(error instanceof PositionRefused),
  );
};

export const getPosition: GetPosition = (patience) => findPosition({ enableHighAccuracy: true, ...patience });

function findPosition(options: PositionOptions): Promise<Position> {
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      ({ code, PERMISSION_DENIED, message }) =>
        reject(code === PERMISSION_DENIED ? new PositionRefused(message) : new Error(message)),
      options,
    );
  });
}
