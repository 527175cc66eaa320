import type { TextKey } from "core/language/useTranslation";
import type { EkadashiProviderDecision } from "./ekadashiRecords";

type Prefix = "portal.ekadashiCalendar.providerNotices.";
type Notice = TextKey extends infer Key ? (Key extends `${Prefix}${infer Name}` ? Name : never) : never;

/** Why there is nothing yet in the server's own calendar. */
const missing: Record<string, Notice | undefined> = {
  location_required: "cityRequiredForImport",
  import_queued: "importQueued",
  import_running: "importRunning",
};

/** Why another source stands in. */
const standIns: Record<string, Notice | undefined> = {
  city_required_for_iskcon_live_provider: "cityRequiredForLive",
  no_live_source_configured: "noLiveSource",
};

function findNotice({ mode, reason }: EkadashiProviderDecision): Notice | undefined {
  if (mode === "db_imported") return "dbImported";
  if (mode === "db_curated") return "dbCurated";
  if (mode === "db_missing") return missing[reason] ?? "dbMissing";
  if (mode !== "fallback") return undefined;
  return standIns[reason] ?? (reason.includes("_live_fetch_failed") ? "liveUnavailable" : "fallbackActive");
}

/** Tells of one observance where it comes from. */
export function getEkadashiProviderDetailKey(decision?: EkadashiProviderDecision) {
  const notice = decision && findNotice(decision);
  return notice && (`portal.ekadashiCalendar.providerNotices.${notice}` satisfies TextKey);
}

/** The same for a whole month, where it is worth a word: not when everything is as it should be. */
export const getEkadashiProviderNoticeKey = (decision?: EkadashiProviderDecision) =>
  decision?.mode === "db_imported" ? undefined : getEkadashiProviderDetailKey(decision);
