/*
 * Checks what the hook opens after the sign-in, on fake timers and with `open` mocked. A test
 * first puts a token and its visit into storage or has a link parsed, then switches the boolean
 * prop and lets time pass. The prop going back to false ends a session, which must cancel both a
 * waiting timer and an open question.
 */
import { act, renderHook } from "@testing-library/react-native";
import { open } from "core/navigation/open";
import { getVisit } from "core/session/visit";
import { openDialogs } from "core/ui/dialog";
import { PENDING_ROOM_INVITE_TOKEN_KEY } from "features/rooms";
import { asyncStore } from "platform/asyncStore";
import { linking } from "../links";
import { usePendingTarget } from "./usePendingTarget";

jest.mock("core/navigation/open");
jest.useFakeTimers();

/**
 * One second is well beyond the 200 ms that the hook waits before it looks for a target.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
/**
 * By default the invitation belongs to the current visit, so the hook opens it without a question.
 * Any other visit brings up the dialog.
 */
const keep = (token: string, visit = getVisit()) =>
  asyncStore.multiSet([
    [PENDING_ROOM_INVITE_TOKEN_KEY, token],
    ["pending_room_invite_visit", visit],
  ]);
beforeEach(() => jest.mocked(open).mockClear());

test("an invitation waits for the sign-in and opens once per session", async () => {
  await keep(" lotus ");
  const { rerender } = await renderHook(usePendingTarget, { initialProps: false });
  await wait();
  expect(open).not.toHaveBeenCalled();

  await rerender(true);
  await wait();
  await rerender(true);
  await wait();
  expect(jest.mocked(open).mock.calls).toEqual([["RoomInviteEntry", { token: "lotus" }]]);

  // No fake time passes between these three renders, so the cleanup clears the timer before its
  // 200 ms are over and the count stays at 1.
  await rerender(false);
  await rerender(true);
  await rerender(false); // signed out again before it could open
  await wait();
  expect(open).toHaveBeenCalledTimes(1);

  await rerender(true);
  await wait();
  expect(open).toHaveBeenCalledTimes(2);
});

test("the screen of a deep link takes precedence over an older invitation", async () => {
  await keep("lotus");
  // Stands for a link followed before the sign-in. The hook takes its screen first and returns
  // before it reads the stored token.
  linking.getStateFromPath?.("/chat/12", linking.config);
  await renderHook(usePendingTarget, { initialProps: true });
  await wait();
  expect(jest.mocked(open).mock.lastCall).toEqual(["Chat", { userId: 12 }]);
});

test("ignores a blank invitation token", async () => {
  await keep("  ");
  await renderHook(usePendingTarget, { initialProps: true });
  await wait();
  expect(open).not.toHaveBeenCalled();
});

test("an invitation from an earlier visit needs a confirmation", async () => {
  const readKept = () => asyncStore.getItem(PENDING_ROOM_INVITE_TOKEN_KEY);
  const answer = async (isYes: boolean) => {
    openDialogs.get()[0]?.answer(isYes);
    await wait();
  };
  await keep("lotus", "earlier");
  const { rerender } = await renderHook(usePendingTarget, { initialProps: true });
  await wait();
  expect(openDialogs.get()).toHaveLength(1);
  // Ending the session isn't a "no": the hook forgets an invitation only while its signal isn't
  // aborted, so the token has to survive.
  await rerender(false); // signed out without an answer
  await wait();
  expect([openDialogs.get().length, await readKept()]).toEqual([0, "lotus"]);

  await rerender(true);
  await wait();
  expect(open).not.toHaveBeenCalled();
  await answer(true);
  expect(jest.mocked(open).mock.calls).toEqual([["RoomInviteEntry", { token: "lotus" }]]);

  // A "yes" leaves the token in storage, so the next session asks again. Only the "no" removes it.
  await rerender(false);
  await rerender(true);
  await wait();
  await answer(false);
  expect(open).toHaveBeenCalledTimes(1);
  expect(await readKept()).toBeNull();
});
