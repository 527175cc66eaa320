/*
 * Turns the stored state of a match into the object that one player's app displays. describeMatch
 * builds the whole answer and leaves the head, the rounds and the question to the smaller
 * functions below. The viewer decides the language, the options still shown, the siddhis listed
 * and the outcome of the round. The right answer and the explanation are filled in only once the
 * round has a resolvedAt, so they don't reach the app early. Nothing here changes the match.
 */
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Words } from "../core/texts";
import { currentRound, hasPlayed, isIn, type Match, type Player, type Round } from "./match";
import { modes, rules } from "./modes";
import { describeAnswer, getQuestion, read } from "./questions/questions";
import { rank } from "./scoring";

/**
 * In ms. The question is sent at the start of this time, but answers are accepted only after it.
 */
export const introTime = 4000;
/** In ms. Extra time for answers that were given in time but arrive late over a slow connection. */
export const graceTime = 2500;
/**
 * In ms. It sets the length of the phase in Matches as well as revealEndsAt here, so both must use
 * this one value.
 */
export const revealTime = 6500;

/** Names of the bots, which fill empty places. */
const botNames: Words[] = [
  { en: "Vidura · bot", ru: "Видура · бот", hi: "विदुर · बॉट" },
  { en: "Uddhava · bot", ru: "Уддхава · бот", hi: "उद्धव · बॉट" },
  { en: "Maitreya · bot", ru: "Майтрея · бот", hi: "मैत्रेय · बॉट" },
  { en: "Shaunaka · bot", ru: "Шаунака · бот", hi: "शौनक · बॉट" },
];

/** The match as one player may see it. */
export function describeMatch({ accounts, clock }: Core, match: Match, viewer: Player) {
  const { language } = viewer;
  // A missing time becomes null, for example the finishedAt of a match that still runs.
  const stamp = (at?: number | null) => (at ? clock.stamp(at) : null);
  const round = currentRound(match);
  const isResolved = round?.resolvedAt !== undefined;
  const nameFor = ({ id }: Player) => {
    // Bots have the ids -1, -2 and so on, so -id - 1 gives the places 0, 1 and so on in botNames.
    // If an account with the id 5 is no longer found, the place is -6, which holds nothing, and
    // the name stays empty.
    const user = id > 0 ? accounts.find(id) : undefined;
    return user ? nameOf(user) : (botNames[-id - 1]?.[language] ?? "");
  };
  const idsOf = (players: Player[]) => players.map(({ id }) => id);
  const outcome = round?.outcomes[viewer.id];
  return {
    match: describeHead(match, clock.stamp.bind(clock)),
    players: idsOf(match.players),
    readyUserIds: idsOf(match.players.filter(({ isReady }) => isReady)),
    eliminatedUserIds: idsOf(match.players.filter((player) => !isIn(player))),
    answeredUserIds: round && !isResolved ? Object.keys(round.answers).map(Number) : [],
    queueEntries: match.players.map((player, index) => ({
      id: index + 1,
      userId: player.id,
      name: nameFor(player),
      mode: match.mode,
      status: !isIn(player) ? "eliminated" : player.isReady ? "ready" : "matched",
      matchId: null,
      teamKey: player.team,
      location: player.location,
      joinedAt: stamp(player.joinedAt),
    })),
    scoreboard: rank(match).map((player) => {
      // A round starts without outcomes, so until it is scored the change shown is 0.
      const last = round?.outcomes[player.id];
      return {
        userId: player.id,
        name: nameFor(player),
        score: player.score,
        scoreDelta: last ? last.delta + last.momentum : 0,
        streak: player.streak,
        isReady: player.isReady,
        // A player who was absent gets no share of the team's victory.
        isEliminated: !isIn(player) || (match.status === "finished" && !hasPlayed(match, player)),
        teamKey: player.team,
      };
    }),
    rounds: match.rounds.map((round) => describeRound(round, viewer, stamp)),
    currentRound: round ? describeRound(round, viewer, stamp) : null,
    currentQuestion: round ? describeQuestion(round, viewer) : null,
    resolution:
      round && isResolved
        ? {
            correctAnswer: describeAnswer(getQuestion(round.question), language),
            scoreDelta: outcome ? outcome.delta + outcome.momentum : 0,
            roundOutcome: outcome?.kind ?? "missed",
            momentumDelta: outcome?.momentum ?? 0,
            tempoBonus: outcome?.tempo ?? 0,
            streak: viewer.streak,
          }
        : null,
    phase: match.phase,
    phaseStartedAt: stamp(match.phaseStartedAt),
    nextPhaseAt: stamp(match.nextPhaseAt),
    serverTime: clock.stamp(),
    stateVersion: match.version,
    locale: language,
  };
}

/**
 * Needs no viewer, because the head is the same for everyone. The current round is 0 while the
 * match is in the lobby.
 */
export function describeHead(match: Match, stamp: (at: number) => string) {
  const { code, mode, status, lobbyStartedAt, startedAt, finishedAt, winner } = match;
  // The winner is stored as the id of one player, so a winning team is found through that player.
  // Without a winner, or in a mode without teams, the key stays empty.
  const team = match.players.find(({ id }) => id === winner)?.team;
  return {
    code,
    mode,
    status,
    lobbyStartedAt: stamp(lobbyStartedAt),
    startedAt: startedAt && stamp(startedAt),
    finishedAt: finishedAt && stamp(finishedAt),
    winnerUserId: winner,
    winningTeamKey: team ?? "",
    reconnectCount: 0,
    roundCount: rules[mode].rounds,
    currentRound: currentRound(match)?.number ?? 0,
    abandonedReason: "",
  };
}

/**
 * Lists only the viewer's own siddhis. The duration counts from opensAt and so leaves out the
 * intro.
 */
function describeRound(round: Round, viewer: Player, stamp: (at?: number) => string | null) {
  const { number, startedAt, opensAt, endsAt, resolvedAt } = round;
  // The player's siddhis are stored with the round of their use, and the empty array makes flatMap
  // drop those of other rounds. With drishti in round 1 and maya in round 2, round 2 lists only
  // maya.
  const used = Object.entries(viewer.siddhis).flatMap(([siddhi, at]) => (at === number ? siddhi : []));
  return {
    id: number,
    number,
    status: resolvedAt ? "resolved" : "open",
    startedAt: stamp(startedAt),
    introEndsAt: stamp(opensAt),
    endsAt: stamp(endsAt),
    lockInAt: stamp(endsAt),
    resolvedAt: stamp(resolvedAt),
    revealEndsAt: stamp(resolvedAt && resolvedAt + revealTime),
    durationMs: endsAt - opensAt,
    bonusWindowMs: 0,
    stateJson: JSON.stringify({ siddhis: used }),
  };
}

/** Sent during the countdown, so that slow connections show the question at the same time as fast ones. */
function describeQuestion({ number, question: slug, order, resolvedAt }: Round, viewer: Player) {
  // Places are indexes in question.options, where place 0 is the right option of a choice
  // question. The app gets only texts, and Matches.answer turns a text back into its place.
  const question = getQuestion(slug);
  const { language, siddhis } = viewer;
  // With "drishti", the player sees only the right option and one other.
  const seen = siddhis.drishti === number ? order.filter((place) => place < 2) : order;
  // The filter keeps the shuffled order, so the position doesn't give the right option away: with
  // drishti, an order of 2, 1, 3, 0 becomes 1, 0.
  return {
    slug,
    type: question.type ?? (question.picture ? "image_choice" : "single_choice"),
    category: question.category,
    difficulty: question.difficulty,
    prompt: read(question.prompt, language),
    options: seen
      .map((place) => question.options[place])
      .flatMap((option) => (option ? read(option, language) : [])),
    explanation: resolvedAt ? read(question.explanation, language) : "",
    assetUrl: question.picture ? `/uploads/${question.picture}` : "",
    assetKind: question.picture ? "image" : "",
    allowedModes: modes,
  };
}
