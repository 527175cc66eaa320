/*
 * Registers the HTTP routes for volunteering and links them to the rest of the server. Handlers
 * first read and check the input, then let the store decide and write, and pass its result to the
 * notices. Where both take part, they run in one `db.transact` call, with the store first, so a
 * refused action notifies nobody. Listeners for departures and blocks use the same store and
 * notices, so they must be registered on the same core.
 */
import type { FastifyInstance } from "fastify";
import { staff } from "../core/callers";
import type { Core } from "../core/core";
import { Input, wrongField } from "../core/input";
import { readOpinion } from "../core/reviews";
import { demoConnect } from "./demoConnect";
import { Notices } from "./notices";
import { Opportunities, type Opportunity } from "./opportunities";

/** Volunteering: opportunities to help, applications for them, and the communities that organise them. */
export function connect(api: FastifyInstance, core: Core) {
  const { db, demo, events, secrets } = core;
  const store = new Opportunities(core);
  const notices = new Notices(core, store);
  // Each query returns an id followed by columns with personal or unpublished text. Profiles are
  // stored by user, hence the alias. Opportunities count only while in moderation or paused, the
  // statuses that keep them out of the feed.
  secrets.push(
    "SELECT id, message, reviewNote, status FROM connect_applications",
    "SELECT user AS id, profile FROM connect_profiles",
    "SELECT id, record, moderationNote FROM connect_opportunities WHERE status IN ('moderation', 'paused')",
  );
  events.on("farewell", (leaver) => notices.tellOfFarewell(leaver));
  // Ends pending applications between the two people, so that neither keeps the other's request.
  events.on("block", (one, other) => store.forgetRequests(one, other));
  // Only stores the function under its key. The demo data is created when somebody calls it with
  // the demo people.
  demo.set("connect", (people) => demoConnect(core, store, people));

  api.get("/connect/feed", async (request) => store.feed(request, request.input));

  api.get("/connect/profile", async ({ user }) => ({ profile: store.profileOf(user.ID) }));
  api.put("/connect/profile", async ({ user, body }) => {
    store.saveProfile(user.ID, readProfile(body));
    // Reads the profile back from the store, so the app sees what was saved and not what it sent.
    return { profile: store.profileOf(user.ID) };
  });

  api.get("/connect/communities/:id", async (request) =>
    store.showCommunity(request.input.id("id"), request),
  );
  api.get("/connect/opportunities/:id", async (request) => store.show(request.input.id("id"), request));

  api.post("/connect/opportunities", async ({ user, input }) => {
    const opportunity = readOpportunity(input);
    return { id: store.add(user.ID, opportunity) };
  });

  api.post("/connect/opportunities/:id/apply", async ({ user, input }) => {
    const [id, message] = [input.id("id"), input.text("message", 2000).trim()];
    return db.transact(() => {
      // `apply` throws for a second application or for one's own opportunity, and then the notice
      // is not reached.
      notices.tellOfApplication(store.apply(id, user, message), user);
      return { ok: true };
    });
  });

  api.post("/connect/opportunities/:id/feedback", async ({ user, input }) => {
    const [id, opinion] = [input.id("id"), readOpinion(input)];
    const flags = {
      feltSafe: input.flag("feltSafe"),
      newcomerFriendly: input.flag("newcomerFriendly"),
      wouldReturn: input.flag("wouldReturn"),
    };
    return db.transact(() => {
      const { stored, isDanger } = store.judge(id, user, opinion, flags);
      // Depends on what the store reports, not on the `feltSafe` flag alone: repeating the same
      // unsafe feedback must not alert the team again.
      if (isDanger) notices.tellTeamOfDanger(stored);
      return { ok: true };
    });
  });

  api.get("/connect/opportunities/:id/applications", async ({ user, input }) => {
    // `getManaged` comes first because it refuses people who don't manage the opportunity, before
    // any application is read.
    const { id } = store.getManaged(input.id("id"), user);
    const applications = store.applicationsTo(id, input.text("status", 20));
    return { applications: applications.map((application) => store.describeApplication(application)) };
  });

  api.post("/connect/applications/:id/status", async ({ user, input }) => {
    // Checks only that the status is a known one. Whether the step is allowed is up to
    // `store.move`, which refuses to go from pending to completed, for example.
    const status = input.choice("status", ["pending", "approved", "attended", "completed", "rejected"]);
    // This id belongs to the application, not to the opportunity as in the routes above.
    const [id, note] = [input.id("id"), input.text("note", 2000).trim()];
    return db.transact(() => {
      const { stored, applicant } = store.move(id, user, status, note);
      notices.tellOfAnswer(stored, applicant, status, note);
      return { ok: true };
    });
  });

  api.get("/admin/connect/opportunities", staff, async (request) => {
    const statuses = ["moderation", "active", "filled", "completed", "paused"] as const;
    const found = store.list(request.input.choice("status", statuses), request);
    return { opportunities: found.map((opportunity) => store.describeForStaff(opportunity, request)) };
  });

  // A rejected opportunity becomes "paused", where the team can still find it.
  for (const move of ["approve", "reject"] as const)
    api.post(`/admin/connect/opportunities/:id/${move}`, staff, async ({ user, input }) => {
      const [id, reason] = [input.id("id"), input.text("reason", 2000).trim()];
      return db.transact(() => {
        // `move` is both the last part of the address and the decision handed on. A second
        // rejection throws in `decide`, so its reason reaches nobody.
        notices.tellOfDecision(store.decide(id, user, move, reason), user, move, reason);
        return { ok: true };
      });
    });
}

/**
 * Builds the opportunity from named fields only, so anything else in the request is dropped,
 * including the `sourceLink` and `district` that the demo data sets. Each participation mode is
 * wrapped in an Input of its own to reuse `choice`: "social" passes as `{ mode: "social" }`, and
 * an unlisted word is refused.
 */
function readOpportunity(input: Input): Opportunity {
  return {
    title: input.requiredText("title", 200).trim(),
    description: input.text("description", 5000).trim(),
    city: input.text("city", 300).trim(),
    category: input.text("category", 100).trim(),
    entryLevel: input.choice("entryLevel", ["intro", "one_time", "regular", "team_based"]),
    participationFormat: input.choice("participationFormat", ["offline", "online", "hybrid"]),
    newcomerFriendly: input.flag("newcomerFriendly"),
    mentorAvailable: input.flag("mentorAvailable"),
    participationModes: input
      .texts("participationModes", 2)
      .map((mode) => new Input({ mode }).choice("mode", ["social", "organizational"])),
  };
}

/**
 * In characters of the JSON text, not bytes.
 */
const longestProfile = 20_000;

/** Newer apps may send fields that this server doesn't know: they are stored and returned unchanged. */
function readProfile(body: unknown) {
  const input = new Input(body);
  const known = {
    city: input.text("city", 300).trim(),
    interests: input.texts("interests"),
    hasTransport: input.flag("hasTransport"),
    quietServicePreferred: input.flag("quietServicePreferred"),
    needsMentor: input.flag("needsMentor"),
    wantsCompany: input.flag("wantsCompany"),
  };
  // The checked fields are spread last, so they win over the raw ones: a city sent as " Samara "
  // is stored as "Samara".
  const profile = { ...new Input({ body }).record("body"), ...known };
  // Measures the whole profile, since unknown fields have no limit of their own. The error names
  // `interests` even when another field is the long one.
  if (JSON.stringify(profile).length > longestProfile) throw wrongField("interests");
  return profile;
}
