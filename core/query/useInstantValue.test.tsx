import { act, renderHook } from "@testing-library/react-native";
import { nextMoment, useInstantCount, useInstantValue } from "./useInstantValue";

jest.mock("core/session/UserProvider", () => ({ useUserId: () => 1 }));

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

const show = (name: string) =>
  renderHook(({ known, askedAt }: Answer) => useInstantValue(name, known, askedAt, send), {
    initialProps: { known: "off", askedAt: nextMoment() },
  });

test("a touch shows at once, and outlasts only answers that were asked for before it", async () => {
  const { result, rerender } = await show("heart");
  const askedBefore = nextMoment();
  await act(async () => void result.current[1]("on"));
  expect(result.current[0]).toBe("on");
  await rerender({ known: "off", askedAt: nextMoment() });
  expect(result.current[0]).toBe("on"); // still on its way
  await act(async () => answers[0]?.take());
  await rerender({ known: "off", askedAt: askedBefore });
  expect(result.current[0]).toBe("on");
  await rerender({ known: "off", askedAt: nextMoment() });
  expect(result.current[0]).toBe("off"); // taken back on another device
});

test("quick touches are sent one after the other, the last one last", async () => {
  const { result } = await show("follow");
  for (const value of ["on", "off", "on again"]) await act(async () => void result.current[1](value));
  expect(send.mock.calls).toEqual([["on"]]);
  await act(async () => answers[0]?.take());
  expect(send.mock.calls).toEqual([["on"], ["on again"]]);
});

test("after a refusal stands what the server had taken last", async () => {
  const { result } = await show("reaction");
  let failed: Promise<unknown> = Promise.resolve();
  await act(async () => {
    failed = result.current[1]("on").catch((error) => error);
  });
  await act(async () => void result.current[1]("twice"));
  await act(async () => answers[0]?.take());
  await act(async () => answers[1]?.refuse());
  expect(await failed).toBeInstanceOf(Error);
  expect(result.current[0]).toBe("on");
});

test("what was taken back goes out even if the first answer was lost: it may have arrived", async () => {
  const { result } = await show("like");
  for (const value of ["on", "off"]) await act(async () => void result.current[1](value));
  await act(async () => answers[0]?.refuse());
  expect(send.mock.calls).toEqual([["on"], ["off"]]);
  await act(async () => answers[1]?.take());
  expect(result.current[0]).toBe("off");
});

test("what is done from two places at once counts twice", async () => {
  const askedAt = nextMoment();
  const places = [];
  for (const _ of [1, 2]) places.push(await renderHook(() => useInstantCount("comments", 5, askedAt)));
  const takeBack: (() => void)[] = [];
  for (const { result } of places) await act(async () => void takeBack.push(result.current[1]()));
  expect(places.map(({ result }) => result.current[0])).toEqual([7, 7]);
  await act(async () => takeBack[0]?.());
  expect(places.map(({ result }) => result.current[0])).toEqual([6, 6]);
});
