/*
 * Turns the server's JSON into the typed data that the game shows outside of a match.
 * `mapBootstrap` is the entry point and hands each part to its own mapper, here or in the modules
 * for matches and the store. The mappers fill gaps with defaults, so that screens can use most
 * values without checks. The types are derived from the mappers, so a new field in a mapper also
 * extends its type.
 */
import { flag, type Json, list, many, number, record, shape, text } from "core/api/records";
import type { Language } from "core/language/languages";
import { getZevoModeConfigs, getZevoSiddhis, normalizeRank, toFrontendMode, zevoLocations } from "../modes";
import type { ZevoMode } from "../routes";
import { localizeText, parseRecord } from "./localizeText";
import { mapMatch, mapQuestion, mapQueueEntry } from "./matchRecords";
import {
  mapGiftHistoryEntry,
  mapInventoryItem,
  mapPurchaseHistoryEntry,
  mapStoreItems,
} from "./storeRecords";

export type ZevoModeCounts = Record<ZevoMode, number>;

/** All data that the game shows outside of a match. */
export type ZevoBootstrap = ReturnType<typeof mapBootstrap>;
/**
 * Locations, modes and siddhis come from the app and not from the response. The profile, the
 * season and the pass progress become null if they are missing, so callers have to check them,
 * whereas `tutorialState` is an object in any case. The language matters only for the parts that
 * receive it, so another language requires another mapping.
 */
export function mapBootstrap(json: Json, language: Language) {
  return {
    locations: [...zevoLocations],
    modes: getZevoModeConfigs(),
    profile: json.profile ? mapProfile(json.profile) : null,
    quests: list(json.quests, (quest) => mapQuest(quest, language)),
    siddhis: getZevoSiddhis(),
    queueDepth: mapQueueDepth(record(json.queueDepth)),
    modePlayerCounts: mapQueueDepth(record(json.modePlayerCounts)),
    activeSeason: json.activeSeason ? mapPassSeason(json.activeSeason, language) : null,
    passProgress: json.passProgress ? mapPassProgress(json.passProgress) : null,
    storeItems: mapStoreItems(json.storeItems, language),
    ownedItems: list(json.ownedItems, mapInventoryItem),
    purchaseHistory: list(json.purchaseHistory, mapPurchaseHistoryEntry),
    giftHistory: list(json.giftHistory, mapGiftHistoryEntry),
    leaderboard: list(json.leaderboard, mapLeaderboardEntry),
    bonusBalance: number(json.bonusBalance),
    realBalance: number(json.realBalance),
    openMatches: list(json.openMatches, mapMatch),
    openQueue: list(json.openQueue, mapQueueEntry),
    availableQuestions: list(json.availableQuestions, mapQuestion),
    metrics: record(json.metrics),
    activeStreak: number(json.activeStreak),
    dailyQuestProgress: list(json.dailyQuestProgress, mapQuestProgress),
    weeklyQuestProgress: list(json.weeklyQuestProgress, mapQuestProgress),
    /** Newest first. */
    recentRewards: list(json.recentRewards, mapRecentReward),
    recommendedMode: toFrontendMode(json.recommendedMode),
    tutorialState: mapTutorialState(record(json.tutorialState)),
  };
}

export type ZevoProfile = ReturnType<typeof mapProfile>;
export function mapProfile(json: Json) {
  // Used twice: as a figure, and to derive the progress within the current step. For example, 250
  // points give 50 / 100 = 0.5, exactly 300 points give 0 again, and negative points count as 0.
  // The progress therefore never reaches 1.
  const experience = number(json.experience);
  // The level is at least 1, even if the server sends 0. The title is trimmed so that one made of
  // spaces becomes empty, and `RankCard` shows the name of the rank instead.
  return {
    rank: normalizeRank(json.rank),
    title: text(json.title).trim(),
    experience,
    level: Math.max(number(json.level), 1),
    avatarStyle: text(json.avatarStyle) || "sage",
    locationSlug: text(json.locationSlug) || "kurukshetra",
    streakDays: number(json.streakDays),
    winCount: number(json.winCount),
    loseCount: number(json.loseCount),
    /** From 0 to 1. */
    nextRankProgress: toNextRankProgress(experience),
  };
}

/** A new step begins every 100 points. */
export const toNextRankProgress = (experience: number): number => (Math.max(experience, 0) % 100) / 100;

export type ZevoQuest = ReturnType<typeof mapQuest>;
/**
 * Title and description come from `localizeText`: a Hindi user gets the English text if there is
 * no Hindi one. A quest without a mode keeps undefined instead of passing through
 * `toFrontendMode`.
 */
export function mapQuest(json: Json, language: Language) {
  return {
    code: text(json.code),
    title: localizeText(json, language, "title"),
    description: localizeText(json, language, "description"),
    mode: json.mode ? toFrontendMode(json.mode) : undefined,
    rewardBonus: number(json.rewardBonus),
    rewardReal: number(json.rewardReal),
    isDaily: flag(json.isDaily),
    status: text(json.status) || "draft",
  };
}

/** The player's progress towards a daily or weekly goal. */
export type ZevoQuestProgress = ReturnType<typeof mapQuestProgress>;
/**
 * `shape` builds a mapper from one function per field. Each receives the value of the field with
 * the same name, and the whole record as its second argument.
 */
export const mapQuestProgress = shape({
  code: text,
  // Needs the whole record, because a goal without a title shows its code instead.
  title: (_, { title, code }) => text(title) || text(code),
  current: number,
  // At least 1, so that the current value can be divided by it: a target of 0 becomes 1.
  target: (value) => Math.max(number(value), 1),
  claimed: flag,
  isDaily: flag,
  rewardBonus: number,
  rewardReal: number,
  status: (value) => text(value) || "active",
});

export type ZevoPassSeason = ReturnType<typeof mapPassSeason>;
/**
 * The code stands in for a name that is missing in all languages. The daily bonus arrives as a
 * string that contains JSON, and an unreadable one becomes an empty record instead of failing the
 * whole bootstrap.
 */
function mapPassSeason(json: Json, language: Language) {
  const code = text(json.code);
  return {
    code,
    name: localizeText(json, language, "name") || code,
    description: localizeText(json, language, "description"),
    status: text(json.status) || "locked",
    startsAt: text(json.startsAt),
    endsAt: text(json.endsAt),
    dailyBonus: parseRecord(json.dailyBonusJson),
  };
}

export type ZevoPassProgress = ReturnType<typeof mapPassProgress>;
const mapPassProgress = shape({
  seasonId: number,
  userId: number,
  currentPoints: number,
  // Zero becomes 1, so a player without progress starts on the first level.
  currentLevel: (value) => number(value) || 1,
  claimedLevels: many(number),
  lastClaimedAt: text,
  expiresAt: text,
  status: text,
});

export type ZevoLeaderboardEntry = ReturnType<typeof mapLeaderboardEntry>;
const mapLeaderboardEntry = shape({
  userId: number,
  score: number,
  rank: normalizeRank,
  wins: number,
  losses: number,
  updatedAt: text,
});

export type ZevoRecentReward = ReturnType<typeof mapRecentReward>;
/**
 * Kind and currency have defaults, so a reward always carries a non-empty value for both.
 */
const mapRecentReward = shape({
  kind: (value) => text(value) || "reward",
  title: text,
  amount: number,
  currency: (value) => text(value) || "bonus",
  awardedAt: text,
  detail: text,
});

export type ZevoTutorialState = ReturnType<typeof mapTutorialState>;
const mapTutorialState = shape({
  completed: flag,
  // A player without a recorded step begins with the introduction.
  currentStep: (value) => text(value) || "intro",
  seenIntro: flag,
  completedMatches: number,
});

/** Number of players by mode. Accepts the server's names of the modes and the app's. */
export function mapQueueDepth(json: Json): ZevoModeCounts {
  // Starts with all modes at zero, because the response may omit some of them and the result must
  // contain each one.
  const counts = { duel: 0, sabha: 0, survival: 0 };
  // Counts are assigned and not added: if two names stand for the same mode, the later one wins.
  for (const [name, count] of Object.entries(json)) counts[toFrontendMode(name)] = number(count);
  return counts;
}

/**
 * Returns 0 as long as the bootstrap hasn't loaded, so callers need no check of their own.
 */
export const getZevoModePlayerCount = (bootstrap: ZevoBootstrap | null | undefined, mode: ZevoMode): number =>
  bootstrap?.modePlayerCounts[mode] ?? 0;
