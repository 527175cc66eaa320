import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";

/** What a god-mode user adds to the query of a list, to see one organisation's content. Never fails. */
export async function getGodModeQueryParams(): Promise<{ math?: string }> {
  try {
    const user = JSON.parse((await asyncStore.getItem("user")) ?? "null");
    const math = await asyncStore.getItem("active_math_id");
    return user?.godModeEnabled === true && math ? { math } : {};
  } catch (error) {
    log.failure("Failed to read god mode params:", error);
    return {};
  }
}
