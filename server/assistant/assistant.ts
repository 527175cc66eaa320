import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { completion } from "./completion";
import { members } from "./members";
import { retrieval } from "./retrieval";
import { library } from "./texts/library";
import { notices } from "./texts/notices";

export function assistant(api: FastifyInstance, core: Core) {
  const { knowledge } = core;
  knowledge.add("library", () => library);
  for (const domain of ["ads", "news"] as const) knowledge.add(domain, () => notices[domain]);
  knowledge.add("dating", ({ ID }) => members(core, ID));

  completion(api, core, retrieval(api, core));
}
