/*
 * Serves the HTTP routes for trips and connects `Yatras` to the core's events, demo-independent
 * knowledge and planned charges. Each route first fetches the trip through `get` or `getOwn`,
 * which also decide whether the user may see or manage it, then reads the input and hands the
 * change to `yatras`. Deciding what a trip's state allows is mostly left to that class. Plans are
 * read in full by `readPlan`, both for new trips and for updates, where the stored plan fills the
 * gaps.
 */
import type { FastifyInstance } from "fastify";
import type { RoutePoint } from "features/travel";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { readOpinion } from "../core/reviews";
import { describePerson } from "./person";
import { type Plan, subjectOf, type Yatras } from "./yatras";

export function trips(api: FastifyInstance, core: Core, yatras: Yatras) {
  const { clock, db, events, knowledge, reviews, rooms, secrets, uploads } = core;
  // The second query names drafts only, so a plan drops out of it once the trip is published.
  secrets.push(
    "SELECT id, message, status FROM yatra_people",
    "SELECT id, plan FROM yatras WHERE status = 'draft'",
  );
  // Has to run while the travellers' requests still exist, because they decide who is told and
  // which trips are kept.
  events.on("farewell", (user) => yatras.closeAllOf(user));
  events.on("block", (one, other) => yatras.forgetRequests(one, other));
  knowledge.add("services", (reader) => yatras.listPassages(reader));
  // Publishing plans the charges of one trip; this picks up the trips that were already open when
  // the server started.
  yatras.planAllCharges();

  api.get("/yatra", async ({ user, input, tradition }) => yatras.list(user, input, tradition));
  api.get("/yatra/my", async ({ user }) => yatras.listOwn(user.ID));
  api.get("/yatra/:id", async ({ user, input }) => yatras.show(input.id("id"), user));
  api.get("/yatra/organizer/:id/stats", async ({ input }) => yatras.statsOf(input.id("id")));
  api.post("/yatra/upload", async (request) => uploads.receive(request, "photo", images, 10));

  api.post("/yatra", async ({ user, input }) => {
    const plan = readPlan(input);
    return yatras.describe(yatras.add(user, plan), user.ID);
  });

  api.put("/yatra/:id", async ({ user, input, body }) => {
    const yatra = yatras.getOwn(input.id("id"), user);
    const before: Plan = JSON.parse(yatra.plan);
    // Sent fields win over stored ones, and `before` also keeps what `readPlan` doesn't return,
    // such as `accommodation`. An emptied cover becomes `undefined`, which overrides the old one
    // and is then left out of the JSON.
    const plan = { ...before, ...readPlan(new Input(before, body)) };
    // Judged by the old plan on purpose: with a new end date, a trip that is over would look open
    // again.
    const status = yatras.statusOf(yatra);
    // The end date alone makes an open trip completed, so moving it would bring the trip back to
    // life.
    if (status === "completed" && plan.endDate !== before.endDate)
      throw new Refusal(409, "This trip is over. Its days stay as they were.");
    // Drafts may hold past days for now, as `publish` checks them itself.
    if (status === "open") yatras.checkDays(plan);
    yatras.update(yatra.id, plan);
    // `yatra` still holds the old plan, so the row is read again for the push and the response.
    const changed = yatras.getOwn(yatra.id, user);
    if (status === "open") yatras.tellOfMove(changed, before);
    // The room was named after the trip when it was created, and follows its title.
    if (plan.title !== before.title) rooms.update(yatra.room, { name: plan.title });
    return yatras.describe(changed, user.ID);
  });

  api.post("/yatra/:id/publish", async ({ user, input }) => {
    const yatra = yatras.getOwn(input.id("id"), user);
    // Checked before any money moves. The code lets the app tell this refusal from others with
    // status 400.
    if (!input.flag("billingConsent"))
      throw new Refusal(400, "Confirm your consent to the daily QMX charge.", {
        code: "BILLING_CONSENT_REQUIRED",
      });
    return db.transact(() => {
      yatras.publish(yatra);
      return { ok: true };
    });
  });

  api.post("/yatra/:id/stop", async ({ user, input }) => {
    const yatra = yatras.getOwn(input.id("id"), user);
    return db.transact(() => {
      yatras.stop(yatra);
      return { ok: true };
    });
  });

  api.post("/yatra/:id/join", async ({ user, input }) => {
    // `get` rather than `getOwn`: whoever can see the trip may ask to join.
    const yatra = yatras.get(input.id("id"), user);
    const message = input.text("message", 2000).trim();
    return db.transact(() => {
      yatras.join(yatra, user, message);
      return { ok: true };
    });
  });

  api.get("/yatra/:id/my-participation", async ({ user, input }) => {
    const { id } = yatras.get(input.id("id"), user);
    // An empty object stands for "hasn't asked", so the response is JSON in either case.
    return yatras.participationOf(id, user.ID) ?? {};
  });

  api.get("/yatra/:id/participants/pending", async ({ user, input }) =>
    yatras.waitingFor(yatras.getOwn(input.id("id"), user).id),
  );

  // Makes two routes with one handler: `approve` in the path becomes the stored status `approved`.
  // `as const` keeps the literal types that `decide` requires.
  for (const [move, decision] of [
    ["approve", "approved"],
    ["reject", "rejected"],
  ] as const)
    api.post(`/yatra/:id/participants/:participant/${move}`, async ({ user, input }) => {
      const yatra = yatras.getOwn(input.id("id"), user);
      return db.transact(() => {
        yatras.decide(yatra, input.id("participant"), decision);
        return { ok: true };
      });
    });

  api.get("/yatra/:id/reviews", async ({ user, input }) => {
    // `get` comes first, so the reviews of a hidden trip give a 404 like the trip itself.
    const subject = subjectOf(yatras.get(input.id("id"), user).id);
    const { items, counts } = reviews.list(subject, user.ID, input.page(10));
    return {
      reviews: items.map(({ id, author, rating, comment, details, createdAt }) => ({
        id,
        author: describePerson(core, user.ID, author.ID),
        overallRating: rating,
        comment,
        recommendation: details.recommendation === true,
        createdAt: clock.stamp(createdAt),
      })),
      averageRating: reviews.sumUp(subject, user.ID).rating,
      ...counts,
    };
  });

  api.post("/yatra/:id/reviews", async ({ user, input }) => {
    const yatra = yatras.get(input.id("id"), user);
    // Checked before the input, so somebody who wasn't there gets 403 whatever they send.
    yatras.checkReviewer(yatra, user);
    // Passes each rating through `readOpinion`, so all three have the same limits.
    const readStars = (name: string) => readOpinion(new Input({ rating: input.number(name) })).rating;
    // The overall rating becomes the review's own rating, which `sumUp` averages for the trip. The
    // organiser's rating goes into the details, where `statsOf` looks for it by that name.
    const opinion = {
      rating: readStars("overallRating"),
      comment: input.requiredText("comment", 2000).trim(),
      details: {
        organizerRating: readStars("organizerRating"),
        routeRating: readStars("routeRating"),
        recommendation: input.flag("recommendation"),
      },
    };
    return db.transact(() => {
      reviews.add(subjectOf(yatra.id), user.ID, opinion);
      return { ok: true };
    });
  });
}

/** The trip's status isn't read: the app can't change it here. */
function readPlan(input: Input): Plan {
  const text = (name: string, longest?: number) => input.text(name, longest).trim();
  const required = (name: string, longest?: number) => input.requiredText(name, longest).trim();
  // If `day` yields nothing, `requiredText` refuses the missing field.
  const day = (name: string) => input.day(name) || input.requiredText(name);
  const points = readRoute(input);
  // Points without a name stay in the route but can't be its start or end. With the names "",
  // "Moscow" and "Valdai", the trip leads from Moscow to Valdai; a single named place is both.
  const places = points.map(({ name }) => name).filter(Boolean);
  const plan = {
    title: required("title", 200),
    theme: text("theme", 100) || "other",
    startDate: day("startDate"),
    endDate: day("endDate"),
    description: required("description"),
    requirements: text("requirements"),
    costEstimate: text("costEstimate", 200),
    maxParticipants: input.count("maxParticipants"),
    coverImageUrl: input.upload("coverImageUrl") || undefined,
    routePoints: JSON.stringify(points),
    startCity: places[0] ?? "",
    endCity: places.at(-1) ?? "",
  };
  // Days are written as year, month, day, so comparing them as text compares the dates. A trip of
  // one day passes.
  if (plan.endDate < plan.startDate) throw new Refusal(400, "The trip can't end before it starts");
  return plan;
}

const maxPoints = 50;

function readRoute(input: Input): RoutePoint[] {
  // Limits the raw text to 50 * 2500 = 125,000 characters. A point may hold 200 + 2000 of its own,
  // which leaves some room for the JSON around it.
  const routePoints = input.json("routePoints", maxPoints * 2500);
  // Ids are given anew by position, starting at 1; those sent by the app are ignored.
  return new Input({ routePoints }).list("routePoints", maxPoints).map((point, index) => ({
    id: index + 1,
    name: point.text("name", 200).trim(),
    description: point.text("description", 2000).trim(),
  }));
}
