/*
 * Runs useChoices with the shared query client and the real calendar service, while the API calls,
 * the user hooks and the position lookup are replaced. The tests check which layer wins among
 * defaults, profile, saved settings and unsaved changes, and when moveHere may save.
 */
import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { geoLocationService } from "core/location/geoLocationService";
import { queryClient } from "core/query/queryClient";
import { useUser, useUserId } from "core/session/UserProvider";
import type { PropsWithChildren } from "react";
import { selectedOrganization } from "../ekadashiService";
import { useChoices } from "./useChoices";

jest.mock("core/session/UserProvider");

// Query results arrive within the same `act` as the change.
notifyManager.setScheduler(queueMicrotask);

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const get = jest.spyOn(apiClient, "get");
const put = jest.spyOn(apiClient, "put");
const answer = (data: object) => ({ data: data as never, status: 200, headers: {} });
const refuse = (status: number) => new ApiFailure({ status, request: { method: "GET", path: "" } });

beforeEach(() => {
  jest.mocked(useUserId).mockReturnValue(1);
  jest.mocked(useUser).mockReturnValue({ user: { ID: 1, city: "Kazan" } } as ReturnType<typeof useUser>);
  // Echoes what was sent, since save puts the answer into the cache. The reset also clears the
  // call count that the last test checks.
  put.mockReset().mockImplementation(async (_, preference = {}) => answer(preference));
});
// All tests share this client, so a cached preference would otherwise show up in the next test.
afterEach(() => queryClient.clear());

const saved = {
  enabled: true,
  fastStartReminder: false,
  paranaReminder: true,
  organizationId: "pure_bhakti",
  city: "",
  country: "",
  timezone: "Asia/Kolkata",
  useQuietHours: true,
  quietStartHour: 21,
  quietEndHour: 6,
};

test("shows the saved settings; a reset drops only unsaved switches", async () => {
  get.mockResolvedValue(answer(saved));
  const { result } = await renderHook(useChoices, { wrapper });
  // The saved city is empty, so dropBlanks removes it and "Kazan" from the profile shows through.
  await waitFor(() => expect(result.current.preference).toEqual({ ...saved, city: "Kazan" }));
  await waitFor(async () => expect(await selectedOrganization.get()).toBe("pure_bhakti"));

  await act(async () => {
    result.current.changeSwitches({ enabled: false });
    result.current.changePlace({ city: "Omsk" });
  });
  expect(result.current.preference).toMatchObject({ enabled: false, city: "Omsk" });
  // Place and switches are separate states: the reset brings back the saved `enabled: true` and
  // leaves "Omsk" alone.
  await act(async () => result.current.resetSwitches());
  expect(result.current.preference).toMatchObject({ enabled: true, city: "Omsk" });
});

test("the saved settings don't replace an organisation that was selected before they arrive", async () => {
  // Holds the answer back until the organisation has been changed, which fixes the order of the
  // two events.
  let letGo = () => {};
  get.mockReturnValue(
    new Promise((resolve) => {
      letGo = () => resolve(answer(saved));
    }),
  );
  const { result } = await renderHook(useChoices, { wrapper });
  await act(async () => result.current.changePlace({ organizationId: "sri_chaitanya_math" }));
  await act(async () => letGo());
  // The default is false and the saved value true, so this waits until the saved settings have
  // really been merged in.
  await waitFor(() => expect(result.current.preference.enabled).toBe(true));
  expect(result.current.preference.organizationId).toBe("sri_chaitanya_math");
  expect(await selectedOrganization.get()).toBe("sri_chaitanya_math");
});

// After a 404 the preference counts as known but empty, so moveHere saves once. After a 403 it
// stays undefined, and only the local place changes.
test.each([
  ["nothing is saved yet", 404, 1],
  ["the saved settings are unknown", 403, 0],
])("saves the device's position unless that would disable reminders: %s", async (_, status, saves) => {
  get.mockRejectedValue(refuse(status));
  const place = { city: "Omsk", country: "Russia", latitude: 55, longitude: 73 };
  jest.spyOn(geoLocationService, "detectLocation").mockResolvedValue(place);
  const { result } = await renderHook(useChoices, { wrapper });
  // moveHere decides by the result of the first read, so that read must have ended before the
  // call.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await act(() => result.current.moveHere());
  expect(result.current.preference).toMatchObject({ city: "Omsk", country: "Russia", enabled: false });
  expect(put).toHaveBeenCalledTimes(saves);
});
