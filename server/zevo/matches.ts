/*
 * Runs matches as a chain of phases: lobby, then intro, open question, lock and solution for each
 * round, then the end. Requests and timers load the match from the database, change that copy and
 * pass it to #tellChange, which saves it before sending each person their view. #proceed performs
 * the step that leaves the current phase, and #enter stores the new phase and plans its end.
 * Timers aren't cancelled but compare themselves with the stored state when they fire. As the
 * database holds everything except the timers, the constructor can resume open matches by planning
 * them again.
 */
import { randomBytes } from "node:crypto";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { describeHead, describeMatch, graceTime, introTime, revealTime } from "./describeMatch";
import {
  currentRound,
  hasPlayed,
  isBot,
  isIn,
  type Match,
  type Phase,
  type Player,
  type Round,
  type Siddhi,
  siddhis,
} from "./match";
import { type Mode, rules } from "./modes";
import type { Progress } from "./progress";
import { findOptions, getQuestion, isAboutGita, questions } from "./questions/questions";
import { findWinners, isOver, scoreRound } from "./scoring";
import { items, type Store } from "./store";

/** The item that forgives a mistake in the survival mode. */
const ticket = "survival_ticket";
/**
 * In ms. After this time the match starts even if someone hasn't confirmed.
 */
const lobbyTime = 12_000;
/** In ms. The pause between the last answer and the solution. */
const pauseTime = 900;
/** In ms. Additional time for questions in which options must be put in order. */
const orderingTime = 10_000;
/** In ms. How long a finished match is still shown to players who return. */
const resultTime = 60_000;

/**
 * The type of a message to the app. Each message carries the full state, so the type only tells
 * what has just happened.
 */
type News =
  | "game_match_state_changed"
  | "game_round_started"
  | "game_answer_accepted"
  | "game_round_resolved"
  | "game_match_finished";

/**
 * Someone to be placed in a match. start also makes entrants for the bots, with negative ids.
 */
interface Entrant {
  user: number;
  location: string;
  language: Language;
  joinedAt: number;
}

/** Runs every match from lobby to end. The app only displays the state that it gets from here. */
export class Matches {
  constructor(
    readonly core: Core,
    readonly progress: Progress,
    readonly store: Store,
  ) {
    const { db, live } = core;
    // The state column holds the whole match, while isFinished and changedAt repeat parts of it so
    // that SQL can filter and sort. zevo_match_players has rows for people only, since bots have
    // no account to refer to. Its key begins with the user, which serves the search for one
    // player's matches.
    db.exec(`
      CREATE TABLE IF NOT EXISTS zevo_matches (
        code TEXT PRIMARY KEY,
        isFinished INTEGER NOT NULL DEFAULT 0,
        changedAt INTEGER NOT NULL,
        state TEXT NOT NULL
      ) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS zevo_open_matches ON zevo_matches (code) WHERE NOT isFinished;
      CREATE TABLE IF NOT EXISTS zevo_match_players (
        "match" TEXT NOT NULL REFERENCES zevo_matches ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (user, "match")
      ) WITHOUT ROWID;
    `);
    // Timers don't survive a restart, so each unfinished match gets the timer of its phase again.
    for (const match of this.#find("NOT isFinished")) {
      this.#plan(match);
      // Other phases need no bot answers here: a match in its intro plans them when the question
      // opens.
      if (match.phase === "question_open") this.#answerForBots(match);
    }
    // A device that connects gets the current state at once, also of matches that ended within the
    // last minute, so that a player who returns still sees the result.
    live.greet((user, device) => {
      const recent = "user = ? AND (NOT isFinished OR changedAt > ?)";
      for (const match of this.#findOf(recent, user, core.clock.now() - resultTime))
        device.send(this.#frame(match, playerOf(match, user), "game_match_state_changed"));
    });
  }

  /** Matches that the player can continue. Eliminated players may watch, or join another match. */
  openOf(user: number): Match[] {
    return this.#findOf("user = ? AND NOT isFinished", user).filter((match) => isIn(playerOf(match, user)));
  }

  countPlayers(mode: Mode): number {
    const matches = this.#find("NOT isFinished").filter((match) => match.mode === mode);
    // Bots are left out, and eliminated players count until the match ends.
    return matches.reduce((sum, { players }) => sum + players.filter(({ id }) => id > 0).length, 0);
  }

  /**
   * An arrow function, so that it can be passed on as a callback and keeps its this.
   */
  describeHead = (match: Match) => describeHead(match, (at) => this.core.clock.stamp(at));

  /** From now on, the player gets updates in the language of this request. */
  read(code: string, user: number, language: Language) {
    const match = this.#get(code, user);
    const player = playerOf(match, user);
    if (player.language !== language) {
      // Saved without a new version, because the game itself hasn't changed. Later messages to
      // this player read the language from the stored match.
      player.language = language;
      this.#save(match);
    }
    return describeMatch(this.core, match, player);
  }

  /** Starts a match with these players, and bots in the empty places. */
  start(mode: Mode, entrants: Entrant[]): Match {
    const { clock, db } = this.core;
    const now = clock.now();
    // A sabha needs four, so one entrant gets three bots with the ids -1, -2 and -3. With enough
    // entrants the difference is 0 or less, and no bots are added.
    const missing = Math.max(rules[mode].fewest - entrants.length, 0);
    const { location = "" } = entrants[0] ?? {};
    const standIns = Array.from({ length: missing }, (_, index) => ({
      user: -index - 1,
      location,
      language: "en" as const,
      joinedAt: now,
    }));
    // Entrants come before bots and must be sorted by waiting time, because in a sabha the place
    // in this list decides the team.
    const players = [...entrants, ...standIns].map(({ user: id, ...entrant }, index): Player => {
      // The ticket is only looked up here. It is used up later, when #proceed scores a round in
      // which it forgave a mistake.
      const isForgiven = mode === "survival_in_samsara" && this.store.has(id, ticket);
      return {
        ...entrant,
        id,
        // The two who have waited longest form a team.
        team: mode === "sabha" ? (index < 2 ? "sun" : "moon") : undefined,
        isReady: id < 0,
        lives: isForgiven ? 2 : 1,
        score: 0,
        correct: 0,
        gita: 0,
        streak: 0,
        spent: 0,
        siddhis: {},
      };
    });
    // Five random bytes give a code of ten hexadecimal digits. The players are stored inside the
    // match, so a later change to an account's items doesn't alter lives.
    const match: Match = {
      code: randomBytes(5).toString("hex").toUpperCase(),
      mode,
      status: "lobby",
      phase: "lobby",
      phaseStartedAt: now,
      nextPhaseAt: now + lobbyTime,
      version: 1,
      lobbyStartedAt: now,
      startedAt: null,
      finishedAt: null,
      winner: null,
      players,
      rounds: [],
    };
    // The match must be inserted first, because the player rows refer to it.
    db.insert("zevo_matches", { code: match.code, changedAt: now, state: JSON.stringify(match) });
    for (const { user } of entrants) db.insert("zevo_match_players", { match: match.code, user });
    this.#plan(match);
    this.#notify(match, "game_match_state_changed");
    return match;
  }

  confirm(code: string, user: number): Match {
    const match = this.#get(code, user);
    const player = playerOf(match, user);
    // A repeated or late confirmation changes nothing and isn't an error, since the timer may have
    // ended the lobby just before.
    if (match.phase !== "lobby" || player.isReady) return match;
    player.isReady = true;
    this.#tellChange(match, "game_match_state_changed", { readyUserId: user });
    // Bots are ready from the start, so someone playing only against bots starts the match at
    // once.
    if (match.players.every(({ isReady }) => isReady)) this.#proceed(match);
    return match;
  }

  /** Only the first answer counts. */
  answer(code: string, user: number, input: Input) {
    const match = this.#get(code, user);
    const round = currentRound(match);
    const player = playerOf(match, user);
    // In the lobby there is no round, and undefined differs from any number, so this refuses too.
    if (round?.number !== input.count("roundNumber")) throw new Refusal(409, "This round is over");
    // Comes before the checks of phase and lives, so that an answer sent twice succeeds even if
    // the question has closed in between.
    if (round.answers[user]) return;
    if (!isIn(player)) throw new Refusal(409, "You are out of this match, but you can watch its end");
    // The lock still accepts answers. One that arrives 1 second after endsAt is stored with endsAt
    // itself, and one that arrives after the 2.5 seconds of grace finds the round resolved.
    const isOpen = match.phase === "question_open" || match.phase === "answer_locked";
    if (!isOpen) throw new Refusal(409, "The time for this question is up");
    // On a slow connection, an answer may arrive after the end of the answering time.
    const at = Math.min(Math.max(this.core.clock.now(), round.opensAt), round.endsAt);

    const question = getQuestion(round.question);
    const [option] = [input.text("selectedOption") || input.text("answerText")];
    // Gives the places of the chosen texts in question.options, with -1 for a text that isn't an
    // option.
    const chosen = findOptions(question, question.type === "ordering" ? input.texts("ordering") : [option]);
    if (chosen.length === 0 || chosen.includes(-1)) throw new Refusal(400, "This is not among the answers");
    this.#accept(match, round, user, { chosen, at });
  }

  useSiddhi(code: string, user: number, input: Input) {
    const siddhi = input.choice("type", siddhis);
    const match = this.#get(code, user);
    const round = currentRound(match);
    const player = playerOf(match, user);
    const isEarly = match.phase === "round_intro" || match.phase === "question_open";
    if (!round || !isEarly || round.number !== input.count("roundNumber"))
      throw new Refusal(409, "A siddhi works until the time for the question is up");
    if (!isIn(player)) throw new Refusal(409, "You are out of this match, but you can watch its end");
    // The same request sent twice must not take a second charge.
    if (player.siddhis[siddhi] === round.number) return;
    // Rounds are numbered from 1, so any stored number counts as used.
    if (player.siddhis[siddhi]) throw new Refusal(409, "This siddhi has worked already in this match");
    if (siddhi === "drishti" && getQuestion(round.question).type === "ordering")
      throw new Refusal(409, "Drishti helps to choose, not to put in order");
    // Payment comes after the checks, so a refused siddhi costs nothing. It must also come before
    // the siddhi is noted, because #payFor tells the first one by the empty list.
    this.#payFor(player, siddhi);
    player.siddhis[siddhi] = round.number;
    this.#tellChange(match, "game_match_state_changed", {});
  }

  /** The first siddhi in a match is free, each further one uses a charge. */
  #payFor({ id, siddhis }: Player, siddhi: Siddhi) {
    if (Object.keys(siddhis).length === 0) return;
    const charge = `${siddhi}_charge`;
    // Without such an item in the store, no charge could ever be bought, so the player gets a
    // different message than for a missing charge.
    if (!items.some(({ code }) => code === charge))
      throw new Refusal(409, "This siddhi works only as the first one of a match");
    if (!this.store.use(id, charge))
      throw new Refusal(409, "One siddhi in a match is free. The store has charges for more.");
  }

  #accept(match: Match, round: Round, player: number, answer: Round["answers"][number]) {
    round.answers[player] = answer;
    this.#tellChange(match, "game_answer_accepted", { answeredUserId: player });
    // Eliminated players aren't waited for, but bots are.
    const isComplete = match.players.filter(isIn).every(({ id }) => round.answers[id]);
    // During the lock the end is already planned. Proceeding here would resolve the round at once
    // and cut the grace time of the others.
    if (isComplete && match.phase === "question_open") this.#proceed(match);
  }

  /** Moves the match to its next phase. */
  #proceed(match: Match) {
    const round = currentRound(match);
    // The keys are the phases being left, not those being entered.
    const steps: Record<Phase, () => void> = {
      lobby: () => {
        match.status = "active";
        match.startedAt = this.core.clock.now();
        this.#startRound(match);
      },
      round_intro: () => {
        this.#enter(match, "question_open", round?.endsAt ?? 0, "game_round_started");
        // Must follow #enter, because a bot's answer counts only while the question is open.
        this.#answerForBots(match);
      },
      question_open: () => {
        const isComplete = match.players.filter(isIn).every(({ id }) => round?.answers[id]);
        // If everyone has answered, a short pause is enough. Otherwise late answers need the grace
        // time: from 10,000 the lock lasts until 10,900 or until 12,500.
        const end = this.core.clock.now() + (isComplete ? pauseTime : graceTime);
        this.#enter(match, "answer_locked", end, "game_match_state_changed");
      },
      answer_locked: () => {
        const now = this.core.clock.now();
        // Set before #enter sends the state, because describeMatch shows the solution only with a
        // resolvedAt.
        if (round) round.resolvedAt = now;
        // scoreRound returns the players whose ticket has just forgiven a mistake, and only they
        // lose it.
        for (const { id } of scoreRound(match)) this.store.use(id, ticket);
        this.#enter(match, "round_resolved", now + revealTime, "game_round_resolved");
      },
      round_resolved: () => (isOver(match) ? this.#finish(match) : this.#startRound(match)),
      match_finished: () => {},
    };
    steps[match.phase]();
  }

  #startRound(match: Match) {
    const now = this.core.clock.now();
    const question = this.#chooseQuestion(match);
    const opensAt = now + introTime;
    const extra = question.type === "ordering" ? orderingTime : 0;
    // The order is shuffled once and stored, so all players see the same one, also after a
    // restart. With a start at 0, the question opens at 4000 and closes after the mode's answering
    // time, plus 10,000 for an ordering question.
    match.rounds.push({
      number: match.rounds.length + 1,
      question: question.slug,
      order: shuffle(question.options.map((_, place) => place)),
      startedAt: now,
      opensAt,
      endsAt: opensAt + rules[match.mode].answerTime + extra,
      answers: {},
      outcomes: {},
    });
    this.#enter(match, "round_intro", opensAt, "game_round_started");
  }

  /**
   * Chooses a question that these players haven't had for long. Matches begin with the Bhagavad-gita, and later
   * rounds are harder.
   */
  #chooseQuestion({ players, rounds }: Match) {
    const levels = ["tamas", "rajas", "sattva"];
    // Round 1 prefers tamas, round 2 rajas, and from round 3 on the level stays sattva.
    const level = levels[Math.min(rounds.length, 2)];
    const people = players.filter(({ id }) => id > 0);
    // #findOf returns at most 30 matches per person, so older questions count as never asked.
    const past = people.flatMap(({ id }) => this.#findOf("user = ?", id)).flatMap((match) => match.rounds);
    const lastAsked = new Map<string, number>();
    // If several players had the question, or one had it more than once, the latest time counts.
    for (const { question, startedAt } of [...past, ...rounds])
      lastAsked.set(question, Math.max(startedAt, lastAsked.get(question) ?? 0));
    const isNow = new Set(rounds.map(({ question }) => question));
    const isFirst = rounds.length === 0;
    // Sorting keeps the order of equal entries, so shuffling first makes the choice among them
    // random. No question repeats within a match.
    const left = shuffle(
      questions.filter((question) => !isNow.has(question.slug) && (!isFirst || isAboutGita(question))),
    );
    // Questions never asked count as 0 and come first, then those asked longest ago. The level
    // decides only between equal times, so mostly among the new questions.
    const [next] = left.toSorted(
      (one, other) =>
        (lastAsked.get(one.slug) ?? 0) - (lastAsked.get(other.slug) ?? 0) ||
        Number(other.difficulty === level) - Number(one.difficulty === level),
    );
    // The cast relies on a question being left, so there must be one about the Gita and more
    // questions than a match has rounds.
    return next as (typeof questions)[number];
  }

  /** Bots wait for a random time and know two answers of three. */
  #answerForBots({ code, mode, players, rounds }: Match) {
    const round = rounds.at(-1) as Round;
    const { options, type } = getQuestion(round.question);
    // Places in question.options: 0 is the right one, and an ordering is right in its original
    // order.
    const right = type === "ordering" ? options.map((_, place) => place) : [0];
    const wrong = type === "ordering" ? right.toReversed() : [1];
    // After a restart some bots may have answered already, and they must not answer twice.
    const thinking = players.filter((player) => isBot(player) && isIn(player) && !round.answers[player.id]);
    for (const player of thinking) {
      // Between 0.2 and 0.7 of the answering time: with 10,000 ms, from 2000 to 7000 ms after the
      // question opens.
      const at = round.opensAt + rules[mode].answerTime * (0.2 + Math.random() * 0.5);
      const chosen = Math.random() < 0.65 ? right : wrong;
      this.core.clock.plan(at, () => {
        // The match given to this method is outdated by the time the bot answers. Saving that copy
        // would undo answers that arrived since.
        const match = this.#load(code);
        const present = match && currentRound(match);
        // The round may be over by now, for example after a restart with overdue timers.
        if (present?.number !== round.number || match?.phase !== "question_open") return;
        this.#accept(match, present, player.id, { chosen, at });
      });
    }
  }

  /** Stores results and rewards before the players are told that the match is over. */
  #finish(match: Match) {
    const { accounts, clock } = this.core;
    const finishedAt = clock.now();
    const winners = findWinners(match);
    match.status = "finished";
    match.finishedAt = finishedAt;
    // In a team's victory this is only the first winner, through whom describeHead finds the team.
    match.winner = winners[0]?.id ?? null;
    // The results and the finished state are stored in one transaction. Otherwise a crash in
    // between could leave the match open, and its results would be added again after the restart.
    this.core.db.transact(() => {
      for (const player of match.players) {
        // Bots, people who never answered and accounts that no longer exist get no result.
        const user = isBot(player) || !hasPlayed(match, player) ? undefined : accounts.find(player.id);
        if (!user) continue;
        // Compares objects, not ids, so findWinners must return the players of this very match.
        const isWinner = winners.includes(player);
        const { score, correct, gita } = player;
        // A winner with three right answers gets 10 + 15 + 15 = 40, and a loser with one gets 15.
        const experience = 10 + 5 * correct + (isWinner ? 15 : 0);
        const { mode } = match;
        this.progress.add(user, match.code, { mode, isWinner, score, correct, gita, experience, finishedAt });
      }
      this.#enter(match, "match_finished", null, "game_match_finished");
    });
  }

  #enter(match: Match, phase: Phase, until: number | null, news: News) {
    match.phase = phase;
    match.phaseStartedAt = this.core.clock.now();
    // Set before #tellChange, so the stored state already holds the time from which a restart
    // plans the timer again.
    match.nextPhaseAt = until;
    const winner = match.winner ? { winnerUserId: match.winner } : {};
    this.#tellChange(match, news, winner);
    this.#plan(match);
  }

  #plan({ code, nextPhaseAt }: Match) {
    if (nextPhaseAt === null) return;
    // A question planned to end at 24,000 may be complete at 10,000, and the lock then ends at
    // 10,900. The old timer still fires at 24,000, finds another nextPhaseAt and does nothing.
    this.core.clock.plan(nextPhaseAt, () => {
      const match = this.#load(code);
      // The players may have ended the phase earlier.
      if (match?.nextPhaseAt === nextPhaseAt) this.#proceed(match);
    });
  }

  #tellChange(match: Match, news: News, about: object) {
    // The version rises with each change sent, so the app can tell a newer state from one that
    // arrives late. Saving comes before sending, so players aren't shown a state that a restart
    // would lose.
    match.version += 1;
    this.#save(match);
    this.#notify(match, news, about);
  }

  /** Sends each player the state as they may see it, in their language. */
  #notify(match: Match, news: News, about: object = {}) {
    for (const player of match.players)
      if (!isBot(player)) this.core.live.send(player.id, this.#frame(match, player, news, about));
  }

  /**
   * Built anew for each player, because language, siddhis and outcome differ.
   */
  #frame(match: Match, player: Player, type: News, about: object = {}) {
    return {
      type,
      matchCode: match.code,
      round: currentRound(match)?.number,
      serverTime: this.core.clock.stamp(),
      stateVersion: match.version,
      payload: { snapshot: describeMatch(this.core, match, player), ...about },
    };
  }

  /**
   * Writes the whole state, so a match must be loaded, changed and saved without waiting in
   * between. An older copy saved later would overwrite newer changes.
   */
  #save(match: Match) {
    this.core.db.run(
      "UPDATE zevo_matches SET state = ?, isFinished = ?, changedAt = ? WHERE code = ?",
      JSON.stringify(match),
      match.status === "finished",
      this.core.clock.now(),
      match.code,
    );
  }

  #get(code: string, user: number): Match {
    // The search goes through the player's own matches, so a stranger gets the same 404 as for a
    // code that doesn't exist.
    const [match] = this.#findOf('user = ? AND "match" = ?', user, code);
    if (!match) throw new Refusal(404, "This match is not there");
    return match;
  }

  #load(code: string): Match | undefined {
    return this.#find("code = ?", code)[0];
  }

  /**
   * The condition becomes part of the SQL, so it must be fixed text, with values given only
   * through placeholders. Each call parses new objects, and changes to them last only after #save.
   */
  #find(condition: string, ...values: (string | number)[]): Match[] {
    const rows = this.core.db.all<{ state: string }>(
      `SELECT state FROM zevo_matches WHERE ${condition}`,
      ...values,
    );
    return rows.map(({ state }) => JSON.parse(state));
  }

  /**
   * Returns the most recently changed matches first. Bots have no rows here, so this works only
   * for people.
   */
  #findOf(condition: string, ...values: (string | number)[]): Match[] {
    const rows = this.core.db.all<{ state: string }>(
      `SELECT state FROM zevo_match_players JOIN zevo_matches ON code = "match" WHERE ${condition}
       ORDER BY changedAt DESC LIMIT 30`,
      ...values,
    );
    return rows.map(({ state }) => JSON.parse(state));
  }
}

/**
 * The cast relies on the user belonging to the match, which holds for matches found through
 * #findOf.
 */
const playerOf = ({ players }: Match, user: number) => players.find(({ id }) => id === user) as Player;

/**
 * Works on a copy, so the given list keeps its order.
 */
function shuffle<Item>(items: Item[]): Item[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last--) {
    // Includes last itself, so an item may stay in place. With a, b, c and a random value of 0.3
    // both times, a and c are swapped first, then c and b, which gives b, c, a.
    const other = Math.floor(Math.random() * (last + 1));
    [shuffled[last], shuffled[other]] = [shuffled[other] as Item, shuffled[last] as Item];
  }
  return shuffled;
}
