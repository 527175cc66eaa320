/*
 * Supplies the names, fasting rules and commemorations from which the calendar is put together,
 * each text in English, Russian and Hindi. A fast finds its name by the index of its lunar month
 * and the half of the moon, or in the separate pair for a leap month. Commemorations are kept by
 * lunar month and lunar day rather than by date; their two tables are flattened once, when the
 * module loads, and then matched against the computed lunar days. The keys of the rules and of the
 * greater fasts also serve as types in the calendar, so renaming one affects the code there.
 */
import type { Language } from "../core/texts";

/**
 * The order of the languages is fixed. All three are plain strings, so the compiler won't notice
 * two that are swapped. The English one also goes into the ids of events and passages, so changing
 * it changes those ids.
 */
export type Name = readonly [en: string, ru: string, hi: string];

/**
 * Turns the tuple into an object with the languages as keys and picks one: "ru" with the first
 * leap-month name gives "Падмини-экадаши". A new language needs a further place in Name and a key
 * here.
 */
export const sayName = (language: Language, [en, ru, hi]: Name): string => ({ en, ru, hi })[language];

/** The fasts of each lunar month, beginning with Chaitra: one in the bright half, one in the dark half. */
export const ekadashis: [bright: Name, dark: Name][] = [
  [
    ["Kamada Ekadashi", "Камада-экадаши", "कामदा एकादशी"],
    ["Varuthini Ekadashi", "Варутхини-экадаши", "वरूथिनी एकादशी"],
  ],
  [
    ["Mohini Ekadashi", "Мохини-экадаши", "मोहिनी एकादशी"],
    ["Apara Ekadashi", "Апара-экадаши", "अपरा एकादशी"],
  ],
  [
    ["Nirjala Ekadashi", "Нирджала-экадаши", "निर्जला एकादशी"],
    ["Yogini Ekadashi", "Йогини-экадаши", "योगिनी एकादशी"],
  ],
  [
    ["Shayani Ekadashi", "Шаяни-экадаши", "शयनी एकादशी"],
    ["Kamika Ekadashi", "Камика-экадаши", "कामिका एकादशी"],
  ],
  [
    ["Pavitropana Ekadashi", "Павитропана-экадаши", "पवित्रोपना एकादशी"],
    ["Annada Ekadashi", "Аннада-экадаши", "अन्नदा एकादशी"],
  ],
  [
    ["Parshva Ekadashi", "Паршва-экадаши", "पार्श्व एकादशी"],
    ["Indira Ekadashi", "Индира-экадаши", "इन्दिरा एकादशी"],
  ],
  [
    ["Pashankusha Ekadashi", "Пашанкуша-экадаши", "पाशांकुशा एकादशी"],
    ["Rama Ekadashi", "Рама-экадаши", "रमा एकादशी"],
  ],
  [
    ["Utthana Ekadashi", "Уттхана-экадаши", "उत्थान एकादशी"],
    ["Utpanna Ekadashi", "Утпанна-экадаши", "उत्पन्ना एकादशी"],
  ],
  [
    ["Mokshada Ekadashi", "Мокшада-экадаши", "मोक्षदा एकादशी"],
    ["Saphala Ekadashi", "Сапхала-экадаши", "सफला एकादशी"],
  ],
  [
    ["Putrada Ekadashi", "Путрада-экадаши", "पुत्रदा एकादशी"],
    ["Shat-tila Ekadashi", "Шат-тила-экадаши", "षट्तिला एकादशी"],
  ],
  [
    ["Bhaimi Ekadashi", "Бхаими-экадаши", "भैमी एकादशी"],
    ["Vijaya Ekadashi", "Виджая-экадаши", "विजया एकादशी"],
  ],
  [
    ["Amalaki Ekadashi", "Амалаки-экадаши", "आमलकी एकादशी"],
    ["Papamochani Ekadashi", "Папамочани-экадаши", "पापमोचनी एकादशी"],
  ],
];

/** The fasts of the leap month. */
export const extraEkadashis: [bright: Name, dark: Name] = [
  ["Padmini Ekadashi", "Падмини-экадаши", "पद्मिनी एकादशी"],
  ["Parama Ekadashi", "Парама-экадаши", "परमा एकादशी"],
];

/** The greater fasts: lunar days of unusual length move the fast to the twelfth lunar day or extend it there. */
export const mahadvadashis = {
  unmilani: ["Unmilani Mahadvadashi", "Унмилани-махадвадаши", "उन्मीलनी महाद्वादशी"],
  vyanjuli: ["Vyanjuli Mahadvadashi", "Вьянджули-махадвадаши", "व्यञ्जुली महाद्वादशी"],
  trisprisha: ["Trisprisha Mahadvadashi", "Трисприша-махадвадаши", "त्रिस्पृशा महाद्वादशी"],
  pakshavardhini: ["Pakshavardhini Mahadvadashi", "Пакшавардхини-махадвадаши", "पक्षवर्धिनी महाद्वादशी"],
} satisfies Record<string, Name>;

/** The rules for fasting. */
export const fastRules = {
  ekadashi: [
    "No grains, beans or peas from sunrise until the parana of the next day.",
    "Без зерновых, бобовых и гороха: от восхода до параны на следующий день.",
    "सूर्योदय से अगले दिन के पारण तक अन्न और दालें नहीं।",
  ],
  noon: [
    "Fast until noon, then a feast.",
    "Пост до полудня, затем праздничный обед.",
    "दोपहर तक उपवास, फिर प्रसाद।",
  ],
  sunset: ["Fast until sunset.", "Пост до захода солнца.", "सूर्यास्त तक उपवास।"],
  moonrise: ["Fast until moonrise.", "Пост до восхода луны.", "चन्द्रोदय तक उपवास।"],
  none: [
    "A day of remembrance: readings, kirtan and prasadam. No fast.",
    "День памяти: чтения, киртан и прасад. Поста нет.",
    "स्मरण का दिन: पाठ, कीर्तन और प्रसाद। उपवास नहीं।",
  ],
  midnight: ["Fast until midnight.", "Пост до полуночи.", "मध्यरात्रि तक उपवास।"],
} satisfies Record<string, Name>;

/**
 * A commemoration as the calendar looks it up. Month and lunar day are both compared exactly, so
 * an entry outside 0 to 11 or 1 to 30 would never appear.
 */
interface Commemoration {
  /** 0 for Chaitra. Months begin at new moon. */
  month: number;
  /** 1 to 15 while the moon waxes, 16 to 30 while it wanes. */
  lunarDay: number;
  /**
   * Just two of the calendar's four event types: the other two belong to fasts computed from the
   * sky. The app is given appearances with a higher priority than disappearances.
   */
  eventType: "appearance" | "disappearance";
  name: Name;
  /**
   * Chooses the note shown with the day. Even a rule such as "noon" gives the observance no fast
   * times, so no reminder is sent for it.
   */
  rule: keyof typeof fastRules;
}

/**
 * The compact form in which the tables are written: the lunar day, three names and perhaps a rule.
 * The rule comes last so that it can be left out, which means "none". The month isn't written in
 * the entry but follows from the position of its list.
 */
type Entry = [lunarDay: number, ...name: Name, rule?: keyof typeof fastRules];

/**
 * The position of each inner list is its month, so the two empty ones must stay: without them
 * everything after would move to an earlier month. Days of the waning moon count on from 15, so
 * the eighth after full moon is 23, as for Krishna Janmashtami in month 4. Two entries may share a
 * day, like the two on day 12 of month 5; both are then listed.
 */
const appearances: Entry[][] = [
  [
    [9, "Rama Navami", "Рама-навами", "राम नवमी", "sunset"],
    [30, "Gadadhara Pandita", "Гададхара Пандит", "गदाधर पण्डित"],
  ],
  [
    [9, "Sita Devi", "Сита Деви", "सीता देवी"],
    [14, "Nrisimha Chaturdashi", "Нрисимха-чатурдаши", "नृसिंह चतुर्दशी", "sunset"],
    [27, "Vrindavana Dasa Thakura", "Вриндаван Дас Тхакур", "वृंदावन दास ठाकुर"],
  ],
  [],
  [],
  [
    [15, "Lord Balarama", "Господь Баларама", "श्री बलराम पूर्णिमा", "noon"],
    [23, "Krishna Janmashtami", "Кришна-джанмаштами", "कृष्ण जन्माष्टमी", "midnight"],
    [24, "Srila Prabhupada", "Шрила Прабхупада", "श्रील प्रभुपाद", "noon"],
  ],
  [
    [8, "Radhashtami", "Радхаштами", "राधाष्टमी", "noon"],
    [12, "Vamana Dvadashi", "Вамана-двадаши", "वामन द्वादशी"],
    [12, "Jiva Gosvami", "Джива Госвами", "जीव गोस्वामी"],
    [13, "Bhaktivinoda Thakura", "Бхактивинода Тхакур", "भक्तिविनोद ठाकुर", "noon"],
  ],
  [
    [10, "Madhvacharya", "Мадхвачарья", "मध्वाचार्य"],
    [23, "Radha-kunda", "Радха-кунда", "राधा कुण्ड"],
  ],
  [[15, "Nimbarkacharya", "Нимбаркачарья", "निम्बार्काचार्य"]],
  [[11, "Gita Jayanti", "Гита-джаянти", "गीता जयन्ती"]],
  [[20, "Gopala Bhatta Gosvami", "Гопала Бхатта Госвами", "गोपाल भट्ट गोस्वामी"]],
  [
    [7, "Advaita Acharya", "Адвайта Ачарья", "अद्वैत आचार्य", "noon"],
    [12, "Varaha Dvadashi", "Вараха-двадаши", "वराह द्वादशी"],
    [13, "Nityananda Trayodashi", "Нитьянанда-трайодаши", "नित्यानन्द त्रयोदशी", "noon"],
    [15, "Narottama Dasa Thakura", "Нароттам Дас Тхакур", "नरोत्तम दास ठाकुर"],
    [20, "Bhaktisiddhanta Sarasvati", "Бхактисиддханта Сарасвати", "भक्तिसिद्धान्त सरस्वती", "noon"],
  ],
  [
    [15, "Gaura Purnima", "Гаура-пурнима", "गौर पूर्णिमा", "moonrise"],
    [23, "Shrivasa Pandita", "Шриваса Пандит", "श्रीवास पण्डित"],
  ],
];

/**
 * Built like the appearances, with one list for each of the twelve months. The same person may
 * stand in both tables under the same name, and only the event type tells the two days apart. Day
 * 30 is the new moon that closes a month, so an entry for it belongs to the month that is ending,
 * not to the one that begins.
 */
const disappearances: Entry[][] = [
  [[22, "Abhirama Thakura", "Абхирам Тхакур", "अभिराम ठाकुर"]],
  [[20, "Ramananda Raya", "Рамананда Рай", "रामानन्द राय"]],
  [
    [10, "Baladeva Vidyabhushana", "Баладева Видьябхушана", "बलदेव विद्याभूषण"],
    [16, "Shyamananda Prabhu", "Шьямананда Прабху", "श्यामानन्द प्रभु"],
    [30, "Gadadhara Pandita", "Гададхара Пандит", "गदाधर पण्डित"],
    [30, "Bhaktivinoda Thakura", "Бхактивинода Тхакур", "भक्तिविनोद ठाकुर", "noon"],
  ],
  [
    [2, "Svarupa Damodara Gosvami", "Сварупа Дамодара Госвами", "स्वरूप दामोदर गोस्वामी"],
    [15, "Sanatana Gosvami", "Санатана Госвами", "सनातन गोस्वामी"],
    [20, "Gopala Bhatta Gosvami", "Гопала Бхатта Госвами", "गोपाल भट्ट गोस्वामी"],
    [23, "Lokanatha Gosvami", "Локанатха Госвами", "लोकनाथ गोस्वामी"],
  ],
  [
    [12, "Rupa Gosvami", "Рупа Госвами", "रूप गोस्वामी"],
    [12, "Gauridasa Pandita", "Гауридас Пандит", "गौरीदास पण्डित"],
  ],
  [[14, "Haridasa Thakura", "Харидас Тхакур", "हरिदास ठाकुर"]],
  [
    [12, "Raghunatha Dasa Gosvami", "Рагхунатха Дас Госвами", "रघुनाथ दास गोस्वामी"],
    [12, "Raghunatha Bhatta Gosvami", "Рагхунатха Бхатта Госвами", "रघुनाथ भट्ट गोस्वामी"],
    [12, "Krishnadasa Kaviraja", "Кришнадас Кавирадж", "कृष्णदास कविराज"],
    [20, "Narottama Dasa Thakura", "Нароттам Дас Тхакур", "नरोत्तम दास ठाकुर"],
  ],
  [
    [4, "Srila Prabhupada", "Шрила Прабхупада", "श्रील प्रभुपाद", "noon"],
    [8, "Shrinivasa Acharya", "Шриниваса Ачарья", "श्रीनिवास आचार्य"],
    [26, "Narahari Sarakara", "Нарахари Саракар", "नरहरि सरकार"],
  ],
  [
    [19, "Bhaktisiddhanta Sarasvati", "Бхактисиддханта Сарасвати", "भक्तिसिद्धान्त सरस्वती", "noon"],
    [26, "Devananda Pandita", "Девананда Пандит", "देवानन्द पण्डित"],
  ],
  [
    [3, "Jiva Gosvami", "Джива Госвами", "जीव गोस्वामी"],
    [21, "Jayadeva Gosvami", "Джаядева Госвами", "जयदेव गोस्वामी"],
  ],
  [
    [5, "Vishvanatha Chakravarti", "Вишванатха Чакраварти", "विश्वनाथ चक्रवर्ती"],
    [9, "Madhvacharya", "Мадхвачарья", "मध्वाचार्य"],
    [10, "Ramanujacharya", "Рамануджачарья", "रामानुजाचार्य"],
  ],
  [[12, "Madhavendra Puri", "Мадхавендра Пури", "माधवेन्द्र पुरी"]],
];

/**
 * Writes out what the tables leave implicit: the month from the position of the list, the event
 * type from the argument and the rule "none" where it is missing. The second entry of list 4 in
 * the appearances becomes month 4, lunar day 23, "appearance", with its three names and the rule
 * "midnight".
 */
const read = (eventType: Commemoration["eventType"], months: Entry[][]): Commemoration[] =>
  months.flatMap((entries, month) =>
    entries.map(([lunarDay, en, ru, hi, rule = "none"]) => ({
      month,
      lunarDay,
      eventType,
      name: [en, ru, hi],
      rule,
    })),
  );

/**
 * One flat list, searched in full for each lunar day that begins, so the order of entries in the
 * tables isn't important for finding them. The calendar passes over the list in a leap month, so a
 * commemoration is kept in the ordinary month of the same name and doesn't come twice.
 */
export const commemorations = [...read("appearance", appearances), ...read("disappearance", disappearances)];
