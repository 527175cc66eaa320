import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

export function zevo(_api: FastifyInstance, _core: Core) {}
