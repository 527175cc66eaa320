/*
 * Holds the demo channels as plain data: the types of a channel and its posts, and the list
 * demoNews that demoChannels stores. People appear by key, products and services by name, and the
 * times of posts, stops and broadcasts as distances from the moment of seeding, so the community
 * looks equally fresh whenever it is created. The first channel's daily posts are computed from
 * verses, with versePictures joined by position and readingHours by the question's opening words;
 * the other channels are written out in full.
 */
import type { PreacherProfile, RoadmapPoint } from "features/channels";
import type { PersonKey } from "../seeds/people";
import type { TeamRole } from "./channelStore";

/**
 * A post has a single button, so if both order and book were set and found, the order would win.
 * Hours may be fractions: 0.13 dates a post 7.8 minutes back. A draft keeps its text, pictures and
 * button, but its hearts, views, comments and pin are not used.
 */
export interface DemoPost {
  text: string;
  /** Published this many hours ago. Posts without it are drafts. */
  hours?: number;
  /**
   * Image names without folder or extension: "temple-dawn" turns into
   * /uploads/channel-temple-dawn.png. One picture or more makes a media post, none a text post.
   * Each is declared as a PNG of 480 by 600, so an image of another size would be described
   * wrongly.
   */
  pictures?: string[];
  /** The product and quantity that the button below the post orders. */
  order?: [product: string, quantity: number];
  /** The service that the button below the post books. */
  book?: string;
  isPinned?: true;
  /** Number of likes. */
  hearts?: number;
  /**
   * Written straight into the post's row, independently of hearts and comments, so nothing but the
   * data keeps the numbers plausible: every published post here has more views than hearts.
   */
  views?: number;
  /**
   * In the order in which they were said. The entries have no times of their own, as seeding
   * spaces them evenly between the post's date and now, so a reply has to stand after the comment
   * it answers. The same person may appear more than once.
   */
  comments?: [author: PersonKey, words: string][];
}

/**
 * Everything about one channel in one object. Seeding stores the parts in a fixed order, the
 * channel first and the broadcast last, and passes over those that are absent, so a channel can do
 * without team, showcases, preacher, route and live.
 */
export interface DemoChannel {
  /**
   * Also the author of every post in the channel and of its broadcast, and therefore left out when
   * hearts are handed out. Not unique: one person here owns both a public and a private channel.
   */
  owner: PersonKey;
  title: string;
  description: string;
  isPublic: boolean;
  /**
   * An image name as in pictures, but with "-cover" added on the way: "pond-dawn" becomes
   * /uploads/channel-pond-dawn-cover.png, a different file from the post picture of that name.
   * Channels may share one, as the two with "kitchen-noon" do.
   */
  cover: string;
  /**
   * The owner is not listed, as ownership comes from owner. Team and followers are stored
   * separately, so a person can be in both, like the editors of the honey and the workshop
   * channels. The role of editor is enough to open, start and end broadcasts.
   */
  team?: Partial<Record<PersonKey, TeamRole>>;
  /**
   * Hearts and comments do not look at this list: they can come from people who do not follow the
   * channel, as some of the answers to the reading question do.
   */
  followers: PersonKey[];
  /**
   * The order here is free, because seeding sorts by hours, oldest first. A draft counts as 0
   * hours and is therefore written last, after the newest published post.
   */
  posts: DemoPost[];
  /**
   * Numbered from 0 in this order. The manual kinds name their products or services one by one,
   * and the names must match the stored ones to the letter, since they are looked up by equality.
   * The kind by category gives just the category, and the lists it lacks stay out of the stored
   * filter: {"category":"books"}.
   */
  showcases?: { title: string; kind: string; products?: string[]; services?: string[]; category?: string }[];
  /** The preacher with their journey and a broadcast, live now or in `hours`. */
  preacher?: Omit<PreacherProfile, "events"> & {
    /**
     * Ids and positions are left out because seeding derives both from the place in the array: the
     * second event gets id 2 and position 1. Inserting one in the middle renumbers those after it.
     * Unlike posts and stops, events have fixed calendar dates.
     */
    events: Omit<PreacherProfile["events"][number], "id" | "position">[];
  };
  /**
   * Stored in this order, which need not be by date: the winter school, 35 days back, comes last.
   * The status is taken as written and not worked out from days, so the two must be kept in
   * agreement by hand: past and current stops have negative days, future ones positive. City,
   * address and note become empty strings if absent.
   */
  route?: DemoStop[];
  /**
   * Without inHours the broadcast is dated 18 minutes back and started at once; with 28 it stays
   * scheduled until the team starts it. A running one is ended 24 hours after its start, and a
   * scheduled one that nobody starts is cancelled 24 hours after its planned time, here 52 hours
   * after seeding.
   */
  live?: { title: string; description: string; language: string; inHours?: number };
}

/** The date relative to today, the time in the local time zone. */
type DemoStop = Partial<RoadmapPoint> &
  Pick<RoadmapPoint, "title" | "status" | "timezone"> & { days: number; time: string };

/** One per day, newest first. */
const verses = [
  "Chapter 2 again tonight. We read four lines and stay with them for an hour. Bring the question that you are a little ashamed of: it is usually the best one.",
  "You may plant the tree. You may water it. The fruit was never part of the agreement.",
  "Somebody asked me yesterday how to begin. Begin with the page on which the book falls open.",
  "Arjuna puts his bow down before he is told anything. Perhaps that is why he can hear.",
  "A steady mind is not a still one. Watch the river: it keeps to its bed and moves all day.",
  "What time do you read? Tell us below. I collect the answers and will read them out on Sunday.",
  "The chariot has five horses and one driver. On some mornings I count six horses.",
  "Do your own work badly rather than another's well. I say this as a man who once tried to sing.",
  "Three words for the whole week: look, breathe, answer.",
  "He who sees friend and stranger alike has not lost his friends. He has lost his strangers.",
  "Class on Thursday begins at 7 pm. Ginger tea from half past six; the cups are where they always are.",
  "The lamp in a place without wind. Everybody likes the lamp. I ask you to think about the place.",
  "A child in the front row: 'If it was all a battle, who cooked?' We had no answer for ten minutes.",
  "To give up the work is easy. To give up the applause takes longer.",
  "Thirty years ago my teacher gave me this copy. The notes in the margin are his, the ink stain is mine.",
  "A leaf, a flower, a fruit, some water. Nobody is too poor for chapter 9.",
  "Whoever remembers at the end has practised in the middle.",
  "We do not read to finish. There is a shelf for finished books, and it is dusty.",
  "Anger comes from wanting, says chapter 2. Try it today in the queue, and report.",
  "Half of the room was new yesterday. Welcome. You do not need to know anything, and you may leave your shoes anywhere.",
  "Even a little of this frees one from great fear. I hold on to the word 'little'.",
  "Sanskrit of the day: 'sama', even. As in a level field, and as in a level voice.",
  "Rain in Mayapur, no current, eleven people and one candle. The best class of the year.",
  "If a verse makes you feel better than your neighbour, read it again.",
  "Welcome to this channel. One verse a day, read slowly, in the evening.",
];

/**
 * A conversation, so the order carries meaning. The last line speaks of forty-four answers, the
 * number of entries before it; adding or removing one means changing that text. The list hangs
 * below the verse at index 5, which is 3 + 5 * 24 = 123 hours old. Its 45 comments are spread over
 * that time, 123 / 46 or about 2.7 hours apart, so the last is about 2.7 hours old.
 */
const readingHours: [PersonKey, string][] = [
  ["grace", "5:30, before my shift. One page and a cup of tea."],
  ["vera", "Вечером, когда дети уснули. То есть в полночь."],
  ["daniel", "On the train to Paddington, standing."],
  ["arjun", "ब्रह्म मुहूर्त में, योग के बाद।"],
  ["emily", "Four in the afternoon. The library closes then, and I stay."],
  ["ilya", "Перед работой, пока клей сохнет."],
  ["priya", "दोपहर के खाने के बाद, दस मिनट।"],
  ["leela", "After the river."],
  ["anna", "Между парами, в коридоре у окна."],
  ["rohan", "सच कहूँ? सोने से पहले, मोबाइल पर।"],
  ["mikhail", "Зимой с шести утра, летом как пчёлы дадут."],
  ["maria", "По воскресеньям, зато сразу три часа."],
  ["sanjay", "Thank you all. Grace wins so far."],
  ["grace", "Is there a prize?"],
  ["sanjay", "Another page."],
  ["daniel", "Ha! I withdraw my candidacy."],
  ["emily", "I have a spare copy with large letters, if anybody needs one."],
  ["leela", "My neighbour does. I will write to you."],
  ["vera", "А я читаю вслух, и кот слушает."],
  ["ilya", "Кот молодец."],
  ["arjun", "मेरी गाय भी सुनती है।"],
  ["priya", "यह तो प्रतियोगिता हो गई!"],
  ["anna", "Можно ли слушать вместо чтения?"],
  ["sanjay", "Of course. It was sung long before it was printed."],
  ["anna", "Спасибо! Тогда по дороге домой."],
  ["rohan", "नए लोगों के लिए कौन-सा अध्याय आसान है?"],
  ["sanjay", "Twelve. It is short, and it is about love."],
  ["rohan", "बारह। लिख लिया।"],
  ["mikhail", "Подтверждаю: начинал с двенадцатой."],
  ["maria", "Я тоже. И до сих пор возвращаюсь."],
  ["grace", "We read 12 in our Sunday group next week. Come along, it is online."],
  ["daniel", "What time is that in London?"],
  ["grace", "Six in the evening, your time."],
  ["daniel", "I will bring biscuits and hold them up to the camera."],
  ["emily", "Cruel."],
  ["leela", "Sunrise here is at 6:52 today. I read at 6:53."],
  ["ilya", "Вот это точность."],
  ["vera", "Нарисую Лилу с книгой у реки, можно?"],
  ["leela", "Only if the river is larger than I am."],
  ["vera", "Договорились!"],
  ["priya", "कल से मैं भी सुबह पढ़ूँगी। सब गवाह हैं।"],
  ["arjun", "गवाह नंबर एक।"],
  ["rohan", "गवाह नंबर दो।"],
  ["anna", "Свидетель номер три!"],
  ["sanjay", "Forty-four answers. I read them all out tonight."],
];

/**
 * Keyed by index in verses, which is also the age in days, so 22 is the rainy class with its one
 * candle. A day without an entry gives undefined, and the post goes out as text. A new verse at
 * the top moves all the others by one, and these keys, like the day 10 of the booking below, have
 * to move along.
 */
const versePictures: Record<number, string[]> = {
  0: ["reading-night", "temple-night"],
  4: ["temple-dawn"],
  10: ["reading-dawn"],
  14: ["reading-night", "reading-dawn", "temple-dusk"],
  15: ["pond-dawn", "pond-noon"],
  22: ["temple-night"],
};

/**
 * The first channel's posts come from verses: index 0 is 3 hours old, index 1 is 27, and index 24,
 * the welcome, is 579 and pinned. The remainders vary the numbers without randomness, so each
 * seeding gives the same ones: hearts from 4 to 11, views from 60 to 149. Day 5 gets 4 + 25 % 8 =
 * 5 hearts and 60 + 185 % 90 = 65 views. The comments find their verse by "What time", so
 * rewording its opening would lose them.
 */
export const demoNews: DemoChannel[] = [
  {
    owner: "sanjay",
    title: "Gita in the evening",
    description: "One verse a day, read slowly. #gita #philosophy #sanskrit",
    isPublic: true,
    cover: "reading-night",
    team: { emily: "admin", daniel: "editor" },
    followers: ["vera", "grace", "arjun", "leela", "anna", "mikhail", "rohan"],
    posts: [
      ...verses.map((text, day) => ({
        text,
        hours: 3 + day * 24,
        pictures: versePictures[day],
        hearts: 4 + ((day * 5) % 8),
        views: 60 + ((day * 37) % 90),
        comments: text.startsWith("What time") ? readingHours : undefined,
        book: day === 10 ? "Questions on the Bhagavad-gita" : undefined,
        isPinned: day === verses.length - 1 ? (true as const) : undefined,
      })),
      { text: "Notes for Sunday: the field and the one who knows it." },
    ],
    showcases: [
      {
        title: "Ask and learn",
        kind: "manual_services",
        services: ["Questions on the Bhagavad-gita", "Sanskrit letters in four weeks"],
      },
      { title: "For your shelf", kind: "products_by_category", category: "books" },
    ],
    preacher: {
      bio: "Shyamananda Das met the Bhagavad-gita as a student of engineering, in a library where he had gone to keep out of the rain. Since then he has taught it for thirty years: in villages by the Ganga, in universities, and every evening on a roof in Mayapur. He answers questions with stories, and most stories with another question.",
      // Celebrated by the lunar calendar, so it differs from his passport.
      birthDate: "1962-09-03",
      birthPlace: "Ahmedabad",
      departureDate: "",
      organizationName: "ISKCON",
      events: [
        {
          title: "The first class, for four people",
          eventDate: "1994-11-02",
          description: "Two of them still come.",
        },
        {
          title: "Moved to Mayapur",
          eventDate: "2003-02-14",
          description: "With two bags, one of them books.",
        },
        {
          title: "A thousand evenings",
          eventDate: "2019-06-21",
          description: "The thousandth class in a row on the roof.",
        },
      ],
    },
    route: [
      {
        title: "Home: evenings on the roof",
        status: "current",
        city: "Mayapur",
        days: -6,
        time: "19:00",
        timezone: "Asia/Kolkata",
        latitude: 23.4232,
        longitude: 88.3882,
        note: "Every day at 7 pm. Come up by the blue stairs.",
      },
      {
        title: "Weekend of questions",
        status: "future",
        city: "Vrindavan",
        address: "Raman Reti, Vrindavan",
        days: 12,
        time: "11:30",
        timezone: "Asia/Kolkata",
        latitude: 27.5715,
        longitude: 77.6777,
        note: "Two days on chapter 12.",
      },
      {
        title: "Reading in the garden",
        status: "future",
        city: "London",
        address: "Soho Street 10",
        days: 40,
        time: "14:00",
        timezone: "Europe/London",
        note: "",
      },
      {
        title: "Winter school",
        status: "past",
        city: "Rishikesh",
        days: -35,
        time: "10:00",
        timezone: "Asia/Kolkata",
        note: "Thank you for the blankets.",
      },
    ],
    live: {
      title: "Chapter 2, slowly",
      description: "Four lines, your questions, and ginger tea.",
      language: "en",
    },
  },
  {
    owner: "mikhail",
    title: "Мёд и мриданга",
    description: "Пасека, киртан и баня под Новосибирском. #киртан #пасека #ретрит",
    isPublic: true,
    cover: "meadow-noon",
    team: { ilya: "editor" },
    followers: ["vera", "anna", "ilya", "maria", "sanjay"],
    posts: [
      {
        text: "Воскресный киртан начнётся в пять. Мридангу настроил, фисгармония отогревается у печки. Приходите раньше: нужно расставить скамейки и порезать яблоки.",
        hours: 0.13,
        pictures: ["music-dusk", "music-noon"],
        hearts: 9,
        views: 84,
        comments: [
          ["anna", "Буду! Привезу пирог."],
          ["mikhail", "Тогда начнём в полпятого."],
          ["vera", "А трансляция будет?"],
        ],
      },
      {
        text: "Последние банки липового. Собран в июле, без нагрева. К ноябрю загустел, как ему и положено.",
        hours: 26,
        pictures: ["meadow-noon", "meadow-dawn"],
        order: ["Сибирский липовый мёд, 1 кг", 1],
        hearts: 11,
        views: 203,
      },
      {
        text: "Учимся держать ритм. Двадцать минут в день, и через месяц руки сами помнят. Кто начинает с нуля, записывайтесь: первые занятия самые весёлые.",
        hours: 75,
        pictures: ["music-noon"],
        book: "Ритмы мриданги",
        hearts: 6,
        views: 97,
      },
      { text: "Пчёлы зимуют хорошо: приложил ухо к улью, гудят ровно.", hours: 170, hearts: 12, views: 151 },
    ],
    showcases: [
      {
        title: "С пасеки",
        kind: "manual_products",
        products: ["Сибирский липовый мёд, 1 кг", "Гречишный мёд, 500 г", "Мёд в сотах, 350 г"],
      },
    ],
    preacher: {
      bio: "Мукунда Дас держит пасеку и двадцать лет собирает людей на киртан. Говорит коротко, поёт долго.",
      birthDate: "",
      birthPlace: "Бердск",
      departureDate: "",
      organizationName: "Шри Гопинатх Гаудия",
      events: [
        {
          title: "Первый летний ретрит",
          eventDate: "2009-07-12",
          description: "Девять человек, одна палатка, дождь.",
        },
      ],
    },
    route: [
      {
        title: "Зимние вечера на пасеке",
        status: "current",
        city: "Novosibirsk",
        days: -20,
        time: "17:00",
        timezone: "Asia/Novosibirsk",
        latitude: 55.0302,
        longitude: 82.9204,
        note: "По воскресеньям в пять.",
      },
      {
        title: "Киртан на Урале",
        status: "future",
        city: "Yekaterinburg",
        days: 18,
        time: "18:00",
        timezone: "Asia/Yekaterinburg",
        latitude: 56.8389,
        longitude: 60.6057,
        note: "Остановлюсь у Ильи в мастерской.",
      },
    ],
    live: {
      title: "Воскресный киртан",
      description: "Поём вместе два часа, слова будут на экране.",
      language: "ru",
      inHours: 28,
    },
  },
  {
    owner: "vera",
    title: "Акварели Враджа Латы",
    description: "Рисую то, что увидела по дороге. #акварель #творчество",
    isPublic: true,
    cover: "pond-dawn",
    followers: ["grace", "anna", "leela", "daniel"],
    posts: [
      {
        text: "Новая серия: лотосы на рассвете. Розовый сделан из двух красок и одной ошибки.",
        hours: 0.66,
        pictures: ["pond-dawn", "pond-noon", "temple-dawn"],
        hearts: 12,
        views: 118,
        comments: [
          ["leela", "The river is larger than I am. Approved."],
          ["grace", "The second one, please, for my kitchen!"],
        ],
      },
      {
        text: "Открытки вернулись из печати. Шесть рассветов над Гангой, плотная бумага, конверты в подарок.",
        hours: 50,
        pictures: ["temple-dawn", "temple-dusk"],
        order: ["Открытки «Ганга на рассвете», 6 штук", 2],
        hearts: 8,
        views: 140,
      },
      { text: "Идея: рисовать двери храмов. Пока набросок, не публикую." },
    ],
    showcases: [
      {
        title: "Открытки и пряники",
        kind: "manual_products",
        products: ["Открытки «Ганга на рассвете», 6 штук", "Медовые пряники, 400 г"],
      },
      { title: "Порисуем вместе", kind: "manual_services", services: ["Акварель для спокойствия"] },
    ],
  },
  {
    owner: "vera",
    title: "Кухня для своих",
    description: "Рецепты и дежурства воскресной кухни.",
    isPublic: false,
    cover: "kitchen-noon",
    team: { maria: "admin" },
    followers: ["anna", "mikhail"],
    posts: [
      {
        text: "В воскресенье готовим гречневые оладьи на сто человек. Кто чистит яблоки?",
        hours: 20,
        pictures: ["kitchen-noon"],
        hearts: 3,
        views: 9,
        comments: [["anna", "Я чищу! И ещё двух подруг приведу."]],
      },
      {
        text: "Дежурства на январь висят на холодильнике. Холодильник передаёт привет.",
        hours: 120,
        hearts: 2,
        views: 12,
      },
    ],
  },
  {
    owner: "arjun",
    title: "यमुना की सुबह",
    description: "वृंदावन से योग, बाँसुरी और घाट की सेवा। #योग #सेवा #वृंदावन",
    isPublic: true,
    cover: "stillness-dusk",
    followers: ["priya", "rohan", "leela", "sanjay", "vera"],
    posts: [
      {
        text: "आज घाट पर कोहरा था और पानी बिल्कुल शांत। बारह सूर्य नमस्कार, फिर चाय। कल सुबह छह बजे फिर मिलते हैं।",
        hours: 5,
        pictures: ["stillness-dawn", "temple-dawn"],
        book: "सुबह का योग, यमुना के किनारे से",
        hearts: 10,
        views: 131,
        comments: [
          ["rohan", "कल पक्का आऊँगा, अलार्म लगा लिया।"],
          ["priya", "चाय के लिए भी जल्दी उठना पड़ेगा!"],
        ],
      },
      {
        text: "घाट की सफ़ाई में पिछले हफ़्ते तीस लोग आए। बीस बोरे प्लास्टिक कम। धन्यवाद!",
        hours: 55,
        pictures: ["temple-dusk"],
        hearts: 12,
        views: 176,
      },
      { text: "बाँसुरी का पहला सबक: फूँक नहीं, साँस।", hours: 130, hearts: 7, views: 88, book: "बाँसुरी की पहली धुन" },
    ],
    route: [
      {
        title: "रोज़ का योग",
        status: "current",
        city: "Vrindavan",
        days: -10,
        time: "06:00",
        timezone: "Asia/Kolkata",
        latitude: 27.5806,
        longitude: 77.7006,
        note: "केशी घाट, सुबह छह बजे।",
      },
    ],
  },
  {
    owner: "priya",
    title: "एकादशी की रसोई",
    description: "व्रत के दिन भी स्वाद से। #प्रसाद #एकादशी",
    isPublic: true,
    cover: "kitchen-noon",
    followers: ["arjun", "rohan", "vera", "emily", "grace"],
    posts: [
      {
        text: "साबूदाना खिचड़ी का राज़: रात भर भिगोना नहीं, बस तीन घंटे। मूँगफली मोटी कूटें और नींबू आखिर में।",
        hours: 9,
        pictures: ["kitchen-dusk", "kitchen-noon"],
        hearts: 9,
        views: 122,
        comments: [
          ["emily", "Can I use cashews? My grandson is allergic."],
          ["priya", "Yes! Roast them first."],
        ],
      },
      {
        text: "अगली एकादशी पर साथ पकाएँगे, अपनी-अपनी रसोई से। सूची बुकिंग के बाद भेजूँगी।",
        hours: 80,
        book: "एकादशी की रसोई: ऑनलाइन शाम",
        hearts: 6,
        views: 73,
      },
    ],
  },
  {
    owner: "leela",
    title: "River walks",
    description: "Before sunrise, without hurry. #meditation #vedanta",
    isPublic: true,
    cover: "hills-noon",
    followers: ["grace", "daniel", "emily", "sanjay", "arjun", "vera"],
    posts: [
      {
        text: "Fog up to the knees this morning. We walked by ear.",
        hours: 12,
        pictures: ["hills-noon", "stillness-dawn", "hills-dusk", "pond-noon"],
        hearts: 11,
        views: 96,
      },
      {
        text: "Ten quiet minutes are a whole practice. If you would like company in them, I keep a few places free each week.",
        hours: 62,
        pictures: ["stillness-dusk"],
        book: "Quiet breathing by the Ganga",
        hearts: 8,
        views: 105,
      },
      {
        text: "A visitor asked what I think about while I sit. Mostly breakfast. Then nothing. Then breakfast.",
        hours: 150,
        hearts: 12,
        views: 190,
      },
    ],
  },
  {
    owner: "ilya",
    title: "Мастерская Ветрова",
    description: "Дерево, рубанок и терпение. #ремесло #алтарь",
    isPublic: true,
    cover: "temple-dawn",
    team: { mikhail: "editor" },
    followers: ["vera", "mikhail", "anna", "maria"],
    posts: [
      {
        text: "Собираем алтарь своими руками: доски напилены, осталось место для двоих. Инструмент дам, стружку оставляете себе.",
        hours: 16,
        pictures: ["temple-dusk"],
        book: "Алтарь своими руками",
        hearts: 7,
        views: 68,
      },
      {
        text: "Подставка для книги держит её раскрытой, пока руки заняты чаем. Ясень, масло, без гвоздей.",
        hours: 98,
        pictures: ["reading-dawn"],
        order: ["Подставка для книги", 1],
        hearts: 9,
        views: 112,
      },
    ],
  },
];
