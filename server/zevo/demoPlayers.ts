/*
 * Records a fixed list of finished matches straight in the progress of the demo accounts, one
 * result for the winner and one for the other player, and then makes a few purchases dated one day
 * back.
 */
import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Mode } from "./modes";
import type { Progress } from "./progress";
import type { Store } from "./store";

const day = 24 * 60;

/** Past matches, in order. */
const matches: [daysAgo: number, mode: Mode, winner: PersonKey, other: PersonKey][] = [
  [9, "dharma_duel", "arjun", "vera"],
  [8, "sabha", "vera", "priya"],
  [6, "dharma_duel", "vera", "ilya"],
  [5, "survival_in_samsara", "emily", "vera"],
  [4, "dharma_duel", "daniel", "arjun"],
  [3, "dharma_duel", "vera", "emily"],
  [2, "sabha", "arjun", "vera"],
  [1, "dharma_duel", "vera", "arjun"],
  [1, "dharma_duel", "daniel", "priya"],
];

/** Gives the demo accounts some past matches and purchases, so that store, profile and season aren't empty. */
export function addPastMatches(
  { accounts }: Core,
  { progress, store }: { progress: Progress; store: Store },
  { id, ago }: DemoPeople,
) {
  for (const [index, [daysAgo, mode, winner, other]] of matches.entries()) {
    // Subtracting the index keeps the list's order within a day: the two entries of 1 day ago get
    // 1440 + 30 - 7 = 1463 and 1440 + 30 - 8 = 1462 minutes, so the later entry ends one minute
    // later.
    const finishedAt = ago(daysAgo * day + 30 - index);
    const play = (key: PersonKey, isWinner: boolean) => {
      // The experience below follows the formula of real matches: 10 + 5 * 3 + 15 = 40 for the
      // winner and 10 + 5 * 1 = 15 for the other.
      const [score, correct] = isWinner ? [22, 3] : [5, 1];
      const result = { mode, isWinner, score, correct, gita: 1, experience: isWinner ? 40 : 15, finishedAt };
      progress.add(accounts.get(id(key)), `demo${index}`, result);
    };
    play(winner, true);
    play(other, false);
  }
  for (const key of ["vera", "arjun", "daniel"] as const)
    store.buy(accounts.get(id(key)), "maya_charge", "bonus", "en", { at: ago(day) });
  store.buy(accounts.get(id("vera")), "lotus_frame", "bonus", "ru", { at: ago(day) });
}
