import type { User } from "core/session/user";
import { createSearch } from "core/words";
import type { FastifyInstance } from "fastify";
import type { DatingCandidate, DatingStats } from "features/dating";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { readCity } from "../outside/placeNames";
import { readCompatibility } from "./compatibility";
import { describeMember, findShown, listShown, type Member, split } from "./members";

const day = 24 * 3_600_000;
const modes = ["family", "business", "friendship", "seva"] as const;
const invitations = ["personal", "bhakti_vriksha", "temple_sunday_program", "event"] as const;

/** Dating profiles to browse, compatibility, and invitations to meet. */
export function candidates(api: FastifyInstance, core: Core) {
  const { clock, db, events } = core;

  const list = (viewer: User, tradition: string) =>
    listShown(core, viewer).filter(({ user }) => !tradition || user.madh === tradition);
  const isNew = ({ publishedAt }: Member) => publishedAt !== null && publishedAt > clock.now() - day;

  api.get("/dating/candidates", async ({ user, input, tradition }): Promise<DatingCandidate[]> => {
    refuseOthers(user, input, "userId");
    const isWanted = readFilters(input);
    const isNewOnly = input.word("isNew") === "true";
    return list(user, tradition)
      .filter((member) => isWanted(member) && (!isNewOnly || isNew(member)))
      .map(describeMember);
  });

  api.get("/dating/stats", async ({ user, input, tradition }): Promise<DatingStats> => {
    const shown = list(user, tradition);
    const city = input.text("city");
    const inCity = city.trim() ? shown.filter(({ user }) => readCity(city)(user.city)) : [];
    return { total: shown.length, city: inCity.length, new: shown.filter(isNew).length };
  });

  api.post("/dating/compatibility/:userId/:candidateId", async ({ user, input, language }) => {
    refuseOthers(user, input, "userId");
    const candidate = findShown(core, user, input.id("candidateId"));
    return { compatibility: readCompatibility(user, candidate, language) };
  });

  api.post("/dating/meeting-invites", async ({ user, input }) => {
    input.choice("placeType", invitations);
    const message = input.requiredText("message");
    const invitee = input.id("inviteeId");
    return db.transact(() => {
      events.emit("directMessage", user.ID, findShown(core, user, invitee).ID, message);
      return { ok: true };
    });
  });
}

function readFilters(input: Input): (member: Member) => boolean {
  const mode = input.choice("mode", modes);
  const isThere = readCity(input.text("city"));
  const [minAge = 0, maxAge = Number.POSITIVE_INFINITY] = [input.number("minAge"), input.number("maxAge")];
  const exact = (["madh", "yogaStyle", "guna", "identity"] as const).map(
    (name) => [name, input.text(name)] as const,
  );
  const words = (["skills", "industry"] as const).map(
    (name) => [name, split(input.text(name)).map(createSearch)] as const,
  );
  const asksAge = input.word("minAge") !== "" || input.word("maxAge") !== "";

  return ({ user, age }) => {
    const intentions = split(user.intentions);
    return (
      (intentions.length === 0 || intentions.includes(mode)) &&
      isThere(user.city) &&
      (!asksAge || (age > 0 && age >= minAge && age <= maxAge)) &&
      exact.every(([name, value]) => !value || user[name] === value) &&
      words.every(([name, wanted]) => wanted.length === 0 || wanted.some((isWanted) => isWanted(user[name])))
    );
  };
}
