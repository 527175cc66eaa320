import type { FastifyInstance } from "fastify";
import type { LegalRuntimeConfig } from "features/account/legal/legalConfig";
import { open } from "../core/callers";
import type { Core } from "../core/core";

/** The app holds the legal documents itself, and asks here for what they say about this server. */
export function legal(api: FastifyInstance, { settings }: Core) {
  api.get("/legal/config", open, async (): Promise<LegalRuntimeConfig> => settings.legal);
}
