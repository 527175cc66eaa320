import { oneOf } from "core/api/records";
import type { TextKey } from "core/language/useTranslation";
import type { ZevoMode } from "./routes";

export type ZevoLocation = "vrindavan" | "dwarka" | "ayodhya" | "kurukshetra";
export type ZevoSiddhi = "drishti" | "mantra_shield" | "vimana" | "maya";

export interface ZevoModeConfig {
  id: ZevoMode;
  /** What the server calls it. */
  apiName: string;
  location: ZevoLocation;
  /** How long people usually wait for others. */
  waitSeconds: number;
  teamSize: number;
  maxPlayers: number;
  rounds: number;
  consultSeconds: number;
  /** What the winner gets. */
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
const modes = [duel, sabha, survival];

export const getZevoModeConfigs = (): ZevoModeConfig[] => modes;
export const getZevoModeConfig = (id?: string): ZevoModeConfig =>
  modes.find((mode) => mode.id === id) ?? duel;

export const toApiMode = (id: ZevoMode): string => getZevoModeConfig(id).apiName;
/** Takes the server's names and our own; whatever else comes is a duel. */
export const toFrontendMode = (name: unknown): ZevoMode =>
  (modes.find(({ id, apiName }) => name === apiName || name === id) ?? duel).id;

export const zevoLocations: readonly ZevoLocation[] = ["vrindavan", "dwarka", "ayodhya", "kurukshetra"];

const siddhis: ZevoSiddhi[] = ["drishti", "mantra_shield", "vimana", "maya"];
export const getZevoSiddhis = (): ZevoSiddhi[] => [...siddhis];

const ranks = ["seeker", "student", "pandit", "rishi", "maharishi"] as const;
type ZevoRank = (typeof ranks)[number];
export const normalizeRank = (rank: unknown): ZevoRank => oneOf(rank, ranks) ?? "seeker";

export const modeTitle = (id: ZevoMode): TextKey => `portal.zevo.modes.${id}.title`;
