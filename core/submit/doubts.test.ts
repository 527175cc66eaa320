import { type Doubt, isInDoubt, type Outcome, settle } from "./doubts";

const hour = 3_600_000;
const doubt = (kind: string, at: number): Doubt => ({ id: `${kind}, ${at}`, kind, at });

test.each<[string, Doubt[], boolean]>([
  ["no request was sent", [], false],
  ["an order in this shop got no response", [doubt("shop 1", 0)], true],
  ["the order was in another shop", [doubt("shop 2", 0)], false],
  ["the order was a day ago", [doubt("shop 1", -23 * hour)], false],
])("isInDoubt: %s", (_, doubts, isAsked) => {
  expect(isInDoubt(doubts, "shop 1", hour)).toBe(isAsked);
});

test.each<[Outcome, Doubt[]]>([
  ["done", [doubt("shop 2", 1)]],
  ["refused", [doubt("shop 1", 0), doubt("shop 2", 1)]],
  ["unknown", [doubt("shop 1", 0), doubt("shop 2", 1), doubt("shop 1", 2)]],
])("unconfirmed orders that remain after a second one: %s", (outcome, left) => {
  const doubts = [doubt("shop 1", -24 * hour), doubt("shop 1", 0), doubt("shop 2", 1), doubt("shop 1", 2)];
  expect(settle(doubts, doubt("shop 1", 2), outcome)).toEqual(left);
});
