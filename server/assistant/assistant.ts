/*
 * Registers three areas of knowledge, then the routes. Retrieval comes first because it returns
 * the search function from which completion takes its sources.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { completion } from "./completion";
import { members } from "./members";
import { retrieval } from "./retrieval";
import { app } from "./texts/app";
import { library } from "./texts/library";

export function assistant(api: FastifyInstance, core: Core) {
  const { knowledge } = core;
  knowledge.add("app", () => app);
  knowledge.add("library", () => library);
  knowledge.add("dating", (reader) => members(core, reader));

  completion(api, core, retrieval(api, core));
}
