import { type Json, number, text } from "core/api/records";

const hour = 3_600_000;

/** Whether and how a section of the app asks for donations. */
export type SupportPromptConfig = ReturnType<typeof readSupportPrompt>;
export const readSupportPrompt = (config: Json) => ({
  enabled: Boolean(config.enabled ?? false),
  /** The charity project that receives them. 0 for none. */
  projectId: number(config.projectId),
  defaultAmount: number(config.defaultAmount ?? 20),
  /** How long somebody who has answered is left in peace. */
  cooldownHours: number(config.cooldownHours ?? 24),
  platformContributionEnabled: Boolean(config.platformContributionEnabled ?? true),
  platformContributionDefault: number(config.platformContributionDefault ?? 5),
  configSource: text(config.configSource) || undefined,
  titleKey: text(config.titleKey) || undefined,
  descriptionKey: text(config.descriptionKey) || undefined,
});

/** Whether somebody who last answered at that time (0 for never) may be asked again. */
export function isPromptDue(config: SupportPromptConfig, answeredAt: number, now: number): boolean {
  const pause = Math.max(1, config.cooldownHours) * hour;
  return config.enabled && config.projectId > 0 && !(answeredAt > 0 && now - answeredAt < pause);
}
