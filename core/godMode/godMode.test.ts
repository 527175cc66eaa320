import { renderHook } from "@testing-library/react-native";
import { log } from "core/log";
import { useUser } from "core/session/UserProvider";
import { asyncStore } from "platform/asyncStore";
import { getGodModeQueryParams } from "./getGodModeQueryParams";
import { useGodModeFilters } from "./useGodModeFilters";

jest.mock("core/session/UserProvider");

test.each([
  ['{"godModeEnabled":true}', "7", { math: "7" }],
  ['{"godModeEnabled":true}', "", {}],
  ['{"godModeEnabled":false}', "7", {}],
  ["null", "7", {}],
  ['{"godMode', "7", {}],
])("lists for the user %s with the organisation %j are asked for with %j", async (user, math, params) => {
  jest.spyOn(log, "failure").mockReturnValue();
  await asyncStore.multiSet([
    ["user", user],
    ["active_math_id", math],
  ]);
  expect(await getGodModeQueryParams()).toEqual(params);
});

test.each([
  ["b", "b"],
  ["gone", "a"],
  [undefined, "a"],
])("with %s chosen the banner names %s", async (activeMathId, shown) => {
  const godModeFilters = ["a", "b"].map((mathId) => ({ mathId, mathName: mathId, filters: [] }));
  jest.mocked(useUser).mockReturnValue({ godModeFilters, activeMathId } as never);
  const { result } = await renderHook(useGodModeFilters);
  expect(result.current.activeMath?.mathId).toBe(shown);
});
