/*
 * Plays whole matches through the HTTP interface of a real server, with time moved by hand instead
 * of waiting. One server and one data directory serve all tests, so the tests run in order and the
 * accounts carry their matches, queues and purchases from one test to the next. That is why some
 * tests end by finishing a match or leaving a queue. enter gives a signed-in player with the
 * requests that the app would send, and pass moves the server's clock, which triggers the planned
 * phases and bot answers.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";
import { getQuestion } from "./questions/questions";

/**
 * Kept in a variable because the restart test opens the same data with a second server.
 */
const dataDir = mkdtempSync(path.join(tmpdir(), "quiz-"));
/**
 * Replaced by the restart test, so afterAll closes whichever server runs last.
 */
let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ dataDir });
});
afterAll(async () => {
  await server.close();
  rmSync(dataDir, { recursive: true });
});

type Language = "en" | "ru" | "hi";

/** A player who reads the game in this language. */
function enter(name: PersonKey, language: Language) {
  // The requests are bound to the server that runs now. After a restart, a player must enter
  // again.
  const { user, get, post } = signIn(server, name);
  const read = async (code: string) => (await get(`/games/zevo/matches/${code}?locale=${language}`)).body;
  return {
    id: user.ID,
    read,
    bootstrap: async () => (await get(`/games/zevo/bootstrap?locale=${language}`)).body,
    join: (mode: string) => post("/games/zevo/queue/join", { mode, location: "kurukshetra" }),
    buy: (itemCode: string) => post("/games/zevo/store/purchase", { itemCode, currency: "real" }),
    leave: (mode: string) => post(`/games/zevo/queue/leave?mode=${mode}`),
    ready: (code: string) => post(`/games/zevo/lobby/${code}/ready`),
    // Reads the match first, because the server refuses a siddhi whose round number isn't the
    // current one.
    siddhi: async (code: string, type: string) =>
      post(`/games/zevo/matches/${code}/siddhi`, {
        type,
        roundNumber: (await read(code)).currentRound.number,
        payload: {},
      }),
    /** Answers the current question, rightly or wrongly. */
    async answer(code: string, isRight: boolean, more: object = {}) {
      const { currentQuestion, currentRound } = await read(code);
      // Taken from the question itself, since the options sent to the app are shuffled. Here the
      // right option comes first, and for ordering questions the list is in the right order.
      const { options, type } = getQuestion(currentQuestion.slug);
      const texts = options.map((words) => words[{ en: 0, ru: 1, hi: 2 }[language]]);
      // Reversed, the list starts with a wrong option, and as an ordering it is wrong as a whole.
      const order = isRight ? texts : texts.toReversed();
      const answer = type === "ordering" ? { ordering: order } : { selectedOption: order[0] };
      const body = { roundNumber: currentRound.number, selectedOption: "", ordering: [], ...answer, ...more };
      return post(`/games/zevo/matches/${code}/answer`, body);
    },
  };
}

/**
 * The clock counts in ms.
 */
const pass = (seconds: number) => server.core.clock.advance(seconds * 1000);

test("in a duel both players get the same question, and the faster right answer wins points and a reward", async () => {
  const [vera, emily, stranger] = [enter("vera", "ru"), enter("emily", "en"), enter("priya", "hi")];
  const before = await vera.bootstrap();
  expect((await vera.join("dharma_duel")).body.match).toBeNull();
  expect((await vera.join("dharma_duel")).body.match).toBeNull(); // players can't be matched with themselves
  expect((await vera.bootstrap()).openQueue).toMatchObject([{ mode: "dharma_duel", status: "waiting" }]);
  const { code } = (await emily.join("dharma_duel")).body.match;
  expect((await vera.bootstrap()).openMatches).toMatchObject([{ code, status: "lobby" }]);
  expect((await stranger.read(code)).error).toBeDefined();
  expect((await stranger.ready(code)).status).toBe(404);

  // The second player confirms twice: the repeated request finds the lobby already over and must
  // still succeed.
  for (const player of [vera, emily, emily]) expect((await player.ready(code)).status).toBe(200);
  const intro = await vera.read(code);
  expect(intro).toMatchObject({
    phase: "round_intro",
    resolution: null,
    currentQuestion: { explanation: "", slug: expect.stringMatching(/^gita-/) }, // a daily goal needs questions about the Gita
  });
  // The explanation must not be anywhere in the answer, not just missing from its own field. Index
  // 1 is the Russian text, the language of this player.
  expect(JSON.stringify(intro)).not.toContain(getQuestion(intro.currentQuestion.slug).explanation[1]);
  expect((await vera.answer(code, true)).status).toBe(409); // not open yet

  for (let round = 1; round <= 3; round++) {
    // The intro lasts 4 seconds, so the question has just opened.
    pass(4);
    const [hers, his] = [await vera.read(code), await emily.read(code)];
    expect(hers.currentQuestion.slug).toBe(his.currentQuestion.slug);
    expect(hers).toMatchObject({ phase: "question_open", currentRound: { number: round } });
    expect((await vera.answer(code, true)).status).toBe(200);
    expect((await vera.answer(code, false)).status).toBe(200); // only the first answer counts
    expect((await emily.read(code)).phase).toBe("question_open");
    // This is the last missing answer, so the phase ends at once, and the pause of 0.9 seconds
    // fits in the next step.
    await emily.answer(code, false);
    pass(1);
    expect(await vera.read(code)).toMatchObject({
      phase: "round_resolved",
      resolution: { roundOutcome: "correct", scoreDelta: 11, streak: round },
    });
    // Longer than the 6.5 seconds of the reveal, so the next round begins, or after round 3 the
    // match ends.
    pass(7);
  }
  const end = await emily.read(code);
  expect(end).toMatchObject({
    phase: "match_finished",
    match: { status: "finished", winnerUserId: vera.id },
  });
  // Three rounds of 11 points make 33. The other player's three mistakes add up to -9.
  expect(end.scoreboard.map(({ score }: { score: number }) => score)).toEqual([33, -9]);
  const after = await vera.bootstrap();
  expect(after.openMatches).toEqual([]);
  expect(after.profile.winCount).toBe(before.profile.winCount + 1);
  // Only a lower bound, so that further rewards earned by the same match don't break the test.
  expect(after.bonusBalance).toBeGreaterThanOrEqual(before.bonusBalance + 10);
  expect(after.recentRewards[0]).toMatchObject({ title: "Победа: Дуэль дхармы", amount: 10 });
});

test("an answer that arrives shortly after the end over a slow connection still counts", async () => {
  const [vera, emily] = [enter("vera", "ru"), enter("emily", "en")];
  await vera.join("dharma_duel");
  const { code } = (await emily.join("dharma_duel")).body.match;
  for (const player of [vera, emily]) await player.ready(code);
  pass(4);
  // Read from the server, because an ordering question gives 10 seconds more than others.
  const secondsLeft = async () =>
    (Date.parse((await vera.read(code)).currentRound.endsAt) - server.core.clock.now()) / 1000;
  // One second after the end, which is within the 2.5 seconds of grace time.
  pass((await secondsLeft()) + 1);
  expect((await vera.read(code)).phase).toBe("answer_locked");
  expect((await vera.answer(code, true)).status).toBe(200);
  // Now the grace time is over and the round is resolved, so the other player's answer comes too
  // late.
  pass(3);
  expect((await emily.answer(code, true)).status).toBe(409);
});

test("a player waiting alone plays against bots, unless they have left", async () => {
  const [ilya, grace] = [enter("ilya", "ru"), enter("grace", "en")];
  await grace.join("sabha");
  await grace.leave("sabha");
  await ilya.join("sabha");
  // Sends a request before each step, because a player without recent requests counts as absent
  // and wouldn't get a match.
  for (const seconds of [9, 9, 4]) {
    await ilya.bootstrap(); // shows that the phone is still online
    pass(seconds);
  }
  const [{ code }] = (await ilya.bootstrap()).openMatches;
  expect((await grace.bootstrap()).openMatches).toEqual([]);
  // A player who is still in a match can't queue for another mode, while joining the same mode
  // again leads back to the running match.
  expect((await ilya.join("dharma_duel")).status).toBe(409);
  expect((await ilya.join("sabha")).body.match.code).toBe(code);
  const lobby = await ilya.read(code);
  expect(lobby.queueEntries.map(({ teamKey }: { teamKey: string }) => teamKey)).toEqual([
    "sun",
    "sun",
    "moon",
    "moon",
  ]);
  // Bots are ready from the start, so only the person is missing here.
  expect(lobby.readyUserIds).toHaveLength(3);
  pass(12); // the lobby has a time limit
  expect((await ilya.read(code)).phase).toBe("round_intro");
  // Each phase plans its successor only when it begins, so the clock goes in small steps through
  // the whole chain. The person never answers, and the winner may be a bot with a negative id.
  for (let seconds = 0; seconds < 180; seconds++) pass(1);
  const end = await ilya.read(code);
  expect(end.match).toMatchObject({ status: "finished", winnerUserId: expect.any(Number) });
});

test("absent players aren't matched, and those who return keep waiting", async () => {
  const [vera, ilya] = [enter("vera", "ru"), enter("ilya", "ru")];
  // The original function is put back below, because the other tests share this server.
  const line = server.core.live.isHere;
  server.core.live.isHere = () => true; // the app is open, on another screen
  await vera.join("dharma_duel");
  // Without a request for 11 seconds, the first player counts as absent, although the connection
  // seems open.
  pass(11);
  expect((await ilya.join("dharma_duel")).body.match).toBeNull();
  // Only the player who has just joined is counted, not the absent one.
  expect((await ilya.bootstrap()).queueDepth.dharma_duel).toBe(1);
  // The game's start screen lets her return to the queue, whose screen then sends the next request.
  expect(await vera.bootstrap()).toMatchObject({ openMatches: [], openQueue: [{ mode: "dharma_duel" }] });
  pass(3);
  const [match] = (await vera.bootstrap()).openMatches;
  expect((await ilya.bootstrap()).openMatches).toMatchObject([{ code: match.code }]);
  server.core.live.isHere = line;
  // Plays the match to its end, so that both players are free for the next tests.
  for (const player of [vera, ilya]) await player.ready(match.code);
  for (let seconds = 0; seconds < 120; seconds++) pass(1);
});

test("a player who joins while two others have just returned keeps waiting, and is dropped after minutes of absence", async () => {
  const [vera, ilya, grace] = [enter("vera", "ru"), enter("ilya", "ru"), enter("grace", "en")];
  // After these steps both players have been silent for at least 11 seconds.
  for (const player of [vera, ilya]) {
    await player.join("dharma_duel");
    pass(11);
  }
  for (const player of [vera, ilya]) await player.bootstrap();
  expect((await grace.join("dharma_duel")).body).toMatchObject({ match: null, queueEntry: {} });
  // The two who returned got each other, so the third player was left over.
  expect((await vera.bootstrap()).openMatches).toMatchObject([{ mode: "dharma_duel" }]);
  // Just over five minutes without a request from the third player. The match of the other two
  // runs out in the same time.
  for (let seconds = 0; seconds < 301; seconds++) pass(1);
  expect((await grace.bootstrap()).openQueue).toEqual([]);
});

test("the first siddhi is free, the next one uses a charge, and each works once", async () => {
  const arjun = enter("arjun", "hi");
  await arjun.join("dharma_duel");
  await arjun.bootstrap();
  pass(9);
  await arjun.bootstrap();
  pass(5);
  const [{ code }] = (await arjun.bootstrap()).openMatches;
  expect((await arjun.ready(code)).status).toBe(200);
  // The intro already allows siddhis, and this first one costs nothing.
  expect((await arjun.siddhi(code, "mantra_shield")).status).toBe(200);
  const refused = await arjun.siddhi(code, "vimana"); // no charges exist for it
  expect(refused).toMatchObject({ status: 409, body: { error: expect.stringMatching(/first one/) } });
  // Takes a charge, which addPastMatches buys for this account.
  expect((await arjun.siddhi(code, "maya")).status).toBe(200);
  pass(4);
  await arjun.answer(code, false);
  // The bot answers at a random time, so the clock moves only until the round is resolved. Going
  // further could skip the reveal that is read next.
  for (let seconds = 0; seconds < 24; seconds++)
    if ((await arjun.read(code)).phase !== "round_resolved") pass(1);
  const { resolution } = await arjun.read(code);
  // scoreDelta includes the momentum, so subtracting it leaves the points for the player's own
  // answer.
  expect(resolution.scoreDelta - resolution.momentumDelta).toBe(0); // the mistake was forgiven
  pass(7);
  // The next round has begun, and the siddhi was used in the round before.
  expect((await arjun.siddhi(code, "maya")).status).toBe(409);
});

test("a ticket lasts until it forgives a mistake, and eliminated players can join another match", async () => {
  // With 0.3, which is below 0.65, each bot chooses rightly, and it answers after 0.2 + 0.3 * 0.5
  // = 0.35 of the answering time.
  const right = jest.spyOn(Math, "random").mockReturnValue(0.3); // the bots know every answer
  const [priya, absent] = [enter("priya", "en"), enter("vera", "ru")];
  const hasTicket = async (player = priya) =>
    (await player.bootstrap()).ownedItems.some(({ code }: { code: string }) => code === "survival_ticket");
  for (const player of [absent, priya]) {
    await player.buy("survival_ticket");
    await player.join("survival_in_samsara");
  }
  // Frequent requests keep both players present until they are matched.
  for (let seconds = 0; seconds < 30; seconds += 3) {
    for (const player of [absent, priya]) await player.bootstrap();
    pass(3);
  }
  const [{ code }] = (await priya.bootstrap()).openMatches;
  for (const player of [absent, priya]) await player.ready(code);
  // The match has started, but the ticket is taken only when it forgives a mistake.
  expect(await hasTicket()).toBe(true);
  // The first mistake uses the ticket and the player stays in. The second one eliminates them, and
  // the match is no longer listed as open.
  for (const isStillIn of [true, false]) {
    pass(4);
    await priya.answer(code, false);
    for (let seconds = 0; seconds < 20; seconds++)
      if ((await priya.read(code)).phase !== "round_resolved") pass(1);
    expect([await hasTicket(), (await priya.bootstrap()).openMatches.length > 0]).toEqual([false, isStillIn]);
    pass(7);
  }
  // The absent player gave no answers, and her ticket wasn't used.
  expect(await hasTicket(absent)).toBe(true);
  expect((await priya.join("dharma_duel")).status).toBe(200);
  // Leaves the queue again, so that the next test doesn't match her with its players.
  await priya.leave("dharma_duel");
  right.mockRestore();
});

test("players who have blocked each other aren't matched", async () => {
  const [vera, daniel] = [enter("vera", "ru"), enter("daniel", "en")];
  await vera.join("dharma_duel");
  expect((await daniel.join("dharma_duel")).body.match).toBeNull();
  pass(9);
  for (const player of [vera, daniel]) await player.bootstrap();
  pass(5);
  // Both waited long enough to get a match, and two different codes show that it wasn't the same
  // one.
  const codes = [vera, daniel].map(async (player) => (await player.bootstrap()).openMatches[0].code);
  expect(new Set(await Promise.all(codes)).size).toBe(2);
});

test("a match continues after a restart, including its bots", async () => {
  const grace = enter("grace", "en");
  await grace.join("dharma_duel");
  pass(9);
  await grace.bootstrap();
  pass(5);
  const [{ code }] = (await grace.bootstrap()).openMatches;
  await grace.ready(code);
  pass(4);
  await grace.answer(code, true);

  // The new server's clock doesn't know how far the old one was advanced. Moving it by the
  // difference returns to the moment of closing, so the stored times of the match fit again.
  const before = server.core.clock.now();
  await server.close();
  server = await startServer({ dataDir });
  pass((before - server.core.clock.now()) / 1000);
  const { read } = enter("grace", "en");
  expect(await read(code)).toMatchObject({ phase: "question_open", answeredUserIds: [grace.id] });
  pass(15); // by then every bot has answered
  // Covers the pause of 0.9 seconds between the last answer and the solution.
  pass(1);
  expect(await read(code)).toMatchObject({
    phase: "round_resolved",
    resolution: { roundOutcome: "correct" },
  });
});
