/*
 * Holds the guide's data: facts about places, their chapters in each language, and collections
 * that name places by slug. PlaceSlug ties the three together, so the compiler rejects a
 * collection with an unknown place or a guide without a chapter. It doesn't notice a slug that is
 * missing from `places` or stands there twice. Both arrays are shown in their own order, and
 * dhama.ts makes ids from the positions, so a new entry at the end leaves the existing ids alone.
 */
import type { Language, Words } from "../core/texts";
import type { SoundName } from "../seeds/mediaSounds";
import { en } from "./guide/en";
import { hi } from "./guide/hi";
import { ru } from "./guide/ru";

/**
 * Takes Russian, English, Hindi, in this order. All three are strings, so the compiler can't
 * notice a swap.
 */
const words = (ru: string, en: string, hi: string): Words => ({ ru, en, hi });

/**
 * Shared by four places, so that its spelling can't differ between them and the filter lists the
 * state once.
 */
const uttarPradesh = words("Уттар-Прадеш", "Uttar Pradesh", "उत्तर प्रदेश");

/**
 * A slug added here needs a chapter in each language before the code compiles. Its entry in
 * `places` has to be added by hand.
 */
type PlaceSlug =
  | "vrindavan"
  | "puri"
  | "varanasi"
  | "mayapur"
  | "govardhan"
  | "braj"
  | "badrinath"
  | "dwarka"
  | "srirangam"
  | "udupi";

/**
 * The facts about a place that don't depend on the language of its chapter. The texts are in
 * `guides` under the same slug.
 */
export interface Place {
  /**
   * Part of the address of the place and of its main picture: “braj” needs the file
   * dhama-braj.png.
   */
  slug: PlaceSlug;
  /**
   * The state filter compares whole names, in any language, so “Одиша” and “Odisha” both find
   * Puri.
   */
  state: Words;
  /**
   * A key that clients receive untranslated and send back as a filter. The search takes its labels
   * from dhama.filterValues.placeType.
   */
  placeType: string;
  /**
   * A key like placeType, with its labels in dhama.filterValues.tradition.
   */
  tradition: string;
  /** Missing for whole regions, which have no marker on the map. */
  at?: [latitude: number, longitude: number];
  /**
   * Left out when it doesn't apply; introduce then sends false.
   */
  isFeatured?: true;
  /** Additional pictures. */
  gallery: string[];
  /** Recordings from the media library. */
  sounds: SoundName[];
}

/** The holy places, in the order of the guide. */
export const places: Place[] = [
  {
    slug: "vrindavan",
    state: uttarPradesh,
    placeType: "holy-town",
    tradition: "gaudiya-vaishnava",
    at: [27.5806, 77.7006],
    isFeatured: true,
    gallery: ["feathers", "bells", "pond"],
    sounds: ["morning", "drums"],
  },
  {
    slug: "puri",
    state: words("Одиша", "Odisha", "ओडिशा"),
    placeType: "temple-city",
    tradition: "vaishnava",
    at: [19.8049, 85.8179],
    isFeatured: true,
    gallery: ["bells", "lamps"],
    sounds: ["drums"],
  },
  {
    slug: "varanasi",
    state: uttarPradesh,
    placeType: "sacred-city",
    tradition: "shaiva",
    at: [25.3076, 83.0107],
    isFeatured: true,
    gallery: ["lamps", "bells"],
    sounds: ["flute", "strings"],
  },
  {
    slug: "mayapur",
    state: words("Западная Бенгалия", "West Bengal", "पश्चिम बंगाल"),
    placeType: "holy-township",
    tradition: "gaudiya-vaishnava",
    at: [23.4248, 88.3893],
    isFeatured: true,
    gallery: ["pond", "bells"],
    sounds: ["drums"],
  },
  {
    slug: "govardhan",
    state: uttarPradesh,
    placeType: "holy-town",
    tradition: "gaudiya-vaishnava",
    at: [27.4993, 77.4655],
    gallery: ["pond", "feathers"],
    sounds: ["rain"],
  },
  {
    slug: "braj",
    state: uttarPradesh,
    placeType: "sacred-region",
    tradition: "gaudiya-vaishnava",
    gallery: ["feathers", "pond"],
    sounds: ["flute"],
  },
  {
    slug: "badrinath",
    state: words("Уттаракханд", "Uttarakhand", "उत्तराखंड"),
    placeType: "holy-town",
    tradition: "vaishnava",
    at: [30.7447, 79.4912],
    gallery: ["lamps", "bells"],
    sounds: ["bowls"],
  },
  {
    slug: "dwarka",
    state: words("Гуджарат", "Gujarat", "गुजरात"),
    placeType: "sacred-city",
    tradition: "vaishnava",
    at: [22.2376, 68.9674],
    gallery: ["feathers", "lamps"],
    sounds: [],
  },
  {
    slug: "srirangam",
    state: words("Тамилнад", "Tamil Nadu", "तमिलनाडु"),
    placeType: "temple-city",
    tradition: "sri-vaishnava",
    at: [10.8624, 78.6901],
    gallery: ["bells", "pond"],
    sounds: ["strings"],
  },
  {
    slug: "udupi",
    state: words("Карнатака", "Karnataka", "कर्नाटक"),
    placeType: "temple-city",
    tradition: "madhva",
    at: [13.3411, 74.7519],
    gallery: ["lamps", "bells"],
    sounds: [],
  },
];

/** The guide's text about a place. */
interface Chapter {
  /**
   * Searched in all languages, and used with the city to find trips that go to the place.
   */
  title: string;
  /**
   * Empty for a region without a town, such as Braj, which then adds nothing to the city filter.
   */
  city: string;
  /**
   * Shown in lists and searched, unlike the longer texts below.
   */
  shortDescription: string;
  /**
   * Sent only with a single place, as are the fields after it. Paragraphs are separated by an
   * empty line.
   */
  description: string;
  visitRules: string;
  etiquette: string;
  pilgrimageTips: string;
  practices: string;
  /**
   * All questions in one string: a question, its answer on the next line, and an empty line before
   * the next question.
   */
  faq: string;
}

/**
 * Each slug must have a chapter, so guides[language][slug] can be read without a check.
 */
export type Guide = Record<PlaceSlug, Chapter>;

/**
 * A new Language doesn't compile until its guide is added here.
 */
export const guides: Record<Language, Guide> = { en, ru, hi };

/**
 * A themed choice of places. It names them by slug, and placesOf turns these into the entries of
 * `places`.
 */
export interface Collection {
  /**
   * A plain string, so the compiler doesn't catch a duplicate; lookups would find only the first.
   */
  slug: string;
  title: Words;
  description: Words;
  /**
   * The name of a picture, not a path: “feathers” becomes /uploads/dhama-feathers.png. Galleries
   * may use the same picture.
   */
  picture: string;
  /**
   * Always written out, unlike in Place, where a missing value means false.
   */
  isFeatured: boolean;
  /**
   * In the order in which they are shown. A place may be in several collections, as Dwarka is.
   */
  places: PlaceSlug[];
}

/**
 * The position gives the id, so footsteps-of-krishna is 1 and by-the-water is 2.
 */
export const collections: Collection[] = [
  {
    slug: "footsteps-of-krishna",
    title: words("По следам Кришны", "In the footsteps of Krishna", "कृष्ण के पदचिह्नों पर"),
    description: words(
      "От рощ, где он пас коров, до города у моря, где он стал царём. Две недели в пути, если не торопиться.",
      "From the groves where he herded cows to the city by the sea where he was king. Two weeks, if you don't hurry.",
      "जिन कुंजों में वे गायें चराते थे, वहाँ से समुद्र किनारे की उस नगरी तक जहाँ वे राजा बने। बिना जल्दी के, दो सप्ताह।",
    ),
    picture: "feathers",
    isFeatured: true,
    places: ["vrindavan", "govardhan", "braj", "dwarka"],
  },
  {
    slug: "by-the-water",
    title: words("У святой воды", "By holy water", "पवित्र जल के किनारे"),
    description: words(
      "Две реки, два моря и пруд, полный огней. Места, куда приходят встретить рассвет.",
      "Two rivers, two seas and a pond full of lamps. Places where one comes to meet the morning.",
      "दो नदियाँ, दो समुद्र और दीपों से भरा एक सरोवर। वे स्थान जहाँ लोग भोर से मिलने आते हैं।",
    ),
    picture: "lamps",
    isFeatured: false,
    places: ["varanasi", "puri", "mayapur", "dwarka", "udupi"],
  },
];
