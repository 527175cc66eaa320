import { type Doubt, isInDoubt, type Outcome, settle } from "./doubts";

const hour = 3_600_000;

test.each<[string, Doubt[], boolean]>([
  ["nothing was sent", [], false],
  ["an order in this shop had no answer", [{ kind: "shop 1", at: 0 }], true],
  ["it was in another shop", [{ kind: "shop 2", at: 0 }], false],
  ["that was a day ago", [{ kind: "shop 1", at: -23 * hour }], false],
])("%s", (_, doubts, isAsked) => {
  expect(isInDoubt(doubts, "shop 1", hour)).toBe(isAsked);
});

test.each<[Outcome, Doubt[]]>([
  ["done", [{ kind: "shop 2", at: 1 }]],
  [
    "refused",
    [
      { kind: "shop 1", at: 0 },
      { kind: "shop 2", at: 1 },
    ],
  ],
  [
    "unknown",
    [
      { kind: "shop 1", at: 0 },
      { kind: "shop 2", at: 1 },
      { kind: "shop 1", at: 2 },
    ],
  ],
])("what is left in doubt after a second order: %s", (outcome, left) => {
  const doubts = [
    { kind: "shop 1", at: -24 * hour },
    { kind: "shop 1", at: 0 },
    { kind: "shop 2", at: 1 },
    { kind: "shop 1", at: 2 },
  ];
  expect(settle(doubts, { kind: "shop 1", at: 2 }, outcome)).toEqual(left);
});
