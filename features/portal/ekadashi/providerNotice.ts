import type { TextKey } from "core/language/useTranslation";
import type { EkadashiProviderDecision } from "./ekadashiRecords";

type Prefix = "portal.ekadashiCalendar.providerNotices.";
type Notice = TextKey extends infer Key ? (Key extends `${Prefix}${infer Name}` ? Name : never) : never;

/** Notices for an empty calendar on the server, by reason. */
const missing: Record<string, Notice | undefined> = {
  location_required: "cityRequiredForImport",
  import_queued: "importQueued",
  import_running: "importRunning",
};

/** Notices for a fallback source, by reason. */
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

/** Text that names the source of a single event. */
export function getEkadashiProviderDetailKey(decision?: EkadashiProviderDecision) {
  const notice = decision && findNotice(decision);
  return notice && (`portal.ekadashiCalendar.providerNotices.${notice}` satisfies TextKey);
}

/** The same for a whole month; none if the month comes from the regular import. */
export const getEkadashiProviderNoticeKey = (decision?: EkadashiProviderDecision) =>
  decision?.mode === "db_imported" ? undefined : getEkadashiProviderDetailKey(decision);
