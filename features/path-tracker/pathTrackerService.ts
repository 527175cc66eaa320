/*
 * Talks to the path-tracker endpoints and keeps the day usable without a connection. Fetching the
 * day first sends the queued actions, so that the answer can take them into account, and then
 * caches the result for that user. A completion or reflection that can't be sent goes into the
 * stored queue, and a later fetch of the day tries it again.
 */
import { getJson } from "core/api/getJson";
import { type Json, text } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { submit } from "core/submit/submit";
import {
  type AssistantRequest,
  type PathCheckin,
  type PathReflection,
  type PathStep,
  type PathToday,
  type PathWeeklySummary,
  readStep,
  readToday,
  readWeek,
} from "./pathRecords";
import { cachedDay, enqueuePending, flushPendingQueue } from "./pathStorage";

/** Timeout in milliseconds; then the action is queued. */
const timeout = 8000;

/**
 * Stands in for the server's reply when a reflection is queued, looked up by the current language.
 */
const savedLocally = {
  ru: "Сохранили локально, отправим при следующем подключении.",
  hi: "स्थानीय रूप से सहेजा गया, अगली कनेक्शन पर भेजेंगे।",
  en: "Saved locally, will send on the next connection.",
};

/** The daily path. Completing a step and reflecting on it also work offline, the rest needs the server. */
export const pathTrackerService = {
  /** Returns the last known day if the server can't be reached. */
  async getToday(): Promise<PathToday> {
    // Fixed at the start, so the same user's queue and cache are used throughout, even if the
    // session changes during an await.
    const userId = getUserId();
    let today: PathToday;
    try {
      await flushPendingQueue(userId);
      // Without this check, the new user's day would be fetched and then cached under the previous
      // id. Throwing leads into the catch below.
      if (getUserId() !== userId) throw new Error("Another user has signed in");
      today = readToday(await getJson("/path-tracker/today"));
    } catch (error) {
      // A cache that can't be read counts as absent, so the caller gets the original error and not
      // the one from storage.
      const cached = await cachedDay(userId)
        .get()
        .catch(() => undefined);
      if (!cached) throw error;
      return { ...cached, isStale: true };
    }
    // A failed write is only logged, because the day itself has arrived.
    await cachedDay(userId)
      .set(today)
      .catch((error) => log.failure("Failed to cache the daily path:", error));
    return today;
  },

  async saveCheckin(checkin: PathCheckin): Promise<Json> {
    return await submit("/path-tracker/checkin", checkin, "no retry");
  },

  async generateStep(): Promise<PathStep | undefined> {
    const data = await submit("/path-tracker/generate-step", {}, "no retry");
    // A missing step is passed on as it is; useGenerateStep turns it into an error.
    return data.step && readStep(data.step);
  },

  async completeStep(stepId: number): Promise<object> {
    const userId = getUserId();
    const payload = { stepId };
    try {
      return await submit("/path-tracker/complete", payload, "no retry", { timeout });
    } catch (error) {
      // Any failure of the request ends here, a refusal by the server as well as a timeout. The
      // caller gets the error as a value beside the queued flag; the method rejects only if
      // storing the action fails.
      await enqueuePending(userId, { type: "complete", payload });
      return { queued: true, error };
    }
  },

  async reflectStep(payload: PathReflection): Promise<{ reply: string; queued?: true; error?: unknown }> {
    // Taken before the request, so that the reflection is queued for the user who wrote it even if
    // the session changes meanwhile.
    const userId = getUserId();
    try {
      const data = await submit("/path-tracker/reflect", payload, "no retry");
      return { ...data, reply: text(data.reply) };
    } catch (error) {
      await enqueuePending(userId, { type: "reflect", payload });
      return { reply: savedLocally[getTranslation().language], queued: true, error };
    }
  },

  async assistantHelp(stepId: number, requestType: AssistantRequest): Promise<{ reply: string }> {
    const data = await submit("/path-tracker/assistant", { stepId, requestType }, "no retry");
    return { ...data, reply: text(data.reply) };
  },

  async getWeeklySummary(): Promise<PathWeeklySummary> {
    return readWeek(await getJson("/path-tracker/weekly-summary"));
  },

  async getUnlockStatus(role?: string): Promise<Json> {
    return getJson("/path-tracker/unlock-status", { role });
  },

  /** Never rejects, because the section should open even if this fails. */
  async markUnlockOpened(serviceId: string): Promise<object> {
    try {
      return await submit("/path-tracker/unlock-opened", { serviceId }, "no retry", { timeout });
    } catch (error) {
      log.failure("Failed to report an opened section:", error);
      return { ok: false };
    }
  },
};

/**
 * 0 stands for nobody signed in. useLastDay falls back to the same number, so both use the same
 * cache entry.
 */
const getUserId = (): number => getSession().user?.ID ?? 0;
