/*
 * Registers the HTTP routes for video circles and for the tariffs that price their promotion. The
 * handlers read and check the input, then leave storage to Circles and VideoTariffs, payments to
 * the wallet and messages to pushes. Routes for changing, deleting or republishing a circle first
 * get it through circles.own. Steps that must succeed together, such as paying and promoting,
 * share a transaction.
 */
import type { FastifyInstance } from "fastify";
import type { VideoTariffRequest } from "features/multimedia";
import { staff } from "../core/callers";
import type { Core } from "../core/core";
import { videos } from "../core/fileTypes";
import { type Input, wrongField } from "../core/input";
import { Refusal } from "../core/refusal";
import { Circles } from "./circles";
import { demoCircles } from "./demoCircles";
import { VideoTariffs } from "./tariffs";

const minute = 60_000;
const largest = 250; // megabytes

export function circleRoutes(api: FastifyInstance, core: Core) {
  const { clock, db, demo, pushes, uploads, wallet } = core;
  const circles = new Circles(core);
  const tariffs = new VideoTariffs(core);

  demo.set("circles with videos", (people) => demoCircles(core, circles, tariffs, people));

  api.get("/video-circles", async ({ user, input }) => circles.list(input, user));
  api.get("/video-circles/my", async ({ user, input }) => circles.listOwn(input, user.ID));

  api.post("/video-circles/upload", async (request) => {
    const { user } = request;
    // Names the accepted file types and also checks the form's fields, so a circle without a
    // category or matha is refused here, before anything is added.
    const readTypes = (input: Input) => {
      checkPlace(input, user.ID);
      return videos;
    };
    const { file, input } = await uploads.receiveForm(request, "video", readTypes, largest);
    return db.transact(() => {
      const id = circles.add(user.ID, {
        ...readLabels(input),
        mediaUrl: file.url,
        durationSec: input.count("durationSec"),
        channel: input.optionalId("channelId"),
      });
      pushes.send(user.ID, (say) => ({
        notification: { title: say("Your video circle is published"), body: say("People can see it now") },
        data: { type: "video_circle_publish_result", status: "success" },
      }));
      return circles.describe(circles.get(id));
    });
  });

  /** The app recognises these two errors by their exact text. */
  function checkPlace(input: Input, user: number) {
    // The category is checked first, so if both are missing the error names that one. Spaces alone
    // count as missing.
    for (const name of ["category", "matha"])
      if (!input.text(name, 100).trim())
        throw new Refusal(400, "Please fill in: {field}", { fields: { error: `${name} is required` } });
    const channel = input.optionalId("channelId");
    // Without a channel there is nothing to check. With one, a single team check that accepts the
    // user is enough.
    if (channel && !core.channelTeams.some((has) => has(channel, user)))
      throw new Refusal(403, "Only the channel's team can publish here");
  }

  api.post("/video-circles/:id/interactions", async ({ user, input }) => {
    const type = input.choice("type", ["like", "comment", "chat"]);
    // The allowed action depends on the type: a like can only be toggled, a comment or chat only
    // added.
    input.choice("action", type === "like" ? ["toggle"] : ["add"]);
    return circles.react(input.id("id"), user.ID, type);
  });

  api.post("/video-circles/:id/boost", async ({ user, input }) => {
    const boost = `${input.choice("boostType", ["premium"])}_boost`;
    // Payment and promotion share a transaction, so that a user isn't charged for a promotion that
    // wasn't stored.
    return db.transact(() => {
      const { id, boostedUntil, expiresAt } = circles.getFor(input.id("id"), user.ID);
      if (expiresAt <= clock.now())
        throw new Refusal(409, "This video circle is over, so nobody would see it");
      const { priceQmx, durationMinutes } = tariffs.offered(boost);
      const now = clock.now();
      // A running promotion is extended, an expired one starts from now. With 10 minutes left, a
      // tariff of 60 minutes ends 70 minutes from now.
      const until = Math.max(boostedUntil, now) + durationMinutes * minute;
      // Applies to extensions only. A first promotion may outlast the circle: with 30 minutes to
      // go, one of 60 minutes is still sold, but a second one is refused.
      if (boostedUntil > now && until > expiresAt)
        throw new Refusal(409, "This video circle ends before another promotion would");
      // Contains the new end, so each extension of a circle is a different deed.
      const deed = `circle:${id}:${until}`;
      wallet.spend(user.ID, { deed, amount: priceQmx, description: "Promotion of a video circle" });
      db.run("UPDATE video_circles SET boostedUntil = ? WHERE id = ?", until, id);
      return { ok: true };
    });
  });

  api.patch("/video-circles/:id", async ({ user, input }) => {
    const circle = circles.own(input.id("id"), user);
    const { city, matha, category } = readLabels(input);
    // An empty or missing label keeps its old value, so this route can't clear one.
    circles.change(circle.id, {
      city: city || circle.city,
      matha: matha || circle.matha,
      category: category || circle.category,
    });
    return circles.describe(circles.get(circle.id));
  });

  api.delete("/video-circles/:id", async ({ user, input }) => {
    await circles.remove(circles.own(input.id("id"), user, true)); // idempotent: the response to the first request may have been lost
    return { ok: true };
  });

  api.post("/video-circles/:id/republish", async ({ user, input }) => {
    // A missing duration or 0 becomes 60 minutes. The longest is a day: 1440 passes, 1441 is
    // refused.
    const minutes = input.count("durationMinutes") || 60;
    if (minutes > 24 * 60) throw wrongField("durationMinutes");
    const { id } = circles.own(input.id("id"), user);
    return db.transact(() => {
      circles.renew(id, minutes);
      return circles.describe(circles.get(id));
    });
  });

  api.get("/video-tariffs", async () => ({ tariffs: tariffs.list() }));
  // The staff options restrict this route and the next; the list of tariffs above has no such
  // limit.
  api.post("/admin/video-tariffs", staff, async ({ input }) => {
    tariffs.add(readTariff(input));
    return { ok: true };
  });
  api.put("/admin/video-tariffs/:id", staff, async ({ input }) => {
    tariffs.change(input.id("id"), readTariff(input));
    return { ok: true };
  });
}

/**
 * Reads the labels without requiring them; uploads have had category and matha checked by
 * checkPlace.
 */
const readLabels = (input: Input) => ({
  city: input.text("city", 100).trim(),
  matha: input.text("matha", 100).trim(),
  category: input.text("category", 100).trim(),
});

function readTariff(input: Input): VideoTariffRequest {
  const durationMinutes = input.amount("durationMinutes");
  // A tariff of 0 minutes would take payment for a promotion that adds no time.
  if (durationMinutes === 0) throw wrongField("durationMinutes");
  return {
    code: input.choice("code", ["premium_boost", "city_boost", "qmx_boost"]),
    priceQmx: input.amount("priceQmx"),
    durationMinutes,
    isActive: input.flag("isActive"),
  };
}
