import { NavigationRouteContext } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { replaceWith } from "core/navigation/open";
import { Text } from "react-native";
import { ProtectedScreen } from "./ProtectedScreen";
import { useUser } from "./UserProvider";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));
jest.mock("core/navigation/open");
jest.mock("./UserProvider");
jest.useFakeTimers();

const guest = { isLoggedIn: false };
const newcomer = { isLoggedIn: true, user: { ID: 1 } };
const member = { isLoggedIn: true, user: { ID: 1, isProfileComplete: true } };

const draw = (session: object, requireCompleteProfile: boolean) => {
  jest.mocked(useUser).mockReturnValue(session as ReturnType<typeof useUser>);
  return (
    <NavigationRouteContext value={{ key: "market-1", name: "Market", params: { city: "Pune" } }}>
      <ProtectedScreen requireCompleteProfile={requireCompleteProfile}>
        <Text>inside</Text>
      </ProtectedScreen>
    </NavigationRouteContext>
  );
};

test.each([
  ["a guest", guest, false, [["Login"]]],
  [
    "a user without a profile",
    newcomer,
    true,
    [
      [
        "Registration",
        { isDarkMode: false, phase: "profile", next: { name: "Market", params: { city: "Pune" } } },
      ],
    ],
  ],
  ["a user without a profile, where none is required", newcomer, false, []],
  ["a user", member, true, []],
])("access for %s", async (_, session, needsProfile, opened) => {
  jest.mocked(replaceWith).mockClear();
  await render(draw(session, needsProfile));
  expect(screen.queryByText("inside") !== null).toBe(opened.length === 0);
  await act(() => jest.advanceTimersByTime(100));
  expect(jest.mocked(replaceWith).mock.calls).toEqual(opened);
});

test("doesn't redirect after the profile was completed", async () => {
  jest.mocked(replaceWith).mockClear();
  const { rerender } = await render(draw(newcomer, true));
  await rerender(draw(member, true));
  await act(() => jest.advanceTimersByTime(100));
  expect(replaceWith).not.toHaveBeenCalled();
});
