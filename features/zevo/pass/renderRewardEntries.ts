import type { Json } from "core/api/records";

/** Converts the season's rewards, whose keys are defined by the server. */
export const renderRewardEntries = (rewards: Json | undefined): { code: string; value: string }[] =>
  Object.entries(rewards ?? {}).map(([code, value]) => ({ code, value: String(value) }));
