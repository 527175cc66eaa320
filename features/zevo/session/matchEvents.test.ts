/*
 * Checks how realtime events change a held match, how MatchSession combines them with loaded
 * matches, and how the server's time and the current phase are determined. The tests build their
 * matches from one raw record with version 5, phase "question_open" and user 7 as having answered,
 * so each names just the fields that matter to it. The first tests call the pure functions
 * directly. The later ones drive a MatchSession with a reader they control, which lets them decide
 * whether a response or an event comes first.
 */
import type { Json } from "core/api/records";
import { mapMatchSnapshot, type ZevoMatchSnapshot } from "../records/matchRecords";
import { MatchSession } from "./MatchSession";
import { readMatchTime, serverClock } from "./matchClock";
import {
  applyZevoRealtimeEvent,
  createInitialZevoRealtimeState,
  isZevoRealtimeEventForMatch,
  parseZevoRealtimeEvent,
} from "./matchEvents";

/**
 * Raw JSON as the server sends it, before mapping. Fields in `more` replace the defaults as a
 * whole, so a new `match` has to bring its own code.
 */
const record = (more: object = {}) => {
  const match = { code: "A1", status: "active" };
  return { match, phase: "question_open", stateVersion: 5, answeredUserIds: [7], ...more } as unknown as Json;
};
const snapshot = (more?: object): ZevoMatchSnapshot => mapMatchSnapshot(record(more));
/**
 * The default applies only to undefined, so passing null really tests a state without a match.
 */
const apply = (frame: object, held: ZevoMatchSnapshot | null = snapshot()) =>
  applyZevoRealtimeEvent(createInitialZevoRealtimeState(held), parseZevoRealtimeEvent(frame));

test("merges events in order, ignores old ones, and reloads the match after a gap", () => {
  const accepted = { type: "game_answer_accepted", stateVersion: 6, payload: { answeredUserId: 12 } };
  const after = apply(accepted);
  expect(after).toMatchObject({
    connectionState: "live",
    snapshot: { phase: "answer_locked", stateVersion: 6, answeredUserIds: [7, 12] },
  });
  // The same event again has version 6, which equals the held one and isn't older. It is merged a
  // second time, and user 12 must still be listed once.
  expect(apply(accepted, after.snapshot).snapshot?.answeredUserIds).toEqual([7, 12]);
  // Without a version the event can be neither old nor a gap, so it is merged. Its unknown type
  // leaves the phase alone, and version 5 stays.
  expect(apply({ type: "game_pause" }).snapshot).toMatchObject({ stateVersion: 5, phase: "question_open" });

  const held = snapshot();
  const old = apply({ ...accepted, stateVersion: 4 }, held);
  expect(old).toMatchObject({ connectionState: "live", lastEventType: "game_answer_accepted" });
  // Checks identity, not just equal content: an ignored event must hand back the same object.
  expect(old.snapshot).toBe(held);
  // Version 7 after 5 means that 6 was missed. The held match stays on display until the reload.
  const gap = apply({ ...accepted, stateVersion: 7 }, held);
  expect(gap).toMatchObject({ connectionState: "reconnecting", requiresRecovery: true });
  expect(gap.snapshot).toBe(held);
  expect(apply(accepted, null)).toMatchObject({ requiresRecovery: true, snapshot: null });
});

test("each type of event leads to its phase", () => {
  // Event type, held phase, expected phase. The start of a round is the one event here whose
  // result depends on the held phase.
  const cases = [
    ["game_round_started", "lobby", "round_intro"],
    ["game_round_started", "round_resolved", "question_open"],
    ["game_round_resolved", "answer_locked", "round_resolved"],
    ["game_match_finished", "round_resolved", "match_finished"],
    ["game_match_state_changed", "lobby", "lobby"],
  ];
  // Version 6 directly follows the held 5, so no case is taken for a gap.
  for (const [type, phase, expected] of cases)
    expect(apply({ type, stateVersion: 6 }, snapshot({ phase })).snapshot?.phase).toBe(expected);
  const end = apply({ type: "game_match_finished", payload: { winnerUserId: 3 } });
  expect(end.snapshot?.match).toMatchObject({ status: "finished", winnerUserId: 3 });
});

test("an event with a snapshot closes any gap, and is assigned to its match", () => {
  // The event has no version of its own and takes 9 from its snapshot. That is more than one step
  // after 5, but a complete snapshot needs no missed events. The spaces around the type are
  // trimmed.
  const event = { type: " game_round_started ", payload: { snapshot: record({ stateVersion: 9 }) } };
  expect(apply(event)).toMatchObject({ connectionState: "live", snapshot: { stateVersion: 9 } });
  expect(isZevoRealtimeEventForMatch(parseZevoRealtimeEvent(event), "A1")).toBe(true);
  expect(isZevoRealtimeEventForMatch(parseZevoRealtimeEvent(event), "B2")).toBe(false);
  // "typing" lacks the "game_" prefix, and an empty object has no type at all.
  expect([null, 5, { type: "typing" }, {}].map(parseZevoRealtimeEvent)).toEqual([null, null, null, null]);
});

const open = (read: () => Promise<ZevoMatchSnapshot>, held?: ZevoMatchSnapshot) =>
  new MatchSession("A1", read, held);

test("a late response doesn't replace a newer event", async () => {
  // Each read replaces `arrive`, so the test decides when the response to the latest read comes
  // in.
  let arrive: (match: ZevoMatchSnapshot) => void = () => {};
  const session = open(() => new Promise((resolve) => (arrive = resolve)), snapshot());
  const loading = session.load();
  const finished = record({ stateVersion: 8, phase: "match_finished" });
  session.receive({ type: "game_match_finished", matchCode: "A1", payload: { snapshot: finished } });
  // The response with version 7 was requested before the event with version 8 came, so it must not
  // bring back the older phase.
  arrive(snapshot({ stateVersion: 7 }));
  await loading;
  expect(session.getState().snapshot?.phase).toBe("match_finished");

  // After a restart the server counts from the start again.
  const again = session.load();
  // This time no event came during the load, so the lower version 1 is accepted in place of 8.
  arrive(snapshot({ stateVersion: 1 }));
  await again;
  expect(session.getState().snapshot?.stateVersion).toBe(1);
});

test("reloads the match for a new round without its question, and keeps the state after a failure", async () => {
  // One answer for each read in turn: first the new round, then a failure.
  const answers = [
    Promise.resolve(snapshot({ stateVersion: 6, phase: "round_intro" })),
    Promise.reject("Offline"),
  ];
  const read = jest.fn(() => answers.shift() as Promise<ZevoMatchSnapshot>);
  const session = open(read, snapshot());
  session.receive({ type: "game_round_started", matchCode: "A1", stateVersion: 6 });
  // Belongs to another match, so it must neither change the state nor cause a second read.
  session.receive({ type: "game_round_started", matchCode: "B2", stateVersion: 9 });
  await Promise.resolve();
  expect(read).toHaveBeenCalledTimes(1);
  // `load` doesn't reject. It resolves to the error, which the caller has to check.
  await expect(session.load()).resolves.toBe("Offline");
  expect(session.getState()).toMatchObject({
    connectionState: "fallback_polling",
    snapshot: { phase: "round_intro" },
  });
});

test("reloads the match if an event is in the language of the user's other device", async () => {
  const read = jest.fn(async () => snapshot({ stateVersion: 6, locale: "ru" }));
  const session = open(read, snapshot({ locale: "ru" }));
  // Same match and version, but with English texts, while this device shows Russian. The held
  // locale must stay, and a read fetches the texts in the right language.
  const told = record({ stateVersion: 6, locale: "en" });
  session.receive({ type: "game_round_started", matchCode: "A1", payload: { snapshot: told } });
  expect(session.getState().snapshot?.locale).toBe("ru");
  await Promise.resolve();
  expect(read).toHaveBeenCalledTimes(1);
});

test("determines the server's time from the fastest response, on a device with a wrong clock", () => {
  // `own` is the device's clock in milliseconds, and `ahead` is how far the server's clock is
  // ahead of it.
  let own = 1_000_000;
  jest.spyOn(performance, "now").mockImplementation(() => own);
  let ahead = Date.UTC(2040, 0);
  const session = open(async () => snapshot());
  const receive = (late: number) => {
    // The server's stamp is already `late` milliseconds old when the event arrives.
    const told = record({ serverTime: new Date(own + ahead - late).toISOString() });
    session.receive({ type: "game_round_started", matchCode: "A1", payload: { snapshot: told } });
    own += 10_000;
  };
  // The stamps suggest offsets that are too small by 900, 20 and 1500 ms. A delay can only make
  // the offset look smaller, so the one with 20 ms is nearest to the truth.
  for (const late of [900, 20, 1500]) receive(late);
  expect(serverClock.now()).toBe(own + ahead - 20);
  ahead -= 60_000; // the server's clock is set back
  // The new offsets are about a minute below the best one so far. Ten events, 10 seconds apart,
  // must be enough for the clock to give up the old value.
  for (let count = 0; count < 10; count++) receive(30);
  expect(serverClock.now()).toBe(own + ahead - 30);
  jest.restoreAllMocks();
});

test("a question opens and closes by the clock, not when the event arrives", () => {
  const at = (seconds: number) => new Date(Date.UTC(2027, 0, 1, 12, 0, seconds)).toISOString();
  const round = { introEndsAt: at(4), endsAt: at(24), revealEndsAt: at(31) };
  const intro = {
    phase: "round_intro",
    nextPhaseAt: at(4),
    currentQuestion: { prompt: "?" },
    currentRound: round,
  };
  // State, current second, expected phase, expected deadline in seconds. At second 4 the intro
  // turns into the question, which closes at 24. Without a question the intro stays, even at
  // second 5. A given `nextPhaseAt` of 26 takes precedence over the round's times, and a finished
  // match has no deadline.
  const cases = [
    [intro, 3, "round_intro", 4],
    [intro, 4, "question_open", 24],
    [intro, 25, "answer_locked", 24],
    [{ ...intro, currentQuestion: null }, 5, "round_intro", 4],
    [{ currentRound: round }, 10, "question_open", 24],
    [{ phase: "answer_locked", nextPhaseAt: at(26), currentRound: round }, 25, "answer_locked", 26],
    [{ phase: "round_resolved", currentRound: round }, 27, "round_resolved", 31],
    [{ phase: "match_finished", currentRound: round }, 40, "match_finished", undefined],
  ] as const;
  for (const [state, now, phase, deadline] of cases)
    expect(readMatchTime(snapshot(state), Date.parse(at(now)))).toEqual({
      phase,
      deadline: deadline === undefined ? undefined : Date.parse(at(deadline)),
    });
});
