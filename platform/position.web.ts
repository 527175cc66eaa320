import type { GetPosition, Position, RequestPositionPermission } from "./position.types";

class PositionRefused extends Error {}

/** Browsers ask for the permission when a page requests the position. */
export const requestPositionPermission: RequestPositionPermission = async () => {
  const permission = await navigator.permissions.query({ name: "geolocation" });
  if (permission.state !== "prompt") return permission.state === "granted";
  return new Promise((resolve) => {
    permission.onchange = () => resolve(permission.state === "granted");
    // Not every browser fires the change event, and none does if the prompt is closed without an answer.
    findPosition({}).then(
      () => resolve(true),
      (error) => resolve(!(error instanceof PositionRefused)),
    );
  });
};

export const getPosition: GetPosition = (options) => findPosition({ enableHighAccuracy: true, ...options });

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
