/*
 * Registers the routes that search, recommend and summarise channels, and keeps each user's
 * reminder preference in a table of its own. A request turns stored channels into cards with
 * readCard, which joins the described channel with facts about its owner. The search and
 * recommendation routes pass through find, which filters and sorts in memory, while the facets
 * count values over the public channels. At the end readCard and preferenceOf are handed to
 * reminders, so reminders get the same card fields as the search.
 */
import type { User } from "core/session/user";
import { areSame, createSearch, simplify } from "core/words";
import type { FastifyInstance } from "fastify";
import type { SadhuSangaFacets, SadhuSangaPushPreference } from "features/channels";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { inLanguage } from "../core/knowledge";
import { labelsOf, namesIn } from "../core/words";
import { readZone } from "../core/zone";
import { readCity, townOf } from "../outside/placeNames";
import type { Channel, Channels, StoredChannel } from "./channelStore";
import { reminders } from "./reminders";

/** A channel with the fields by which the preachers' section filters. */
interface Card {
  stored: StoredChannel;
  channel: Channel;
  /**
   * An empty string when neither the roadmap nor the owner gives a city. Language and tradition
   * follow the same rule.
   */
  city: string;
  language: string;
  topics: string[];
  tradition: string;
  /**
   * The texts that the free search looks through. Entries may be undefined, so the list is passed
   * on as it is.
   */
  words: (string | undefined)[];
}

/** The preachers' section and its reminders. Returns a function that announces a broadcast that has just begun. */
export function sadhuSanga(
  api: FastifyInstance,
  core: Core,
  channels: Channels,
  describe: (channel: StoredChannel, viewer: number) => Channel,
) {
  const { accounts, db } = core;
  // The user is the primary key, so there is at most one row for each user. The INSERT OR REPLACE
  // below relies on this.
  db.exec(`
    CREATE TABLE IF NOT EXISTS preacher_reminders (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      preference TEXT NOT NULL
    );
  `);

  // The viewer affects only what describe returns. The query and the owner's account are read the
  // same way for everybody.
  function readCard(stored: StoredChannel, viewer: number): Card {
    const owner = accounts.get(stored.owner);
    const channel = describe(stored, viewer);
    // Both values are scalar subqueries, so one row comes back even when the channel has no
    // current roadmap point or no profile. The value that is lacking is then null.
    const facts = db.get<{ city: string | null; tradition: string | null }>(
      `SELECT (SELECT point ->> 'city' FROM roadmap_points WHERE channel = ?1 AND status = 'current') AS city,
              (SELECT profile ->> 'organizationName' FROM preacher_profiles WHERE channel = ?1) AS tradition`,
      stored.id,
    );
    const names = [owner.spiritualName, owner.karmicName, owner.nickname];
    // An empty string falls back to the owner's city just as null does, which ?? would not do. The
    // tradition and the language use || for the same reason.
    const city = facts?.city || owner.city || "";
    const tradition = facts?.tradition || owner.madh || "";
    // Labels of the tradition and names of the city join the searched words, so a search can match
    // them besides the stored spelling.
    const labels = [...labelsOf(({ profile }) => profile.options, tradition), ...namesIn(city)];
    return {
      stored,
      channel,
      city,
      language: channel.currentLiveSession?.broadcastLanguage || owner.language || "",
      topics: JSON.parse(stored.topics),
      tradition,
      words: [stored.title, stored.slug, stored.description, tradition, ...names, ...labels],
    };
  }

  /** Order: live now, scheduled soon, followed, near the viewer, most followers. */
  function find(viewer: User, input: Input): Card[] {
    // Both tests are built once for each search and then applied to every card.
    const isWanted = createSearch(input.text("search", 300));
    const isThere = readCity(input.text("city", 300));
    const [language, topic] = [input.text("language", 300), input.text("topic", 300)];
    // Only "true" restricts the list to the section. An empty value and "false" both give false
    // here.
    const isOfSection = input.choice("sadhuSanga", ["", "true", "false"]) === "true";
    // Any liveStatus other than "live" counts as 2, if it isn't empty. The first match decides: a
    // followed channel that is live has 3, the same as one that isn't followed.
    const rank = ({ channel }: Card) =>
      channel.liveStatus === "live" ? 3 : channel.liveStatus ? 2 : channel.isFollowing ? 1 : 0;
    // A viewer without a city is near no card by city, so the language alone decides nearness.
    const isOwnCity = viewer.city ? readCity(viewer.city) : () => false;
    // The city weighs more than the language: same city with another language gives 2, another
    // city with the same language gives 1, and both give 3.
    const nearness = (card: Card) =>
      (isOwnCity(card.city) ? 2 : 0) + (areSame(card.language, viewer.language) ? 1 : 0);
    // With isOfSection the condition comes down to isPublic; without it NOT ?2 holds for each row.
    // An empty language or topic lets every card pass, and one matching topic is enough. In the
    // sort, a difference of 0 falls through to the next criterion. The channel's id comes last, so
    // that no two channels tie and pages don't shift between requests with the same data.
    return channels
      .list(viewer.ID, "isPublic OR NOT ?2", isOfSection)
      .map((stored) => readCard(stored, viewer.ID))
      .filter(
        (card) =>
          isWanted(...card.words) &&
          isThere(card.city) &&
          (!language || areSame(card.language, language)) &&
          (!topic || card.topics.some((one) => areSame(one, topic))),
      )
      .sort(
        (one, other) =>
          rank(other) - rank(one) ||
          nearness(other) - nearness(one) ||
          other.channel.followersCount - one.channel.followersCount ||
          one.stored.id - other.stored.id,
      );
  }

  api.get("/channels", async ({ user, input }) => {
    const { limit, offset } = input.page(60, 200);
    const found = find(user, input);
    // The total is taken before slicing, so it counts all matches and not just those on this page.
    return {
      channels: found.slice(offset, offset + limit).map(({ channel }) => channel),
      total: found.length,
    };
  });

  api.get("/channels/sadhu-sanga/recommendations", async ({ user, input, language }) => {
    // The result is 0 to 3 and doubles as the index into reasons: tradition only is 2, "Of your
    // tradition", and both together are 3. The checks on user.madh and user.city are needed
    // because two empty values would otherwise count as equal.
    const score = ({ tradition, city }: Card) =>
      (user.madh && areSame(tradition, user.madh) ? 2 : 0) +
      (user.city && townOf(city) === townOf(user.city) ? 1 : 0);
    // This starts from the ordinary search, so its filters apply here too. The sort is stable:
    // channels with equal scores keep the order that find gave them.
    const found = find(user, input)
      .filter(({ stored, channel }) => stored.isPublic && stored.owner !== user.ID && !channel.isFollowing)
      .map((card) => ({ channel: card.channel, score: score(card) }))
      .sort((one, other) => other.score - one.score);
    return {
      items: found
        .slice(0, input.page(3).limit)
        .map((item) => ({ ...item, reason: inLanguage(reasons[item.score] ?? reasons[0], language) })),
    };
  });

  api.get("/channels/sadhu-sanga/facets", async ({ user }): Promise<SadhuSangaFacets> => {
    // The search filters aren't read here, so the counts cover all listed public channels,
    // whatever the viewer is searching for.
    const cards = channels.list(user.ID, "isPublic").map((stored) => readCard(stored, user.ID));
    // Cities are grouped by townOf, so spellings with the same town key are counted together. The
    // other three use the default key, simplify. A channel with several topics counts once under
    // each of them.
    return {
      cities: count(
        cards.map(({ city }) => city),
        townOf,
      ),
      languages: count(cards.map(({ language }) => language)),
      topics: count(cards.flatMap(({ topics }) => topics)),
      mathas: count(cards.map(({ tradition }) => tradition)),
    };
  });

  api.get("/channels/sadhu-sanga/push-preferences", async ({ user }) => preferenceOf(user.ID));

  api.put("/channels/sadhu-sanga/push-preferences", async ({ user, input }) => {
    // The whole preference is replaced. Nothing is merged with the row stored before, so a client
    // has to send all fields.
    const sql = "INSERT OR REPLACE INTO preacher_reminders (user, preference) VALUES (?, ?)";
    db.run(sql, user.ID, JSON.stringify(readPreference(input)));
    return preferenceOf(user.ID);
  });

  function preferenceOf(user: number): SadhuSangaPushPreference {
    const sql = "SELECT preference FROM preacher_reminders WHERE user = ?";
    const row = db.get<{ preference: string }>(sql, user);
    // Without a row the defaults are returned but not stored, so a later change of the account's
    // time zone still shows here. Once saved, the preference keeps its own time zone.
    return row ? JSON.parse(row.preference) : { ...defaults, timezone: accounts.get(user).timezone || "UTC" };
  }

  // Reminders have no viewer, so each channel is described as its owner sees it.
  return reminders(core, channels, (channel) => readCard(channel, channel.owner), preferenceOf);
}

/**
 * These apply until the user saves a preference. The time zone here gives way to the account's own
 * in preferenceOf.
 */
const defaults: SadhuSangaPushPreference = {
  enabled: true,
  reminder1h: true,
  reminder10m: true,
  city: "",
  language: "",
  topics: [],
  useTimeWindow: false,
  startHour: 8,
  endHour: 22,
  timezone: "UTC",
};

function readPreference(input: Input): SadhuSangaPushPreference {
  // Hours end at 23, so 24 becomes 23.
  const hour = (name: string) => Math.min(input.count(name), 23);
  return {
    enabled: input.flag("enabled"),
    reminder1h: input.flag("reminder1h"),
    reminder10m: input.flag("reminder10m"),
    city: input.text("city", 100),
    language: input.text("language", 20),
    topics: input.texts("topics"),
    useTimeWindow: input.flag("useTimeWindow"),
    startHour: hour("startHour"),
    endHour: hour("endHour"),
    timezone: readZone(input, "timezone", "UTC"),
  };
}

/** Groups equal values, most frequent first. Each keeps the spelling that occurs first. */
function count(values: string[], keyOf = simplify): { value: string; count: number }[] {
  // A Map iterates in the order of first insertion, which settles the order of ties below.
  const found = new Map<string, { value: string; count: number }>();
  // Blank values are dropped after trimming, so channels without a city or language don't form a
  // group.
  for (const value of values.map((value) => value.trim()).filter(Boolean)) {
    const facet = found.get(keyOf(value)) ?? { value, count: 0 };
    // Spreading the earlier facet keeps its value, so only the number changes. If "Pune" and
    // "pune" share a key, the result is "Pune" with 2.
    found.set(keyOf(value), { ...facet, count: facet.count + 1 });
  }
  // The sort is stable, so groups of equal size stay in the order in which they first occurred.
  return [...found.values()].sort((one, other) => other.count - one.count);
}

/** Why a channel is recommended to the viewer. */
const reasons = [
  { en: "Many listen here", ru: "Здесь многие слушают", hi: "यहाँ बहुत लोग सुनते हैं" },
  { en: "From your city", ru: "Из вашего города", hi: "आपके शहर से" },
  { en: "Of your tradition", ru: "Вашей традиции", hi: "आपकी परंपरा से" },
  { en: "Of your tradition and city", ru: "Вашей традиции и из вашего города", hi: "आपकी परंपरा और शहर से" },
] as const;
