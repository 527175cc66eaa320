import { renderHook } from "@testing-library/react-native";
import { useUser } from "core/session/UserProvider";
import { useGodModeFilters } from "./useGodModeFilters";
import { useTradition } from "./useTradition";

jest.mock("core/session/UserProvider");

test.each([
  [{ godModeEnabled: true }, "7", "7"],
  [{ godModeEnabled: true }, "", undefined],
  [{ godModeEnabled: false }, "7", undefined],
  [undefined, "7", undefined],
])(
  "god mode: for the user %j and the tradition %j the filter is %j",
  async (user, activeMathId, tradition) => {
    jest.mocked(useUser).mockReturnValue({ user, activeMathId } as never);
    expect((await renderHook(useTradition)).result.current).toBe(tradition);
  },
);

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
