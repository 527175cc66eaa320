/*
 * Checks where the play button leads and what it says, from raw server data to the opened screen.
 * Each case passes through `mapBootstrap`, so the tests also depend on how it translates modes and
 * statuses.
 */
import type { Json } from "core/api/records";
import { open } from "core/navigation/open";
import { mapBootstrap } from "../records/bootstrap";
import type { ZevoMode } from "../routes";
import { findPlayAction } from "./findPlayAction";

// Replaces navigation with a mock that records the screen and its parameters.
jest.mock("core/navigation/open", () => ({ open: jest.fn() }));

/**
 * These are records as the server sends them: "dharma_duel" becomes "duel", and
 * "survival_in_samsara" becomes "survival".
 */
const sabha = { code: "S", mode: "sabha", status: "active" };
const duel = { code: "D", mode: "dharma_duel", status: "lobby" };
/**
 * The spaces are deliberate: the status must count as waiting in spite of them.
 */
const waiting = { mode: "survival_in_samsara", status: " waiting " };
/**
 * A queue entry that no longer counts, so the search has to pass over it.
 */
const gone = { mode: "dharma_duel", status: "left" };

// Each row has a name, the server data, the requested mode, the expected label and the arguments
// for `open`.
test.each<[string, object, ZevoMode | undefined, string, unknown[]]>([
  [
    "the first open match",
    { openMatches: [sabha, duel], openQueue: [waiting] },
    undefined,
    "common.open",
    ["ZevoMatch", { mode: "sabha", matchCode: "S" }],
  ],
  [
    "the open match of a mode",
    { openMatches: [sabha, duel] },
    "duel",
    "common.open",
    ["ZevoLobby", { mode: "duel", matchCode: "D" }],
  ],
  [
    "the queue",
    { openQueue: [gone, waiting], recommendedMode: "sabha" },
    undefined,
    "portal.zevo.actions.resumeQueue",
    ["ZevoQueue", { mode: "survival" }],
  ],
  [
    "the queue of a mode",
    { openQueue: [waiting] },
    "survival",
    "portal.zevo.actions.inQueue",
    ["ZevoQueue", { mode: "survival" }],
  ],
  [
    "a new match",
    { openQueue: [gone], recommendedMode: "sabha" },
    undefined,
    "portal.zevo.actions.playNow",
    ["ZevoQueue", { mode: "sabha" }],
  ],
  [
    "a new match of a mode",
    { openQueue: [gone] },
    "duel",
    "portal.zevo.actions.join",
    ["ZevoQueue", { mode: "duel" }],
  ],
])("the button leads to %s", (_, bootstrap, mode, label, screen) => {
  const play = findPlayAction(mapBootstrap(bootstrap as Json, "en"), mode);
  expect(play.label).toBe(label);
  play.go();
  // Looks at the last call only, as the rows share one mock.
  expect(open).toHaveBeenLastCalledWith(...screen);
});
