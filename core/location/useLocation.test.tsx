/*
 * Tests the lists of countries and cities in a form, and the detection of the user's place, with
 * the device's position and the network calls mocked. Each form gets its own query client, so no
 * cached list passes from one test to the next. The language is Russian throughout, as the last
 * test compares a localized message.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { getPosition, requestPositionPermission } from "platform/position";
import type { PropsWithChildren } from "react";
import { geoLocationService } from "./geoLocationService";
import { locationService } from "./locationService";
import { useLocation } from "./useLocation";

jest.mock("platform/position");

const vrindavan = { latitude: 27.58, longitude: 77.7 };

beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});

// By default the permission is given and the countries load. Tests that need a failure override
// these mocks after this has run.
beforeEach(() => {
  jest.spyOn(log, "failure").mockReturnValue();
  jest.spyOn(log, "warn").mockReturnValue();
  jest.mocked(requestPositionPermission).mockResolvedValue(true);
  jest.mocked(getPosition).mockResolvedValue(vrindavan);
  jest.spyOn(locationService, "findCountries").mockResolvedValue(locationService.getFallbackCountries());
});

async function openForm() {
  // Unused queries are dropped at once, so no garbage collection timer keeps Jest running.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(useLocation, { wrapper });
  return result;
}

const geocode = (data: object) =>
  jest.spyOn(apiClient, "get").mockResolvedValue({ data: data as never, status: 200, headers: {} });

test("cities of the previously chosen country don't replace those of the current one", async () => {
  // Holds the resolver of the request for Russia, so that the test can answer it after the one for
  // India.
  let answerFirst = (_: string[]) => {};
  jest
    .spyOn(locationService, "findCities")
    .mockImplementation((country) =>
      country === "Russia" ? new Promise((resolve) => (answerFirst = resolve)) : Promise.resolve(["Mayapur"]),
    );
  const form = await openForm();
  // Not awaited: `fetchCities` waits for its request, which stays open until `answerFirst` is
  // called below.
  await act(async () => void form.current.fetchCities("Russia"));
  await act(() => form.current.fetchCities("India"));
  await act(async () => answerFirst(["Moscow"]));
  expect(form.current.citiesData).toEqual(["Mayapur"]);
});

test("the built-in countries are replaced when the service responds again", async () => {
  const all = [{ name: { common: "Nauru" }, capital: [] }];
  jest
    .spyOn(locationService, "findCountries")
    .mockRejectedValueOnce(new Error("away"))
    .mockResolvedValue(all);
  const form = await openForm();
  // One failed attempt is enough to show the built-in list, while the query is still waiting to
  // retry.
  await waitFor(() => expect(form.current.countriesData).toHaveLength(48));
  expect(form.current.loadingCountries).toBe(false);
  // React Query waits a second before its first retry by default, as long as `waitFor` would wait
  // without this timeout.
  await waitFor(() => expect(form.current.countriesData).toEqual(all), { timeout: 3000 });
});

test("the detected place is matched with the list of countries", async () => {
  // The lower-case "india" has to find the list's "India", and the town is used as the city, not
  // the district.
  geocode({ address: { country: "india", town: "Vrindavan", state_district: "Mathura" } });
  const form = await openForm();
  expect(await act(() => form.current.autoDetectLocation())).toEqual({
    country: "India",
    countryData: { name: { common: "India" }, capital: ["New Delhi"] },
    city: "Vrindavan",
  });
});

test("a failed geocoding still returns the position, a missing permission throws a localized error", async () => {
  jest.spyOn(apiClient, "get").mockRejectedValue(new Error("down"));
  expect(await geoLocationService.detectLocation()).toEqual({ ...vrindavan, country: "", city: "" });

  jest.mocked(requestPositionPermission).mockResolvedValue(false);
  await expect(geoLocationService.detectLocation()).rejects.toThrow("Доступ к геолокации запрещён");
});
