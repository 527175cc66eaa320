import {
  currentRound,
  hasPlayed,
  isIn,
  type Match,
  type Outcome,
  type Player,
  type Round,
  type Siddhi,
} from "./match";
import { rules } from "./modes";
import { getQuestion, isAboutGita, isRight } from "./questions/questions";

const right = 6;
const quickest = 2;
/** Points lost by a mistake. In a duel the opponent gets them. */
const mistake = 3;
/** In ms. Smaller differences count as a tie, because they depend on chance and the connection. */
const tie = 250;

const uses = (player: Player, siddhi: Siddhi, round: Round) => player.siddhis[siddhi] === round.number;

/**
 * Scores the round that has just ended. Returns the players who were forgiven a mistake in survival, which uses up
 * one of their tickets. Absent players make no mistakes.
 */
export function scoreRound(match: Match): Player[] {
  const round = currentRound(match);
  if (!round) return [];
  const question = getQuestion(round.question);
  const players = match.players.filter(isIn);
  const touchOf = ({ id }: Player) => round.answers[id]?.at ?? round.endsAt;
  const isShielded = (player: Player) => uses(player, "mantra_shield", round);
  const judge = ({ id }: Player): Outcome["kind"] => {
    const answer = round.answers[id];
    if (!answer) return "missed";
    return isRight(question, answer.chosen) ? "correct" : "wrong";
  };
  const paysFor = (player: Player) => judge(player) === "wrong" && !isShielded(player);
  const first = Math.min(...players.filter((player) => judge(player) === "correct").map(touchOf));

  for (const player of players) {
    const kind = judge(player);
    const isCorrect = kind === "correct";
    const rivals = players.filter((other) => isRival(player, other));
    const isDeluded = !isShielded(player) && rivals.some((rival) => uses(rival, "maya", round));
    const tempo = isCorrect && touchOf(player) - first < tie ? quickest : 0;
    const points = (right + tempo) * (uses(player, "vimana", round) ? 2 : 1) * (isDeluded ? 0.5 : 1);
    const delta = isCorrect ? Math.ceil(points) : paysFor(player) ? -mistake : 0;
    const isThere = kind !== "missed";
    const momentum = match.mode === "dharma_duel" && isThere && rivals.some(paysFor) ? mistake : 0;

    round.outcomes[player.id] = { kind, delta, tempo, momentum };
    player.score += delta + momentum;
    player.correct += Number(isCorrect);
    player.gita += Number(isCorrect && isAboutGita(question));
    player.streak = isCorrect ? player.streak + 1 : 0;
    player.spent += touchOf(player) - round.opensAt;
  }
  return match.mode === "survival_in_samsara"
    ? eliminate(players, round).filter((player) => hasPlayed(match, player))
    : [];
}

const isRival = (player: Player, other: Player) =>
  other !== player && (!player.team || player.team !== other.team);

/** If all players fail a round, none is eliminated. */
function eliminate(players: Player[], round: Round): Player[] {
  const wrong = players.filter((player) => round.outcomes[player.id]?.kind !== "correct");
  const fallen = wrong.filter((player) => !uses(player, "mantra_shield", round));
  if (wrong.length === players.length) return [];
  for (const player of fallen) player.lives -= 1;
  return fallen.filter(isIn);
}

/** Best first. Active players rank above eliminated ones. */
export function rank(match: Match): Player[] {
  return match.players.toSorted(
    (one, other) =>
      Number(isIn(other)) - Number(isIn(one)) || other.score - one.score || one.spent - other.spent,
  );
}

const teamScore = ({ players }: Match, team?: string): number =>
  players.filter((player) => player.team === team).reduce((sum, { score }) => sum + score, 0);

/** Best first. In sabha all players of the better team win. */
export function findWinners(match: Match): Player[] {
  const [best, ...others] = rank(match)
    .filter((player) => hasPlayed(match, player))
    .toSorted((one, other) => teamScore(match, other.team) - teamScore(match, one.team));
  return best ? [best, ...others.filter(({ team }) => team && team === best.team)] : [];
}

export function isOver(match: Match): boolean {
  const left = match.players.filter(isIn);
  const isLastRound = (currentRound(match)?.number ?? 0) >= rules[match.mode].rounds;
  // Ends early if only bots are left.
  return isLastRound || left.length < 2 || left.every(({ id }) => id < 0);
}
