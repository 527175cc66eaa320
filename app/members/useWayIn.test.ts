/*
 * Checks the order and the number of screens the hook opens once somebody is signed in. Storage
 * supplies the invitation, `linking` the screen of a link, and the mocked `open` records the
 * outcome. Time moves only through `wait`, so renders without it in between happen at the same
 * moment.
 */
import { act, renderHook } from "@testing-library/react-native";
import { open } from "core/navigation/open";
import { PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
import { asyncStore } from "platform/asyncStore";
import { linking } from "../links";
import { useWayIn } from "./useWayIn";

jest.mock("core/navigation/open");
jest.useFakeTimers();

const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

test("an invitation waits for the sign-in and opens once in each session", async () => {
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, " lotus ");
  const { rerender } = await renderHook(useWayIn, { initialProps: false });
  await wait();
  expect(open).not.toHaveBeenCalled();

  await rerender(true);
  await wait();
  await rerender(true);
  await wait();
  expect(jest.mocked(open).mock.calls).toEqual([["RoomInviteEntry", { token: "lotus" }]]);

  // The hook's timer needs 200 ms, but the clock stands still here: the last render clears it
  // before it can fire.
  await rerender(false);
  await rerender(true);
  await rerender(false); // signed out again before it could open
  await wait();
  expect(open).toHaveBeenCalledTimes(1);

  await rerender(true);
  await wait();
  expect(open).toHaveBeenCalledTimes(2);
});

test("the screen of a link comes before an older invitation", async () => {
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, "lotus");
  linking.getStateFromPath?.("/chat/12", linking.config);
  await renderHook(useWayIn, { initialProps: true });
  await wait();
  // Looks at the last call only, as the mock may still hold those of the test before.
  expect(jest.mocked(open).mock.lastCall).toEqual(["Chat", { userId: 12 }]);
});

test("blanks are no invitation", async () => {
  jest.mocked(open).mockClear();
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, "  ");
  await renderHook(useWayIn, { initialProps: true });
  await wait();
  expect(open).not.toHaveBeenCalled();
});
