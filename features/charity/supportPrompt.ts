import { type Json, number, text } from "core/api/records";

const hour = 3_600_000;

/** Settings of a section's prompt for donations. */
export type SupportPromptConfig = ReturnType<typeof readSupportPrompt>;
export const readSupportPrompt = (config: Json) => ({
  enabled: Boolean(config.enabled ?? false),
  /** The charity project that receives the donations, or 0. */
  projectId: number(config.projectId),
  defaultAmount: number(config.defaultAmount ?? 20),
  /** Minimum time between an answer and the next prompt. */
  cooldownHours: number(config.cooldownHours ?? 24),
  platformContributionEnabled: Boolean(config.platformContributionEnabled ?? true),
  platformContributionDefault: number(config.platformContributionDefault ?? 5),
  configSource: text(config.configSource) || undefined,
  titleKey: text(config.titleKey) || undefined,
  descriptionKey: text(config.descriptionKey) || undefined,
});

/** Whether to ask again. `answeredAt` is 0 if the user has never answered. */
export function isPromptDue(config: SupportPromptConfig, answeredAt: number, now: number): boolean {
  const pause = Math.max(1, config.cooldownHours) * hour;
  return config.enabled && config.projectId > 0 && !(answeredAt > 0 && now - answeredAt < pause);
}
