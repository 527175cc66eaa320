/*
 * Checks the rules for winner, bonus, gap, place and team total on tiny scoreboards. The boards
 * pass through the real snapshot mapper, so the helpers see the same defaults as in the app, for
 * example for a missing team.
 */
import type { Json } from "core/api/records";
import { mapMatchSnapshot } from "../records/matchRecords";
import { findGap, findOwnTeam, findPlace, readOutcome } from "./outcome";

type Entry = [userId: number, score: number, teamKey?: string];

/**
 * Leaving out the winner or the winning team tests a match for which the server named none.
 */
const finish = (entries: Entry[], winnerUserId?: number, winningTeamKey?: string) =>
  mapMatchSnapshot({
    match: { status: "finished", winnerUserId, winningTeamKey },
    scoreboard: entries.map(([userId, score, teamKey]) => ({ userId, score, teamKey })),
  } as unknown as Json);

const me = 1;

test("only the winner and their team get the bonus; without a named winner it is the first player", () => {
  // Reads the result from the view of player 1 in survival mode, whose bonus is 25.
  const read = (...match: Parameters<typeof finish>) => {
    const { winner, score, bonus } = readOutcome(finish(...match), "survival", me);
    return [winner?.userId, score, bonus];
  };
  expect(
    read(
      [
        [2, 9],
        [me, -4],
      ],
      me,
    ),
  ).toEqual([me, -4, 25]);
  expect(
    read(
      [
        [2, 9],
        [me, 3],
      ],
      2,
    ),
  ).toEqual([2, 3, 0]);
  expect(
    read([
      [me, 9],
      [2, 3],
    ]),
  ).toEqual([me, 9, 25]);
  expect(read([[me, 9]], -1)).toEqual([-1, 9, 0]); // a bot
  expect(read([[me, 0]])).toEqual([undefined, 0, 0]); // no one has answered
  // Player 2 is the winner in both cases, so player 1 can get the bonus only through the team.
  const teams: Entry[] = [
    [2, 9, "sun"],
    [me, 1, "sun"],
  ];
  expect([read(teams, 2, "sun"), read(teams, 2, "moon")]).toEqual([
    [2, 1, 25],
    [2, 1, 0],
  ]);
  // Elimination is set after mapping, since the entries can't express it. It costs player 1 the
  // bonus although the team has won.
  const away = finish(teams, 2, "sun");
  for (const entry of away.scoreboard) entry.isEliminated = entry.userId === me;
  expect(readOutcome(away, "survival", me).bonus).toBe(0);
});

test("shows the lead in a duel, the position in survival, and the team's score in a sabha", () => {
  const board = (...entries: Entry[]) => finish(entries).scoreboard;
  expect(findGap(board([2, 3], [me, 7]))).toBe(4);
  expect(findPlace(board([2, 3], [me, 7], [3, 5]), me)).toBe(1);
  // A player who isn't listed gets the last place, here 2 of 2.
  expect(findPlace(board([2, 3], [3, 5]), me)).toBe(2);
  expect(findPlace([], me)).toBe(1);
  // Players who survived rank above eliminated ones with more points.
  const survivors = board([2, 9], [me, 7]).map((entry) => ({ ...entry, isEliminated: entry.userId === 2 }));
  expect(findPlace(survivors, me)).toBe(1);
  // The totals are 9 for sun and 1 + 4 = 5 for moon, so the player's own team is returned even
  // though it is behind.
  expect(findOwnTeam(board([2, 9, "sun"], [me, 1, "moon"], [3, 4, "moon"]), me)).toMatchObject({
    teamKey: "moon",
    score: 5,
  });
  // Without team keys all players fall into one team, with 9 + 1 = 10 points.
  expect(findOwnTeam(board([2, 9], [me, 1]), me)).toMatchObject({ teamKey: "", score: 10 });
});
