import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

export function education(_api: FastifyInstance, _core: Core) {}
