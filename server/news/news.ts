import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

export function news(_api: FastifyInstance, _core: Core) {}
