/*
 * Checks the optimistic hooks against requests that the tests settle by hand. `show` renders
 * `useInstantValue` with a fresh logical time, `act` applies changes, and `answers` then accepts
 * or refuses each waiting `send`. Rerendering with another `askedAt` plays a server response that
 * was requested earlier or later than the change. The store of changes and its clock belong to the
 * module and outlive a test, so each test uses a value name of its own.
 */
import { act, renderHook } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { queryClient } from "./queryClient";
import { useInstantCount, useInstantValue, withRequestTime } from "./useInstantValue";

// With a fixed user id the hooks need no provider, and the store's keys become e.g. `1 heart`.
jest.mock("core/session/UserProvider", () => ({ useUserId: () => 1 }));

/**
 * Holds one entry per call of `send`, in call order, so `answers[1]` settles the second request.
 */
let answers: { take: () => void; refuse: () => void }[];
const send = jest.fn(
  () =>
    new Promise<void>((resolve, reject) =>
      answers.push({ take: resolve, refuse: () => reject(new Error()) }),
    ),
);
beforeEach(() => {
  answers = [];
  send.mockClear();
});

interface Answer {
  known: string;
  askedAt: number;
}

/** `askedAt` of a request that is sent now. */
const getTime = () =>
  withRequestTime(
    async () => {},
    (_, askedAt) => askedAt,
  );

const show = async (name: string) =>
  renderHook(({ known, askedAt }: Answer) => useInstantValue(name, known, askedAt, send), {
    initialProps: { known: "off", askedAt: await getTime() },
  });

test("a change shows at once, and only responses to later requests replace it", async () => {
  const { result, rerender } = await show("heart");
  const askedBefore = await getTime();
  await act(async () => void result.current[1]("on"));
  expect(result.current[0]).toBe("on");
  // This time is later than the change, but a value being sent has `since: Infinity`, which is
  // greater than any `askedAt`.
  await rerender({ known: "off", askedAt: await getTime() });
  expect(result.current[0]).toBe("on"); // still being sent
  await act(async () => answers[0]?.take());
  // The logical times are 1 for `show`, 2 for `askedBefore`, 3 for the rerender above and 4 for
  // the confirmation. As 4 > 2, the change wins here; the next rerender has time 5 and wins over
  // it.
  await rerender({ known: "off", askedAt: askedBefore });
  expect(result.current[0]).toBe("on");
  await rerender({ known: "off", askedAt: await getTime() });
  expect(result.current[0]).toBe("off"); // changed back on another device
});

test("of several quick changes, the first and the last one are sent", async () => {
  const { result } = await show("follow");
  // While "on" waits for its answer, "off" and then "on again" overwrite the same store entry. The
  // sending loop reads the entry only after the answer, so it never sees "off".
  for (const value of ["on", "off", "on again"]) await act(async () => void result.current[1](value));
  expect(send.mock.calls).toEqual([["on"]]);
  await act(async () => answers[0]?.take());
  expect(send.mock.calls).toEqual([["on"], ["on again"]]);
});

test("a failed change returns to the last confirmed value", async () => {
  const { result } = await show("reaction");
  let failed: Promise<unknown> = Promise.resolve();
  await act(async () => {
    // This first call runs the loop that also sends "twice", so its promise is the one that
    // rejects. The second call only stores its value and returns.
    failed = result.current[1]("on").catch((error) => error);
  });
  await act(async () => void result.current[1]("twice"));
  await act(async () => answers[0]?.take());
  await act(async () => answers[1]?.refuse());
  expect(await failed).toBeInstanceOf(Error);
  expect(result.current[0]).toBe("on");
});

test("a change to a record that is gone refetches the screen's data", async () => {
  const refetch = jest.spyOn(queryClient, "invalidateQueries");
  const { result } = await show("gone");
  send.mockRejectedValueOnce(
    new ApiFailure({ status: 404, request: { method: "POST", path: "/channels/1/follow" } }),
  );
  await act(async () => void result.current[1]("on").catch(() => {}));
  expect(result.current[0]).toBe("off");
  expect(refetch).toHaveBeenCalledWith({ type: "active" });
});

test("a change back is sent even if the first request failed, as it may have arrived", async () => {
  const { result } = await show("like");
  // "off" equals the value before the change, but it must still be sent: after the failure the
  // loop finds that the latest value differs from the sent "on", and goes round again.
  for (const value of ["on", "off"]) await act(async () => void result.current[1](value));
  await act(async () => answers[0]?.refuse());
  expect(send.mock.calls).toEqual([["on"], ["off"]]);
  await act(async () => answers[1]?.take());
  expect(result.current[0]).toBe("off");
});

test("two places that add to a counter at the same time count twice", async () => {
  const askedAt = await getTime();
  const places = [];
  for (const _ of [1, 2]) places.push(await renderHook(() => useInstantCount("comments", 5, askedAt)));
  const takeBack: (() => void)[] = [];
  // Adding starts from the stored count, not the rendered one: 5 + 1 = 6, then 6 + 1 = 7. Undoing
  // subtracts one from the current 7 instead of restoring 5, which would drop the other place's
  // comment.
  for (const { result } of places) await act(async () => void takeBack.push(result.current[1]()));
  expect(places.map(({ result }) => result.current[0])).toEqual([7, 7]);
  await act(async () => takeBack[0]?.());
  expect(places.map(({ result }) => result.current[0])).toEqual([6, 6]);
});
