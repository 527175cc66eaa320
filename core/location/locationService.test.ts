/*
 * Runs `locationService` against mocked public services and checks both the answer and whether it
 * is stored. For this the tests ask twice and count the requests made the second time. The cache
 * is cleared before each test, as a list kept by one would otherwise answer the next without any
 * request.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { locationService } from "./locationService";

type Answer = object | ApiFailure;

const request = { method: "GET", path: "" };
const noNetwork = new ApiFailure({ code: "ERR_NETWORK", request });
const diegoGarcia = { geonames: [{ name: "Diego Garcia" }] };
const notFound = new ApiFailure({ status: 404, request });

/** Mocks the public services: the response of each, by the last part of its path. */
function serve(answers: Record<string, Answer>) {
  // `spyOn` returns the existing spy when called again, so the count is cleared to start from zero
  // with each `serve`.
  const get = jest.spyOn(apiClient, "get").mockClear();
  return get.mockImplementation(async (address, { query } = {}) => {
    // The query has this code only if the partial match was picked instead of India; "Diego
    // Garcia" in the result then gives the mistake away.
    const isAtoll = query?.country === "IO";
    const data = isAtoll ? diegoGarcia : (answers[address.split("/").pop() ?? ""] ?? noNetwork);
    if (data instanceof ApiFailure) throw data;
    return { data: data as never, status: 200, headers: {} };
  });
}

beforeEach(async () => {
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  await locationService.clearCache();
});

test("countries are built in until the service responds, then cached", async () => {
  serve({});
  // The number of countries in the built-in table. This answer must not be cached, or the
  // service's list below would never be requested.
  expect(await locationService.getCountries()).toHaveLength(48);

  // Unsorted on purpose, and Nauru has no capital: neither may get in the way of the result.
  const all = [{ name: { common: "Peru" }, capital: ["Lima"] }, { name: { common: "Nauru" } }];
  const get = serve({ all });
  const names = async () => (await locationService.getCountries()).map(({ name }) => name.common);
  expect(await names()).toEqual(["Nauru", "Peru"]);
  expect(await names()).toEqual(["Nauru", "Peru"]);
  expect(get).toHaveBeenCalledTimes(1);
});

/**
 * The partial match comes first, so that taking the first entry would give the wrong code.
 */
const india = [
  { name: { common: "British Indian Ocean Territory" }, cca2: "IO" },
  { name: { common: "India" }, cca2: "IN" },
];
const builtIn = locationService.getFallbackCities("India");

test.each<[string, Record<string, Answer>, string[], boolean]>([
  [
    "a list with duplicates",
    { India: india, searchJSON: { geonames: [{ name: "Puri" }, { name: "Agra" }, { name: "Puri" }] } },
    ["Agra", "Puri"],
    true,
  ],
  ["an empty list", { India: india, searchJSON: { geonames: [] } }, builtIn, true],
  ["an unknown country", { India: notFound }, builtIn, true],
  [
    "an exceeded quota",
    { India: india, searchJSON: { status: { message: "limit exceeded" } } },
    builtIn,
    false,
  ],
  ["a network error", { India: noNetwork }, builtIn, false],
])("after %s the cities are right, and cached only if final", async (_, answers, cities, isKept) => {
  serve(answers);
  expect(await locationService.getCities("India")).toEqual(cities);
  const get = serve(answers);
  expect(await locationService.getCities("India")).toEqual(cities);
  expect(get.mock.calls.length === 0).toBe(isKept);
});
