/*
 * Serves lists, counts and a calendar of festivals, and offers the same festivals as texts to
 * `core.knowledge`. Both draw on one store: the routes filter by the caller's query and then page
 * or count the result, while the knowledge source lists with a fixed query of its own and writes
 * each festival's text per language.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { writeDay } from "../core/days";
import { Input } from "../core/input";
import { inEachLanguage } from "../core/knowledge";
import { sayCity } from "../outside/placeNames";
import { Festivals } from "./festivalStore";

/** The festivals that members announce in ads, and those on the journeys of preachers. */
export function festivals(api: FastifyInstance, core: Core) {
  const store = new Festivals(core);

  core.knowledge.add("ads", (reader) =>
    store.list(reader, new Input({ includeSadhu: "true" })).map(({ firstDay, describe }) => {
      const { id, adId, title, description, city } = describe();
      const text = inEachLanguage((language) => {
        // An empty day or city is dropped before joining, so no stray comma is left.
        const place = [writeDay(firstDay, language, "year"), sayCity(city, language)]
          .filter(Boolean)
          .join(", ");
        return [place, description].filter(Boolean).join("\n\n");
      });
      const names = ["festival", "фестиваль", "праздник", "उत्सव", "next", "ближайший", "следующий", "अगला"];
      // A festival without an ad gets no link.
      const url = adId ? (`/ads/${adId}` as const) : undefined;
      // Only the first colon is replaced: "a:7" becomes "a-7".
      return { id: id.replace(":", "-"), kind: "festival", title, text, names, city, url };
    }),
  );

  api.get("/ads/festivals/feed", async ({ user, input }) => store.page(input, store.list(user, input), 20));
  api.get("/ads/festivals/facets", async ({ user, input }) => ({
    cities: store.countCities(user, input),
  }));

  api.get("/ads/festivals", async ({ user, input }) =>
    store.page(input, store.listOfDay(user, input, input.text("date", 100)), 50),
  );

  api.get("/ads/festivals/calendar", async ({ user, input }) => {
    const month = input.text("month", 100);
    return { month, days: store.countDays(user, input, month) };
  });
}
