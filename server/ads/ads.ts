import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

export function ads(_api: FastifyInstance, _core: Core) {}
