/*
 * Runs the hook on fake timers with `open` mocked, so a test decides when time passes and reads
 * from the mock what was opened. The token comes from storage, and the boolean prop plays the part
 * of the sign-in.
 */
import { act, renderHook } from "@testing-library/react-native";
import { open } from "core/navigation/open";
import { PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
import { asyncStore } from "platform/asyncStore";
import { usePendingInvite } from "./usePendingInvite";

jest.mock("core/navigation/open");
jest.useFakeTimers();

/**
 * The async variant also lets promises settle between timers, so a storage read that a timer
 * starts is finished before the next expectation.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

test("an invitation waits for the sign-in and opens once in each session", async () => {
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, " lotus ");
  const { rerender } = await renderHook(usePendingInvite, { initialProps: false });
  await wait();
  expect(open).not.toHaveBeenCalled();

  await rerender(true);
  await wait();
  await rerender(true);
  await wait();
  expect(jest.mocked(open).mock.calls).toEqual([["RoomInviteEntry", { token: "lotus" }]]);

  await rerender(false);
  await rerender(true);
  await rerender(false); // signed out again before it could open
  await wait();
  expect(open).toHaveBeenCalledTimes(1);

  await rerender(true);
  await wait();
  expect(open).toHaveBeenCalledTimes(2);
});

test("blanks are no invitation", async () => {
  // Drops the calls recorded by the first test, since this one expects none at all.
  jest.mocked(open).mockClear();
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, "  ");
  await renderHook(usePendingInvite, { initialProps: true });
  await wait();
  expect(open).not.toHaveBeenCalled();
});
