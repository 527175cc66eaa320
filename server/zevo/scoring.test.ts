import type { Match, Player, Siddhi } from "./match";
import type { Mode } from "./modes";
import { findWinners, isOver, scoreRound } from "./scoring";

interface Play {
  /** Missing if the player didn't answer. */
  isRight?: boolean;
  /** Answering time in ms. */
  after?: number;
  siddhi?: Siddhi;
  team?: string;
  score?: number;
}

/** A match after its first round, with the given answers. */
function play(mode: Mode, ...plays: Play[]): Match {
  const players = plays.map(({ siddhi, team, score = 0 }, index): Player => {
    const person = { id: index + 1, team, location: "", joinedAt: 0, language: "en", isReady: true } as const;
    const nothing = { correct: 0, gita: 0, streak: 0, spent: 0 };
    return { ...person, ...nothing, lives: 1, score, siddhis: siddhi ? { [siddhi]: 1 } : {} };
  });
  const answers = plays.flatMap(({ isRight, after = 5000 }, index) =>
    isRight === undefined ? [] : [[index + 1, { chosen: [isRight ? 0 : 1], at: after }]],
  );
  const round = { number: 1, question: "gita-speaker", order: [], startedAt: 0, opensAt: 0, endsAt: 20_000 };
  const match = {
    code: "",
    mode,
    status: "active",
    phase: "answer_locked",
    phaseStartedAt: 0,
    nextPhaseAt: 0,
    version: 1,
    lobbyStartedAt: 0,
    startedAt: 0,
    finishedAt: null,
    winner: null,
    players,
    rounds: [{ ...round, answers: Object.fromEntries(answers), outcomes: {} }],
  } satisfies Match;
  scoreRound(match);
  return match;
}

const scores = (match: Match) => match.players.map(({ score }) => score);

test("points for an answer in a duel", () => {
  const right = { isRight: true };
  const wrong = { isRight: false };
  const cases: [Play, Play, number[]][] = [
    [right, wrong, [11, -3]],
    [right, {}, [8, 0]],
    [wrong, {}, [-3, 0]], // there is no opponent to profit
    [right, { isRight: true, after: 5200 }, [8, 8]],
    [right, { isRight: true, after: 5300 }, [8, 6]],
    [wrong, wrong, [0, 0]],
    [{ ...wrong, siddhi: "mantra_shield" }, right, [0, 8]],
    [{ ...right, siddhi: "vimana" }, {}, [16, 0]],
    [{ siddhi: "maya" }, right, [0, 4]],
    [{ siddhi: "maya" }, { ...right, siddhi: "mantra_shield" }, [0, 8]],
  ];
  for (const [one, other, expected] of cases)
    expect(scores(play("dharma_duel", one, other))).toEqual(expected);
});

test("survival eliminates players who failed, unless all did", () => {
  const survive = (...plays: Play[]) => {
    const match = play("survival_in_samsara", ...plays);
    return [...match.players.map(({ lives }) => lives), isOver(match)];
  };
  expect(survive({ isRight: true }, { isRight: true }, { isRight: false }, {})).toEqual([1, 1, 0, 0, false]);
  expect(survive({ isRight: true }, { isRight: false, siddhi: "mantra_shield" })).toEqual([1, 1, false]);
  expect(survive({ isRight: false }, {})).toEqual([1, 1, false]);
  expect(survive({ isRight: true }, {})).toEqual([1, 0, true]);
});

const findBest = (match: Match) => findWinners(match).map(({ id }) => id);

test("a player without any answer can't win", () => {
  expect(findBest(play("dharma_duel", { isRight: false }, {}))).toEqual([1]);
  expect(findBest(play("dharma_duel", {}, {}))).toEqual([]);
});

test("in sabha the team wins, represented by its best player", () => {
  const [sun, moon] = [
    { team: "sun", isRight: false },
    { team: "moon", isRight: false },
  ];
  const match = play(
    "sabha",
    { ...sun, score: 20 },
    { ...sun, score: -9 },
    { ...moon, score: 5 },
    { ...moon, score: 8 },
  );
  expect(findBest(match)).toEqual([4, 3]);
});
