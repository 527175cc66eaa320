import type { FastifyInstance } from "fastify";
import type { LegalRuntimeConfig } from "features/account/legal/legalConfig";
import { open } from "../core/callers";
import type { Core } from "../core/core";

/** The app contains the legal documents and reads the details about this server's operator from here. */
export function legal(api: FastifyInstance, { settings }: Core) {
  api.get("/legal/config", open, async (): Promise<LegalRuntimeConfig> => settings.legal);
}
