/*
 * Fails when a service is in `DEFAULT_SERVICES` but in neither a default folder nor the default
 * dock, so a new user would have no tile for it.
 */
import { DEFAULT_PORTAL_FOLDER_DEFINITIONS, DEFAULT_QUICK_ACCESS_SERVICE_IDS } from "./defaultLayout";
import { DEFAULT_SERVICES } from "./services";

test("every service has a tile on the portal of a new user", () => {
  const shown: string[] = [
    ...DEFAULT_PORTAL_FOLDER_DEFINITIONS.flatMap(({ serviceIds }) => [...serviceIds]),
    ...DEFAULT_QUICK_ACCESS_SERVICE_IDS,
  ];
  const hidden = DEFAULT_SERVICES.filter(({ id }) => !shown.includes(id));
  // Compares messages instead of a count, so that a failure names each service to add.
  expect(hidden.map(({ id }) => `Add ${id} to a folder in defaultLayout.ts`)).toEqual([]);
});
