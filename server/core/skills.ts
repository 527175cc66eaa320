import type { Skill } from "core/api/skills";
import type { FastifyInstance } from "fastify";

const skills: Skill[] = ["repeats", "prices", "comments", "hindiNews", "moments", "turns", "zones"];

/** Tells the app with each answer what this server can do beyond what every server can. It makes use of no more. */
export function nameSkills(api: FastifyInstance) {
  api.addHook("onRequest", async (_, reply) => void reply.header("x-skills", skills.join(", ")));
}
