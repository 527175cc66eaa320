import { currentRound, isIn, type Match, type Outcome, type Player, type Round, type Siddhi } from "./match";
import { rules } from "./modes";
import { getQuestion, isRight } from "./questions/questions";

const right = 6;
const quickest = 2;
/** What a mistake costs. In a duel the rival gets it. */
const mistake = 3;
/** Nobody is quicker by less than that: so much is chance, and the line. */
const tie = 250;

const uses = (player: Player, siddhi: Siddhi, round: Round) => player.siddhis[siddhi] === round.number;

/** Judges the answers of the round that has just ended. */
export function scoreRound(match: Match): void {
  const round = currentRound(match);
  if (!round) return;
  const question = getQuestion(round.question);
  const players = match.players.filter(isIn);
  const answerOf = ({ id }: Player) => round.answers[id];
  const isCorrect = (player: Player) => isRight(question, answerOf(player)?.chosen ?? []);
  const best = Math.min(...players.filter(isCorrect).map((player) => answerOf(player)?.at ?? 0));

  for (const player of players) {
    const answer = answerOf(player);
    const kind = !answer ? "missed" : isCorrect(player) ? "correct" : "wrong";
    const outcome: Outcome = { kind, delta: 0, tempo: 0, momentum: 0 };
    const isShielded = uses(player, "mantra_shield", round);
    const isDeluded =
      !isShielded && players.some((rival) => isRival(player, rival) && uses(rival, "maya", round));
    if (kind === "correct") {
      outcome.tempo = (answer?.at ?? 0) - best < tie ? quickest : 0;
      const points = (right + outcome.tempo) * (uses(player, "vimana", round) ? 2 : 1);
      outcome.delta = isDeluded ? Math.ceil(points / 2) : points;
    } else if (kind === "wrong" && !isShielded) outcome.delta = -mistake;
    round.outcomes[player.id] = outcome;
  }

  if (match.mode === "dharma_duel")
    for (const player of players) {
      const outcome = round.outcomes[player.id];
      const lost = players.filter((rival) => rival !== player && round.outcomes[rival.id]?.kind === "wrong");
      if (!outcome) continue;
      outcome.momentum = lost.some((rival) => !uses(rival, "mantra_shield", round)) ? mistake : 0;
    }

  for (const player of players) {
    const { kind, delta, momentum } = round.outcomes[player.id] as Outcome;
    const isGood = kind === "correct";
    player.score += delta + momentum;
    player.correct += isGood ? 1 : 0;
    player.gita += isGood && question.slug.startsWith("gita-") ? 1 : 0;
    player.streak = isGood ? player.streak + 1 : 0;
    player.spent += (answerOf(player)?.at ?? round.endsAt) - round.opensAt;
  }
  if (match.mode === "survival_in_samsara") eliminate(players, round);
}

const isRival = (player: Player, other: Player) =>
  other !== player && (!player.team || player.team !== other.team);

/** A wave that nobody has mastered washes nobody away. */
function eliminate(players: Player[], round: Round): void {
  const fallen = players.filter((player) => round.outcomes[player.id]?.kind !== "correct");
  if (fallen.length === players.length) return;
  for (const player of fallen) if (!uses(player, "mantra_shield", round)) player.lives -= 1;
}

/** The best first. Whoever is still in stands above those who are out. */
export function rank(match: Match): Player[] {
  return match.players.toSorted(
    (one, other) =>
      Number(isIn(other)) - Number(isIn(one)) || other.score - one.score || one.spent - other.spent,
  );
}

export const teamScore = ({ players }: Match, team?: string): number =>
  players.filter((player) => player.team === team).reduce((sum, { score }) => sum + score, 0);

/** In sabha the best one of the better team. */
export function findWinner(match: Match): Player | undefined {
  const ranked = rank(match);
  if (match.mode !== "sabha") return ranked[0];
  return ranked.toSorted((one, other) => teamScore(match, other.team) - teamScore(match, one.team))[0];
}

export function isOver(match: Match): boolean {
  const left = match.players.filter(isIn);
  const isLastRound = (currentRound(match)?.number ?? 0) >= rules[match.mode].rounds;
  // Nobody watches stand-ins play among themselves.
  return isLastRound || left.length < 2 || left.every(({ id }) => id < 0);
}
