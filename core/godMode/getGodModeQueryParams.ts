import type { SessionState } from "core/session/session";

/** What god mode adds to the query of a list, so that it shows one organisation's content. */
export const getGodModeQueryParams = ({
  user,
  activeMathId,
}: Pick<SessionState, "user" | "activeMathId">): { math?: string } =>
  user?.godModeEnabled === true && activeMathId ? { math: activeMathId } : {};
