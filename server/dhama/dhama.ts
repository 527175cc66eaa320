/*
 * Serves the guide from the constant tables in places.ts: places, collections, map markers and the
 * values for filters. A handler picks entries by slug or filter and then passes them through
 * introduce, summarize or describe, which choose the words of the request's language. Searching
 * and finding trips work the other way and use the words of all three languages. Only the page of
 * a single place looks beyond the tables, for recordings and trips. Ids are positions in the
 * tables, so reordering these changes the ids that clients receive.
 */
import { createSearch } from "core/words";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { labelsOf } from "../core/words";
import { findTracks } from "../media/catalogue";
import { townOf } from "../outside/placeNames";
import { Yatras } from "../travel/yatras";
import { type Collection, collections, guides, type Place, places } from "./places";

/**
 * Search terms, town names and the availableLocales sent to clients all come from this list. The
 * compiler doesn't check that it is complete, so a new Language has to be added here by hand.
 */
const languages: Language[] = ["en", "ru", "hi"];
/**
 * One constant for the whole guide, as all its places are in India.
 */
const country = { en: "India", ru: "Индия", hi: "भारत" };

/** The guide to holy places. Read-only. */
export function dhama(api: FastifyInstance, core: Core) {
  const { db, demo } = core;
  const yatras = new Yatras(core);
  // Adds no records, but copies the guide's pictures into communities that are older than the guide.
  demo.set("dhama", () => {});

  // An empty parameter leaves its filter out, and the others must all match. Tradition and type
  // are compared as whole keys: “vaishnava” doesn't find places marked “gaudiya-vaishnava”.
  api.get("/dhama/places", async ({ input, language }) => {
    // Built once for the request, then tried on the terms of each place that passes the cheaper
    // filters.
    const isWanted = createSearch(input.text("search", 300));
    const collection = input.text("collection", 100);
    const [state, type] = [input.text("state", 100), input.text("type", 100)];
    const tradition = input.text("tradition", 100);
    // The collection comes first because it sets the order; the filters after it only leave places
    // out.
    const found = placesOf(collection).filter(
      (place) =>
        // The region may be named in another language.
        (!state || Object.values(place.state).includes(state)) &&
        (!tradition || place.tradition === tradition) &&
        (!type || place.placeType === type) &&
        isWanted(...toSearchText(place)),
    );
    // The limit is applied after filtering, so it counts matches and not places looked at.
    return { places: found.slice(0, input.page().limit).map((place) => introduce(place, language)) };
  });

  // An unknown slug is refused here, whereas an unknown collection in the list above just gives no
  // places. The answer holds at most ten trips, whatever limit the client sends.
  api.get("/dhama/places/:slug", async ({ user, input, language }) => {
    const slug = input.text("slug", 100);
    const place = places.find((place) => place.slug === slug);
    if (!place) throw new Refusal(404, "This place is not in the guide");
    const { placeType, tradition, gallery, sounds } = place;
    // Later entries win over earlier ones. The chapter and introduce both supply title, city and
    // shortDescription, but from the same text, so nothing changes. For a region pointOf gives
    // undefined, and spreading that adds no fields.
    return {
      ...guides[language][place.slug],
      ...introduce(place, language),
      ...pointOf(place),
      country: country[language],
      placeType,
      tradition,
      gallery: gallery.map(pictureOf),
      collections: collections
        .filter((collection) => collection.places.includes(place.slug))
        .map((collection) => summarize(collection, language)),
      linkedMedia: findTracks(db, sounds, language).map(({ ID, ...track }) => ({ id: ID, ...track })),
      linkedYatras: yatras.leadingTo(townsOf(place), user).slice(0, 10),
      locale: language,
      availableLocales: languages,
    };
  });

  api.get("/dhama/collections", async ({ input, language }) => {
    // The limit counts collections; each of them still brings all its places.
    const shown = collections.slice(0, input.page().limit);
    return { collections: shown.map((collection) => describe(collection, language)) };
  });

  api.get("/dhama/collections/:slug", async ({ input, language }) => {
    const slug = input.text("slug", 100);
    const collection = collections.find((collection) => collection.slug === slug);
    if (!collection) throw new Refusal(404, "This collection is not in the guide");
    return describe(collection, language);
  });

  api.get("/dhama/map/markers", async ({ input, language }) => {
    // A place without a point keeps its entry with id and names, but has no latitude or longitude.
    const shown = placesOf(input.text("collection", 100)).slice(0, input.page().limit);
    const markers = shown.map((place) => {
      const { id, slug, title, city, state } = introduce(place, language);
      return { id, slug, title, city, state, ...pointOf(place) };
    });
    return { markers };
  });

  // States and cities are in the caller's language, traditions and types are the keys that the
  // list of places compares. A state chosen here still works after a change of language, because
  // the list accepts its name in any of them.
  api.get("/dhama/filters", async ({ language }) => ({
    states: distinct(places.map(({ state }) => state[language])),
    traditions: distinct(places.map(({ tradition }) => tradition)),
    placeTypes: distinct(places.map(({ placeType }) => placeType)),
    cities: distinct(places.map(({ slug }) => guides[language][slug].city)),
  }));
}

/**
 * A Set keeps the order of first appearance: Uttar Pradesh belongs to four places and is listed
 * once, at the top. Empty values go, such as the city of Braj.
 */
const distinct = (values: string[]) => [...new Set(values)].filter((value) => value !== "");
/**
 * Slugs and picture names share these file names: “puri” gives /uploads/dhama-puri.png and “lamps”
 * gives /uploads/dhama-lamps.png. A picture named like a slug would therefore be the same file.
 */
const pictureOf = (name: string) => `/uploads/dhama-${name}.png`;
/**
 * Gives undefined for a region, which callers may spread without a check.
 */
const pointOf = ({ at }: Place) => at && { latitude: at[0], longitude: at[1] };

/** A collection's places in its own order; without a collection, all places. */
function placesOf(collection: string): Place[] {
  // This is the table itself and not a copy, so callers must not sort or change it.
  if (!collection) return places;
  // An unknown collection counts as empty, so callers get no places instead of an error.
  const slugs = collections.find(({ slug }) => slug === collection)?.places ?? [];
  // Going through the slugs, not the places, keeps the collection's order. A slug without an entry
  // in `places` would simply be left out.
  return slugs.flatMap((slug) => places.filter((place) => place.slug === slug));
}

/**
 * Names from all languages are needed because trips are written in different ones: Vrindavan has
 * trips that start in “मथुरा” and in “Москва”. A place gives up to six names, and equal ones are
 * not merged.
 */
const townsOf = ({ slug }: Place): string[] =>
  languages.flatMap((language) => {
    const { title, city } = guides[language][slug];
    return [title, city].map(townOf).filter(Boolean);
  });

/** Search terms in all languages. */
const toSearchText = ({ slug, state, placeType, tradition }: Place): string[] => [
  ...labelsOf(({ dhama }) => dhama.filterValues.placeType, placeType),
  ...labelsOf(({ dhama }) => dhama.filterValues.tradition, tradition),
  ...languages.flatMap((language) => {
    // Only the short description is searched; the longer texts of a chapter are not.
    const { title, city, shortDescription } = guides[language][slug];
    return [title, city, state[language], shortDescription];
  }),
];

/**
 * The short form of a place, shared by lists, collections, markers and the single page. The id is
 * found by identity, so `place` must be the object from `places`: Puri, the second entry, gets 2,
 * while a copy would get 0.
 */
function introduce(place: Place, language: Language) {
  // Place has isFeatured only when it is true; the default turns a missing one into false for
  // clients.
  const { slug, state, isFeatured = false } = place;
  const { title, city, shortDescription } = guides[language][slug];
  return {
    id: places.indexOf(place) + 1,
    slug,
    title,
    city,
    state: state[language],
    heroImageUrl: pictureOf(slug),
    isFeatured,
    shortDescription,
  };
}

/**
 * A collection without its places, as it appears on the page of a place. As in introduce, the id
 * needs the object from the table itself: by-the-water gets 2.
 */
function summarize(collection: Collection, language: Language) {
  // Inside this function `places` means the collection's slugs and hides the imported table.
  const { slug, title, description, picture, isFeatured, places } = collection;
  return {
    id: collections.indexOf(collection) + 1,
    slug,
    title: title[language],
    description: description[language],
    heroImageUrl: pictureOf(picture),
    isFeatured,
    locale: language,
    availableLocales: languages,
    placesCount: places.length,
  };
}

/**
 * Adds the places in short form and in the collection's order, so the list of collections and a
 * single collection have the same shape.
 */
const describe = (collection: Collection, language: Language) => ({
  ...summarize(collection, language),
  places: placesOf(collection.slug).map((place) => introduce(place, language)),
});
