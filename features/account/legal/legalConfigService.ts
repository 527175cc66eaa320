/*
 * Fetches the operator's values from the server and falls back to the complete defaults if that
 * fails, so callers need no error handling of their own.
 */
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import {
  DEFAULT_LEGAL_RUNTIME_CONFIG,
  type LegalRuntimeConfig,
  normalizeLegalRuntimeConfig,
} from "./legalConfig";

export const legalConfigService = {
  /** Never throws: the documents must be readable offline, too. */
  async getPublicConfig(): Promise<LegalRuntimeConfig> {
    try {
      // The await belongs inside the try block, as a rejected request would otherwise skip the
      // fallback.
      const { data } = await apiClient.get("/legal/config", { __skipAuthRetry: true });
      return normalizeLegalRuntimeConfig(data);
    } catch (error) {
      log.failure("[legalConfigService] failed to fetch legal config", error);
      return DEFAULT_LEGAL_RUNTIME_CONFIG;
    }
  },
};
