import { type Json, number, text } from "core/api/records";

/** Whether and how a section of the app asks for donations. */
export interface SupportPromptConfig {
  enabled: boolean;
  /** The charity project that receives them. 0 for none. */
  projectId: number;
  defaultAmount: number;
  /** How long somebody who has answered is left in peace. */
  cooldownHours: number;
  platformContributionEnabled: boolean;
  platformContributionDefault: number;
  configSource?: string;
  titleKey?: string;
  descriptionKey?: string;
}

const hour = 3_600_000;

export const readSupportPrompt = (config: Json): SupportPromptConfig => ({
  enabled: Boolean(config.enabled ?? false),
  projectId: number(config.projectId),
  defaultAmount: number(config.defaultAmount ?? 20),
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
