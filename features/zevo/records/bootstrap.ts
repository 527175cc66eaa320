import { flag, type Json, list, number, record, text } from "core/api/records";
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

/** Everything that the game shows outside a match. */
export type ZevoBootstrap = ReturnType<typeof mapBootstrap>;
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
    /** The newest first. */
    recentRewards: list(json.recentRewards, mapRecentReward),
    recommendedMode: toFrontendMode(json.recommendedMode),
    tutorialState: mapTutorialState(record(json.tutorialState)),
  };
}

export type ZevoProfile = ReturnType<typeof mapProfile>;
export function mapProfile(json: Json) {
  const experience = number(json.experience);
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

/** Each hundred points of experience is a step. */
export const toNextRankProgress = (experience: number): number => (Math.max(experience, 0) % 100) / 100;

export type ZevoQuest = ReturnType<typeof mapQuest>;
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

/** How far the player has come with a goal of the day or the week. */
export type ZevoQuestProgress = ReturnType<typeof mapQuestProgress>;
export function mapQuestProgress(json: Json) {
  return {
    code: text(json.code),
    title: text(json.title) || text(json.code),
    current: number(json.current),
    target: Math.max(number(json.target), 1),
    claimed: flag(json.claimed),
    isDaily: flag(json.isDaily),
    rewardBonus: number(json.rewardBonus),
    rewardReal: number(json.rewardReal),
    status: text(json.status) || "active",
  };
}

export type ZevoPassSeason = ReturnType<typeof mapPassSeason>;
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
function mapPassProgress(json: Json) {
  return {
    seasonId: number(json.seasonId),
    userId: number(json.userId),
    currentPoints: number(json.currentPoints),
    currentLevel: number(json.currentLevel) || 1,
    claimedLevels: list(json.claimedLevels, number),
    lastClaimedAt: text(json.lastClaimedAt),
    expiresAt: text(json.expiresAt),
    status: text(json.status),
  };
}

export type ZevoLeaderboardEntry = ReturnType<typeof mapLeaderboardEntry>;
function mapLeaderboardEntry(json: Json) {
  return {
    userId: number(json.userId),
    score: number(json.score),
    rank: normalizeRank(json.rank),
    wins: number(json.wins),
    losses: number(json.losses),
    updatedAt: text(json.updatedAt),
  };
}

export type ZevoRecentReward = ReturnType<typeof mapRecentReward>;
function mapRecentReward(json: Json) {
  return {
    kind: text(json.kind) || "reward",
    title: text(json.title),
    amount: number(json.amount),
    currency: text(json.currency) || "bonus",
    awardedAt: text(json.awardedAt),
    detail: text(json.detail),
  };
}

export type ZevoTutorialState = ReturnType<typeof mapTutorialState>;
function mapTutorialState(json: Json) {
  return {
    completed: flag(json.completed),
    currentStep: text(json.currentStep) || "intro",
    seenIntro: flag(json.seenIntro),
    completedMatches: number(json.completedMatches),
  };
}

/** How many people there are in each mode, whether the server uses its own names or ours. */
export function mapQueueDepth(json: Json): ZevoModeCounts {
  const counts = { duel: 0, sabha: 0, survival: 0 };
  for (const [name, count] of Object.entries(json)) counts[toFrontendMode(name)] = number(count);
  return counts;
}

export const getZevoModePlayerCount = (bootstrap: ZevoBootstrap | null | undefined, mode: ZevoMode): number =>
  bootstrap?.modePlayerCounts[mode] ?? 0;
