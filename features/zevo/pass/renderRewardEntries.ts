import type { Json } from "core/api/records";

/** The season's rewards, which the server may name as it likes. */
export const renderRewardEntries = (rewards: Json | undefined): { code: string; value: string }[] =>
  Object.entries(rewards ?? {}).map(([code, value]) => ({ code, value: String(value) }));
