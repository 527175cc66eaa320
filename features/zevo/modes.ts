/*
 * Holds the fixed settings of the game modes and translates between the app's mode ids and the
 * server's names. Lookups go through one list and fall back to the duel, so callers needn't handle
 * a missing mode. The lists of locations, siddhis and ranks are kept here too.
 */
import { oneOf } from "core/api/records";
import type { TextKey } from "core/language/useTranslation";
import type { ZevoMode } from "./routes";

export type ZevoLocation = "vrindavan" | "dwarka" | "ayodhya" | "kurukshetra";
export type ZevoSiddhi = "drishti" | "mantra_shield" | "vimana" | "maya";

export interface ZevoModeConfig {
  id: ZevoMode;
  /** The server's name for the mode. */
  apiName: string;
  location: ZevoLocation;
  /** Expected waiting time. */
  waitSeconds: number;
  teamSize: number;
  maxPlayers: number;
  rounds: number;
  consultSeconds: number;
  /** Bonus for the winner. */
  rewardBonus: number;
}

const duel: ZevoModeConfig = {
  id: "duel",
  apiName: "dharma_duel",
  location: "kurukshetra",
  waitSeconds: 14,
  teamSize: 1,
  maxPlayers: 2,
  rounds: 3,
  consultSeconds: 0,
  rewardBonus: 10,
};
const sabha: ZevoModeConfig = {
  id: "sabha",
  apiName: "sabha",
  location: "ayodhya",
  waitSeconds: 22,
  teamSize: 2,
  maxPlayers: 4,
  rounds: 3,
  consultSeconds: 10,
  rewardBonus: 18,
};
const survival: ZevoModeConfig = {
  id: "survival",
  apiName: "survival_in_samsara",
  location: "vrindavan",
  waitSeconds: 28,
  teamSize: 1,
  maxPlayers: 10,
  rounds: 10,
  consultSeconds: 0,
  rewardBonus: 25,
};
/**
 * The order here is the order in which `getZevoModeConfigs` returns the modes.
 */
const modes = [duel, sabha, survival];

/**
 * Returns the shared array itself, so callers must not sort or change it in place.
 */
export const getZevoModeConfigs = (): ZevoModeConfig[] => modes;
export const getZevoModeConfig = (id?: string): ZevoModeConfig =>
  modes.find((mode) => mode.id === id) ?? duel;

/**
 * "survival" becomes "survival_in_samsara", and `toFrontendMode` turns it back.
 */
export const toApiMode = (id: ZevoMode): string => getZevoModeConfig(id).apiName;
/** Accepts the server's names and the app's. Unknown values become "duel". */
export const toFrontendMode = (name: unknown): ZevoMode =>
  (modes.find(({ id, apiName }) => name === apiName || name === id) ?? duel).id;

export const zevoLocations: readonly ZevoLocation[] = ["vrindavan", "dwarka", "ayodhya", "kurukshetra"];

const siddhis: ZevoSiddhi[] = ["drishti", "mantra_shield", "vimana", "maya"];
/**
 * Returns a copy, so a caller's changes don't reach the list.
 */
export const getZevoSiddhis = (): ZevoSiddhi[] => [...siddhis];

const ranks = ["seeker", "student", "pandit", "rishi", "maharishi"] as const;
type ZevoRank = (typeof ranks)[number];
/**
 * A rank that `oneOf` doesn't accept becomes "seeker".
 */
export const normalizeRank = (rank: unknown): ZevoRank => oneOf(rank, ranks) ?? "seeker";

export const modeTitle = (id: ZevoMode): TextKey => `portal.zevo.modes.${id}.title`;
