import type { SessionState } from "core/session/session";

/** Query parameter that filters a list by the tradition chosen in god mode. */
export const getGodModeQueryParams = ({
  user,
  activeMathId,
}: Pick<SessionState, "user" | "activeMathId">): { math?: string } =>
  user?.godModeEnabled === true && activeMathId ? { math: activeMathId } : {};
