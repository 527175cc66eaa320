/*
 * Holds the demo media as plain constants: categories, tracks, radio stations, broadcasts and
 * series. Texts go through `words`, which takes Russian, English and Hindi in that order; swapped
 * arguments would still compile, as all three are strings. Pictures and sounds are given by name,
 * and their types come from the seed modules, so a misspelt name fails to compile. Tracks point to
 * categories by number, which the compiler does not check. Nothing here runs beyond building these
 * lists.
 */
import type { Words } from "../core/texts";
import type { SceneName } from "../seeds/mediaScenes";
import type { SoundName } from "../seeds/mediaSounds";

/** The demo community's media catalogue. All recordings were generated for it and contain no speech. */

const words = (ru: string, en: string, hi: string): Words => ({ ru, en, hi });

/**
 * `Track.category` refers to these IDs, so changing a number means changing the tracks that use
 * it. IDs 1 to 4 are for audio and 5 to 7 for video, and the tracks below keep to that split.
 */
export const categories = [
  { ID: 1, type: "audio", name: words("Киртан и барабаны", "Kirtan and drums", "कीर्तन और मृदंग") },
  { ID: 2, type: "audio", name: words("Раги", "Ragas", "राग") },
  { ID: 3, type: "audio", name: words("Звуки природы", "Sounds of nature", "प्रकृति की ध्वनियाँ") },
  { ID: 4, type: "audio", name: words("Для медитации", "For meditation", "ध्यान के लिए") },
  { ID: 5, type: "video", name: words("Практика", "Practice", "साधना") },
  { ID: 6, type: "video", name: words("Природа", "Nature", "प्रकृति") },
  { ID: 7, type: "video", name: words("Дом и кухня", "Home and kitchen", "घर और रसोई") },
];

/**
 * One entry of the catalogue. It has no id of its own, and two tracks may share a recording, as
 * "bowls" shows, so neither `file` nor `picture` can serve as a key.
 */
export interface Track {
  /**
   * Comes from spreading `audio` or `video` at the top of each entry. It has to agree with the
   * `type` of the chosen category.
   */
  mediaType: "audio" | "video";
  title: Words;
  /**
   * A line of text to show, not a reference to a user. It may also be a remark such as "Recorded
   * at dawn".
   */
  artist: Words;
  description: Words;
  /** The recording or video, or an id at the video-hosting service. */
  file: SoundName | SceneName | { hosted: string };
  /**
   * Needed for audio too. The videos that are not hosted elsewhere use the scene they show.
   */
  picture: SceneName;
  /** In seconds. */
  duration: number;
  /**
   * An ID from `categories`. Any number compiles, so a wrong one goes unnoticed here.
   */
  category: number;
  /**
   * Written in lower case, as in "gaudiya" or "iskcon". Some tracks leave it out, so readers have
   * to cope with its absence.
   */
  madh?: string;
  /**
   * Given for three tracks only, with a capital letter: "Bhakti" or "Hatha".
   */
  yogaStyle?: string;
  /**
   * Set to "sadhu_live_archive" for three videos, each of which also gives `daysAgo`. The reverse
   * does not hold: the last audio track has an age but no context.
   */
  sourceContext?: string;
  /** Days since it was added. */
  daysAgo?: number;
  /**
   * Set for four tracks, all of them audio; left out elsewhere rather than set to false.
   */
  isFeatured?: boolean;
  /**
   * A made-up figure to start with, higher than `likeCount` in each track below.
   */
  viewCount: number;
  likeCount: number;
}

/**
 * These five texts are shared, each by two tracks, so an edit changes both. The names of the
 * constants do not match the displayed names; go by the strings.
 */
const sanjay = words("Шьямананда Дас", "Shyamananda Das", "श्यामानंद दास");
const leela = words("Лила", "Leela", "लीला");
const arjun = words("Арджуна Дас", "Arjuna Das", "अर्जुन दास");
const mikhail = words("Киртан-группа Михаила", "Mikhail's kirtan group", "मिखाइल की कीर्तन मंडली");
/**
 * Fills the artist's place in the two nature recordings, where nobody performs.
 */
const nobody = words("Записано на рассвете", "Recorded at dawn", "भोर में रिकॉर्ड किया गया");

/**
 * Without `as const`, `mediaType` would widen to string, and the entries that spread this would no
 * longer fit `Track`.
 */
const audio = { mediaType: "audio" } as const;
/**
 * The videos share one length of 12 seconds, which is why they give no `duration`. As the spread
 * comes first in an entry, a `duration` written after it would win.
 */
const video = { mediaType: "video", duration: 12 } as const;

/**
 * Most entries name a file from the seeds, but one video has an object with `hosted` instead, so
 * code that reads `file` must tell a string from an object. Lengths are typed by hand: "bowls"
 * appears twice with 180 seconds, and a new recording would mean changing both.
 */
export const tracks: Track[] = [
  {
    ...audio,
    title: words("Утро на берегу Ямуны", "Morning on the Yamuna", "यमुना तट की सुबह"),
    artist: nobody,
    description: words(
      "Вода, ветер и первые птицы. Хорошо звучит, пока закипает чай.",
      "Water, wind and the first birds. Good company while the tea boils.",
      "जल, हवा और पहले पक्षी। चाय उबलने तक का अच्छा साथ।",
    ),
    file: "morning",
    picture: "dawn",
    duration: 60,
    category: 3,
    madh: "gaudiya",
    isFeatured: true,
    viewCount: 1284,
    likeCount: 96,
  },
  {
    ...audio,
    title: words("Киртан у реки", "Kirtan by the river", "नदी किनारे कीर्तन"),
    artist: mikhail,
    description: words(
      "Мриданга, караталы и струны. Подпевать можно своё.",
      "Mridanga, hand cymbals and strings. Bring your own words.",
      "मृदंग, करताल और तार-वाद्य। शब्द आपके अपने।",
    ),
    file: "drums",
    picture: "drum",
    duration: 64,
    category: 1,
    madh: "iskcon",
    yogaStyle: "Bhakti",
    isFeatured: true,
    viewCount: 2310,
    likeCount: 187,
  },
  {
    ...audio,
    title: words("Вечерняя рага", "Evening raga", "संध्या राग"),
    artist: arjun,
    description: words(
      "Бамбуковая флейта над тампурой: медленно, как остывает день.",
      "A bamboo flute over the tanpura, as slow as a cooling day.",
      "तानपूरे पर बाँसुरी, ढलते दिन जैसी धीमी।",
    ),
    file: "flute",
    picture: "flute",
    duration: 80,
    category: 2,
    madh: "gaudiya",
    isFeatured: true,
    viewCount: 1742,
    likeCount: 153,
  },
  {
    ...audio,
    title: words("Струны для чтения", "Strings to read by", "पाठ के साथ सितार"),
    artist: sanjay,
    description: words(
      "Негромкие струны, под которые хорошо читать вслух.",
      "Quiet strings that leave room for reading aloud.",
      "धीमा सितार, जिसके साथ पाठ करना सहज है।",
    ),
    file: "strings",
    picture: "lamps",
    duration: 80,
    category: 2,
    madh: "srivaishnava",
    viewCount: 864,
    likeCount: 71,
  },
  {
    ...audio,
    title: words("Поющие чаши", "Singing bowls", "सिंगिंग बाउल"),
    artist: leela,
    description: words(
      "Три минуты, в которых ничего не нужно делать. Слушайте, как уходит каждый звук.",
      "Three minutes with nothing to do. Listen to each tone until it is gone.",
      "तीन मिनट, जिनमें कुछ करना नहीं है। हर स्वर को मिटते हुए सुनिए।",
    ),
    file: "bowls",
    picture: "silence",
    duration: 180,
    category: 4,
    madh: "zovad",
    yogaStyle: "Hatha",
    isFeatured: true,
    viewCount: 3051,
    likeCount: 264,
  },
  {
    ...audio,
    title: words("Дождь над рощей", "Rain over the grove", "उपवन पर वर्षा"),
    artist: nobody,
    description: words(
      "Ровный дождь для сна и для долгих писем.",
      "Steady rain, for sleep and for long letters.",
      "एक-सी बारिश, नींद और लंबी चिट्ठियों के लिए।",
    ),
    file: "rain",
    picture: "rain",
    duration: 60,
    category: 3,
    viewCount: 977,
    likeCount: 82,
  },
  {
    ...video,
    title: words("Садимся прямо", "Sitting upright", "सीधे बैठना"),
    artist: leela,
    description: words(
      "Вдох, выдох, ровная спина. Повторяйте вместе с фигурой на экране.",
      "In, out, a straight back. Breathe along with the figure on the screen.",
      "साँस भीतर, साँस बाहर, सीधी पीठ। परदे की आकृति के साथ साँस लीजिए।",
    ),
    file: "silence",
    picture: "silence",
    category: 5,
    madh: "zovad",
    yogaStyle: "Hatha",
    viewCount: 1530,
    likeCount: 118,
  },
  {
    ...video,
    title: words("Как рождается ритм", "How a rhythm is born", "ताल का जन्म"),
    artist: mikhail,
    description: words(
      "Восемь долей мриданги, снова и снова, пока не начнут играть руки.",
      "Eight beats of the mridanga, round and round, until the hands know them.",
      "मृदंग की आठ मात्राएँ, बार-बार, जब तक हाथ खुद न बजाने लगें।",
    ),
    file: "drum",
    picture: "drum",
    category: 5,
    madh: "iskcon",
    sourceContext: "sadhu_live_archive",
    daysAgo: 1,
    viewCount: 2204,
    likeCount: 175,
  },
  {
    ...video,
    title: words("Кичри на медленном огне", "Khichri on a low flame", "धीमी आँच पर खिचड़ी"),
    artist: words("Воскресная кухня", "The Sunday kitchen", "रविवार की रसोई"),
    description: words(
      "Крышка дрожит, пар поднимается, дом просыпается.",
      "The lid trembles, the steam rises, the house wakes up.",
      "ढक्कन काँपता है, भाप उठती है, घर जागता है।",
    ),
    file: "kitchen",
    picture: "kitchen",
    category: 7,
    madh: "iskcon",
    viewCount: 1893,
    likeCount: 142,
  },
  {
    ...video,
    title: words("Сад в июне", "The garden in June", "जून का बगीचा"),
    artist: words("Анна", "Anna", "आन्ना"),
    description: words(
      "Одна бабочка и семь цветов.",
      "One butterfly and seven flowers.",
      "एक तितली और सात फूल।",
    ),
    file: "garden",
    picture: "garden",
    category: 6,
    viewCount: 640,
    likeCount: 58,
  },
  {
    ...video,
    title: words("Коровы Враджа", "The cows of Vraj", "व्रज की गायें"),
    artist: arjun,
    description: words(
      "Полдень на пастбище у Говардхана.",
      "Noon on a pasture near Govardhan.",
      "गोवर्धन के पास चरागाह में दोपहर।",
    ),
    file: "meadow",
    picture: "meadow",
    category: 6,
    madh: "gaudiya",
    sourceContext: "sadhu_live_archive",
    daysAgo: 9,
    viewCount: 1126,
    likeCount: 109,
  },
  {
    ...video,
    title: words("Ночь в горах", "A night in the mountains", "पहाड़ों में एक रात"),
    artist: sanjay,
    description: words(
      "Костёр, луна и тишина. Видео лежит на видеохостинге.",
      "A fire, the moon and silence. This one lies at the video-hosting service.",
      "आग, चाँद और मौन। यह वीडियो होस्टिंग सेवा पर है।",
    ),
    file: { hosted: "stars-night" },
    picture: "stars",
    category: 6,
    madh: "srivaishnava",
    sourceContext: "sadhu_live_archive",
    daysAgo: 30,
    viewCount: 412,
    likeCount: 37,
  },
  {
    ...audio,
    title: words(
      "Слушаем тишину: первый урок",
      "Listening to silence: the first lesson",
      "मौन सुनना: पहला पाठ",
    ),
    artist: words("", "", ""),
    description: words(
      "Урок без слов: слушайте каждую чашу, пока она совсем не умолкнет.",
      "A lesson without words: follow each bowl until it has quite ended.",
      "बिना शब्दों का पाठ: हर बाउल को तब तक सुनिए जब तक वह पूरी तरह मौन न हो जाए।",
    ),
    file: "bowls",
    picture: "silence",
    duration: 180,
    category: 4,
    daysAgo: 30,
    viewCount: 412,
    likeCount: 37,
  },
];

/**
 * A radio station, which plays recordings from the same set as the audio tracks.
 */
export interface Station {
  name: Words;
  description: Words;
  picture: SceneName;
  /**
   * Uses the same spelling as `Track.madh`.
   */
  madh?: string;
  /** Plays in a loop. Empty for a station that is off the air. */
  programme: SoundName[];
}

/**
 * By the lengths given in `tracks`, the first programme repeats after 80 + 60 + 80 = 220 seconds,
 * the second after 64 + 80 = 144 and the third after 180 + 60 = 240. The last one is empty, so
 * code that works out the current recording from the total length must handle 0 before dividing by
 * it.
 */
export const stations: Station[] = [
  {
    name: words("Радио «Рассвет»", "Radio Dawn", "रेडियो भोर"),
    description: words(
      "Раги и птицы, круглые сутки",
      "Ragas and birds, day and night",
      "राग और पक्षी, दिन-रात",
    ),
    picture: "dawn",
    madh: "gaudiya",
    programme: ["flute", "morning", "strings"],
  },
  {
    name: words("Киртан FM", "Kirtan FM", "कीर्तन एफ़एम"),
    description: words("Барабаны, караталы и струны", "Drums, cymbals and strings", "मृदंग, करताल और तार-वाद्य"),
    picture: "drum",
    madh: "iskcon",
    programme: ["drums", "strings"],
  },
  {
    name: words("Тихая волна", "The Quiet Wave", "शांत तरंग"),
    description: words(
      "Чаши и дождь, чтобы уснуть",
      "Bowls and rain to fall asleep to",
      "नींद के लिए सिंगिंग बाउल और वर्षा",
    ),
    picture: "rain",
    madh: "zovad",
    programme: ["bowls", "rain"],
  },
  {
    name: words("Голос Говардхана", "The Voice of Govardhan", "गोवर्धन की वाणी"),
    description: words(
      "Вернётся в эфир к празднику",
      "Back on the air for the festival",
      "उत्सव पर फिर प्रसारण",
    ),
    picture: "meadow",
    madh: "srivaishnava",
    programme: [],
  },
];

/**
 * Unlike a station, it has no list of recordings; `from` alone tells where the picture comes from.
 */
export interface Broadcast {
  name: Words;
  description: Words;
  picture: SceneName;
  madh?: string;
  /** The source of the stream: this server, the video-hosting service, or none (off the air). */
  from: "here" | "hosting" | "nowhere";
}

/**
 * One entry for each value of `from`, so the demo covers all three cases, including the one
 * without a stream.
 */
export const broadcasts: Broadcast[] = [
  {
    name: words("Огни на реке", "Lights on the river", "नदी पर दीये"),
    description: words("Вечерняя арати, прямой эфир", "Evening arati, live", "संध्या आरती, सीधा प्रसारण"),
    picture: "river",
    madh: "gaudiya",
    from: "here",
  },
  {
    name: words("Храм онлайн", "The temple online", "मंदिर ऑनलाइन"),
    description: words(
      "Эфир на видеохостинге",
      "A broadcast at the video-hosting service",
      "होस्टिंग सेवा पर प्रसारण",
    ),
    picture: "lamps",
    madh: "iskcon",
    from: "hosting",
  },
  {
    name: words("Горный канал", "The mountain channel", "पर्वत चैनल"),
    description: words("Сейчас без эфира", "Off the air for now", "अभी प्रसारण बंद है"),
    picture: "stars",
    madh: "srivaishnava",
    from: "nowhere",
  },
];

/**
 * A series with its episodes nested inside, so an episode has no reference back to its series.
 */
export interface Series {
  title: Words;
  /**
   * Free text in three languages, not an ID from `categories`.
   */
  genre: Words;
  year: number;
  description: Words;
  picture: SceneName;
  isFeatured?: boolean;
  /**
   * The outer list holds seasons, the inner ones their episodes. Numbers are not stored and follow
   * from the position: in the first series, `seasons[1][0]` is the first episode of season 2, "The
   * garden". Inserting an entry in the middle renumbers those after it.
   */
  seasons: { title: Words; scene: SceneName }[][];
}

/**
 * The three series have 3 + 2, 3 and 1 episodes, and the last shows the smallest case: one season
 * with one episode. Scenes repeat between series ("garden" and "kitchen" each occur in two), so a
 * scene does not identify an episode. The first description speaks of a season running from dawn
 * to night, which ties its text to the order of those episodes.
 */
export const series: Series[] = [
  {
    title: words("Год у реки", "A year by the river", "नदी किनारे एक वर्ष"),
    genre: words("Природа", "Nature", "प्रकृति"),
    year: 2026,
    description: words(
      "Один берег, одна лодка и четыре времени года. Первый сезон снят от рассвета до ночи, второй рассказывает о тех, кто живёт рядом с водой: о саде, о пастбище и о доме, где всегда что-то варится.",
      "One bank, one boat and four seasons. The first season was filmed from dawn to night; the second tells of those who live beside the water: a garden, a pasture, and a house where something is always cooking.",
      "एक किनारा, एक नाव और चार ऋतुएँ। पहला सीज़न भोर से रात तक फ़िल्माया गया है; दूसरा उनके बारे में है जो जल के पास रहते हैं: एक बगीचा, एक चरागाह और एक घर जहाँ हमेशा कुछ पकता रहता है।",
    ),
    picture: "river",
    isFeatured: true,
    seasons: [
      [
        { title: words("Рассвет", "Dawn", "भोर"), scene: "dawn" },
        { title: words("Полдень", "Noon", "दोपहर"), scene: "meadow" },
        { title: words("Ночь", "Night", "रात"), scene: "stars" },
      ],
      [
        { title: words("Сад", "The garden", "बगीचा"), scene: "garden" },
        { title: words("Дом", "The house", "घर"), scene: "kitchen" },
      ],
    ],
  },
  {
    title: words("Практика для занятых", "Practice for busy people", "व्यस्त लोगों के लिए साधना"),
    genre: words("Йога", "Yoga", "योग"),
    year: 2025,
    description: words(
      "Короткие занятия между двумя делами: сесть, подышать, послушать.",
      "Short lessons between two errands: sit, breathe, listen.",
      "दो कामों के बीच छोटे अभ्यास: बैठिए, साँस लीजिए, सुनिए।",
    ),
    picture: "silence",
    seasons: [
      [
        { title: words("Сесть", "Sit", "बैठिए"), scene: "silence" },
        { title: words("Услышать ритм", "Hear the rhythm", "ताल सुनिए"), scene: "drum" },
        { title: words("Выйти в сад", "Step into the garden", "बगीचे में जाइए"), scene: "garden" },
      ],
    ],
  },
  {
    title: words("Кухня без спешки", "The unhurried kitchen", "बिना जल्दी की रसोई"),
    genre: words("Кулинария", "Cooking", "पाककला"),
    year: 2026,
    description: words(
      "Как готовят для ста гостей и для одного.",
      "How to cook for a hundred guests, and for one.",
      "सौ अतिथियों के लिए और एक के लिए कैसे पकाएँ।",
    ),
    picture: "kitchen",
    seasons: [[{ title: words("Кичри", "Khichri", "खिचड़ी"), scene: "kitchen" }]],
  },
];
