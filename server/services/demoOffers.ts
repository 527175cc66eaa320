/*
 * Provides sample services in English, Hindi and Russian as plain data, built once when the module
 * loads. Weekly hours are made by open from short strings such as "09:00-13:00", and four ready
 * schedules serve several entries. Services at fixed dates mostly start from the seminar fields
 * and give their times relative to the present, as a weekday or a number of days ahead, so that no
 * calendar day in the data can grow old. Since entries share schedule objects, whoever reads the
 * list must copy a schedule before changing it.
 */
import type { DaySchedule, ServiceTariff, ServiceWeeklySchedule, WeekDay } from "features/services";
import type { PersonKey } from "../seeds/people";
import type { Offer } from "./offers";

/**
 * Only owner, title and tariffs are required; other fields of an offer may be left out, and
 * whoever reads the list has to cope with that. The three ways to give times are optional too, and
 * an entry may have none of them: the morning kirtan by the Yamuna has no date yet, as its
 * description says.
 */
interface DemoOffer extends Partial<Offer> {
  /**
   * A key into the seeded people, not a user id, so it has to be resolved to an account before the
   * offer can be stored. The same person may own several entries, as sanjay does, so the key
   * doesn't identify an offer.
   */
  owner: PersonKey;
  /**
   * Written in the language that the entry names in its language field, like the description and
   * the names of the tariffs. An edit should keep them all in one language.
   */
  title: string;
  /**
   * Each entry has at least one tariff, with a name and a price; a price of 0 means free. Where
   * there are several, all but one say isDefault: false, and the one that doesn't mention it is
   * meant as the default. Keep it at exactly one when adding a tariff. The duration may be
   * missing, but the entries at fixed dates all give it, because the length of such a session is
   * taken from its tariff.
   */
  tariffs: Partial<ServiceTariff>[];
  /** Missing for services at fixed dates. */
  week?: ServiceWeeklySchedule;
  /** The start time on the next three Sundays. */
  sundays?: string;
  /** Other fixed dates: once in so many days, or weekly on a weekday, 0 for Sunday. */
  dates?: { time: string; inDays?: number; weekDay?: number; isCancelled?: true }[];
  /**
   * Whole numbers, here 4 or 5, with one to five of them in an entry. Entries without the field
   * have none, so the list also shows what a service without stars looks like.
   */
  stars?: number[];
}

/**
 * Monday has to come first and the weekend last, because the two lists below are cut out by
 * position. These positions are not the numbers used for weekDay in dates, which count from Sunday
 * as 0: Thursday is 4 there but has index 3 here. The names also become the keys of weeklySlots.
 */
const everyDay: WeekDay[] = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
/**
 * Positions 0 to 4, Monday to Friday; slice leaves out the end index.
 */
const workdays = everyDay.slice(0, 5);
/**
 * The rest from position 5, Saturday and Sunday. Together with workdays it covers the week without
 * overlap.
 */
const weekend = everyDay.slice(5);

/** The same opening hours on each of these days; the others are free. */
function open(days: WeekDay[], slotDuration: number, breakBetween: number, ...windows: string[]) {
  // One slot for each window, in the order given. "09:00-13:00" and "14:00-21:00" make two slots
  // with a free hour between them. Nothing is sorted or checked for overlap, so the caller has to
  // pass windows in order and apart.
  const slots = windows.map((window) => {
    // A window is two times joined by a single dash, without spaces, since nothing is trimmed. The
    // empty defaults satisfy the type checker; a window without a dash would pass unnoticed with
    // an empty end time.
    const [startTime = "", endTime = ""] = window.split("-");
    return { startTime, endTime };
  });
  // A day off gets the same slots as an open one and differs only in enabled, so a reader must
  // look at that flag and not at whether slots is empty. All seven days refer to one and the same
  // array: changing the slots of Monday in place would change those of the other days too.
  const day = (name: WeekDay): DaySchedule => ({ enabled: days.includes(name), slots });
  // All seven days are present as keys, so a lookup by name finds an entry even for a day off.
  // slotDuration and breakBetween are in minutes, like the durations of the tariffs, and apply to
  // every window of the week. maxBookingsPerDay is named but undefined, which sets no daily limit
  // in these schedules.
  return {
    weeklySlots: Object.fromEntries(everyDay.map((name) => [name, day(name)])),
    slotDuration,
    breakBetween,
    maxBookingsPerDay: undefined,
  };
}

/**
 * Five hours hold four sessions of 60 minutes with breaks of 15: 4 × 60 + 3 × 15 = 285 of 300
 * minutes.
 */
const mornings = open(workdays, 60, 15, "07:00-12:00");
/**
 * Four and a half hours hold three such sessions, 210 of 270 minutes; a fourth would need 285.
 * Several entries use this object with tariffs of 45 minutes, which is allowed because a tariff
 * may be shorter than the slot.
 */
const evenings = open(everyDay, 60, 15, "17:00-21:30");
/**
 * Without breaks, the windows hold four and seven sessions of an hour. The gap from 13:00 to 14:00
 * comes from having two windows, not from breakBetween.
 */
const fullDays = open(everyDay, 60, 0, "09:00-13:00", "14:00-21:00");
/**
 * Slots of 90 minutes with breaks of 30: four of them take 4 × 90 + 3 × 30 = 450 of the 480
 * minutes. The longer slot leaves room for the 90-minute baking lesson, while the other entries
 * using it name no duration.
 */
const weekends = open(weekend, 90, 30, "10:00-18:00");
/**
 * Takes the bare name: "yoga" gives /uploads/service-yoga.png. An image has to exist under that
 * path for each name used below, because nothing here checks it. Several entries share a picture,
 * so replacing one image changes all of them, and some entries have no picture at all.
 */
const picture = (name: string) => `/uploads/service-${name}.png`;
/**
 * A string containing JSON, not an array, and so is formats in the seminar fields below. Keep the
 * double quotes inside, or it can't be parsed. Entries that leave formats out rely on whatever the
 * reader of the list fills in.
 */
const severalFormats = '["individual","group"]';
/**
 * Spread at the top of an entry, so that fields written after it win: the Thursday class replaces
 * "fixed" with "live" this way. Placed last, it would overwrite them instead. The meeting for
 * guests of the summer retreat writes the same three values out by itself, so a change here
 * doesn't reach it.
 */
const seminar = { category: "spirituality", formats: '["event","group"]', scheduleType: "fixed" };

/** The catalogue shows the newest first, so the best examples come last. */
export const demoOffers: DemoOffer[] = [
  {
    ...seminar,
    owner: "grace",
    title: "Sunday circle: one chapter, many voices",
    description: "We read aloud in turns, in whatever accent you have. No preparation, plenty of tea.",
    language: "en",
    coverImageUrl: picture("talk"),
    channel: "zoom",
    tariffs: [{ name: "A seat", price: 0, durationMinutes: 90 }],
    dates: [
      { time: "18:00", weekDay: 0 },
      { time: "18:00", inDays: 2, isCancelled: true },
    ],
  },
  {
    ...seminar,
    owner: "arjun",
    title: "यमुना के किनारे भोर का कीर्तन",
    description: "नाव, मृदंग और सूर्योदय। दिन मौसम देखकर तय होगा; चैनल से जुड़ जाइए, हम बता देंगे।",
    language: "hi",
    coverImageUrl: picture("drum"),
    channel: "offline",
    tariffs: [{ name: "एक स्थान", price: 0, durationMinutes: 120 }],
  },
  {
    ...seminar,
    owner: "sanjay",
    title: "Reading in the garden",
    description: "An afternoon on chapter 9 under the plane trees. Bring a blanket, and somebody who doubts.",
    language: "en",
    coverImageUrl: picture("path"),
    channel: "offline",
    offlineAddress: "Soho Street 10, London",
    tariffs: [{ name: "A place on the grass", price: 0, durationMinutes: 180 }],
    dates: [{ time: "17:00", inDays: 40 }],
  },
  {
    ...seminar,
    owner: "sanjay",
    title: "Weekend of questions",
    description:
      "Two days on chapter 12 in Vrindavan. Mornings are for reading, evenings for whatever you ask.",
    language: "en",
    coverImageUrl: picture("fire"),
    channel: "offline",
    offlineAddress: "Raman Reti, Vrindavan",
    offlineLat: 27.5715,
    offlineLng: 77.6777,
    tariffs: [{ name: "Both days, with meals", price: 90, durationMinutes: 480 }],
    dates: [{ time: "09:00", inDays: 12 }],
  },
  {
    ...seminar,
    owner: "sanjay",
    title: "Thursday class: the Gita from the first line",
    description: "For those who have never opened it, and for those who never got past the chariots.",
    language: "en",
    coverImageUrl: picture("books"),
    channel: "youtube",
    channelLink: "https://gita.example/thursday",
    scheduleType: "live",
    tariffs: [{ name: "One evening", price: 0, durationMinutes: 60 }],
    dates: [{ time: "19:00", weekDay: 4 }],
  },
  {
    owner: "emily",
    title: "Which book next?",
    description: "Tell me what you loved and what you left half-read. You leave with a list of five.",
    category: "education",
    language: "en",
    coverImageUrl: picture("books"),
    tariffs: [{ name: "A short talk", price: 0, durationMinutes: 30 }],
    week: open(workdays, 30, 0, "16:00-18:00"),
  },
  {
    owner: "rohan",
    title: "हिन्दी में बातचीत का अभ्यास",
    description: "चाय, क्रिकेट और फ़िल्मों पर आराम से बातें। गलतियों का स्वागत है।",
    category: "education",
    language: "hi",
    tariffs: [{ name: "एक बातचीत", price: 40, durationMinutes: 45 }],
    week: evenings,
  },
  {
    owner: "anna",
    title: "Первый веганский пирог",
    description: "Печём вместе по видеосвязи: тесто без яиц и масла, начинка из того, что есть дома.",
    category: "health",
    language: "ru",
    coverImageUrl: picture("kitchen"),
    tariffs: [{ name: "Один пирог", price: 70, durationMinutes: 90 }],
    week: weekends,
    stars: [5, 4],
  },
  {
    owner: "daniel",
    title: "Photographs of your altar or kirtan",
    description: "How to take warm, quiet pictures in dim light, with the phone you already have.",
    category: "other",
    language: "en",
    tariffs: [{ name: "One lesson", price: 85 }],
    week: evenings,
  },
  {
    owner: "mikhail",
    title: "Мёд и здоровье: с чего начать",
    description: "Какой мёд кому подходит, как отличить настоящий и чем поддержать себя зимой.",
    category: "health",
    language: "ru",
    coverImageUrl: picture("herbs"),
    tariffs: [{ name: "Консультация", price: 60, durationMinutes: 45 }],
    week: mornings,
    stars: [5],
  },
  {
    owner: "leela",
    title: "Vedanta for beginners",
    description: "One verse, one hour, and as many questions as you like.",
    category: "spirituality",
    language: "en",
    coverImageUrl: picture("books"),
    tariffs: [{ name: "One verse", price: 50 }],
    week: mornings,
    stars: [5, 5, 4],
  },
  {
    owner: "arjun",
    title: "बाँसुरी की पहली धुन",
    description: "साँस, उँगलियाँ और एक सरल भजन। बाँसुरी न हो तो चुनने में मदद करूँगा।",
    category: "education",
    language: "hi",
    tariffs: [{ name: "एक पाठ", price: 60, durationMinutes: 45 }],
    week: evenings,
    stars: [5, 5],
  },
  {
    owner: "ilya",
    title: "Алтарь своими руками",
    description: "Подскажу породу дерева, размеры и крепёж, разберём ваш чертёж. Приходите с рулеткой.",
    category: "other",
    language: "ru",
    tariffs: [{ name: "Разбор проекта", price: 90 }],
    week: weekends,
  },
  {
    owner: "sanjay",
    title: "Sanskrit letters in four weeks",
    description: "Read your first verse aloud after a month. Two short lessons a week, homework included.",
    category: "education",
    language: "en",
    coverImageUrl: picture("books"),
    tariffs: [
      { name: "Trial lesson", price: 30, durationMinutes: 30, isDefault: false },
      { name: "Four weeks", price: 280, durationMinutes: 45, sessionsCount: 8 },
    ],
    week: mornings,
    stars: [5, 4, 5],
  },
  {
    owner: "priya",
    title: "भरतनाट्यम: पहला कदम",
    description: "नमस्कार, ताल और हाथों की पहली मुद्राएँ। उम्र और अनुभव की कोई शर्त नहीं।",
    category: "other",
    language: "hi",
    tariffs: [{ name: "एक कक्षा", price: 75 }],
    week: weekends,
    stars: [5],
  },
  {
    owner: "vera",
    title: "Акварель для спокойствия",
    description: "Час у воды и бумаги. Рисуем один цветок и никуда не спешим.",
    category: "psychology",
    language: "ru",
    tariffs: [{ name: "Один цветок", price: 65 }],
    week: evenings,
    stars: [5, 5, 5],
  },
  {
    owner: "mikhail",
    title: "Ритмы мриданги",
    description: "От первого удара до бхаджана, который можно вести на воскресной программе.",
    category: "education",
    language: "ru",
    coverImageUrl: picture("drum"),
    formats: severalFormats,
    tariffs: [
      { name: "Один урок", price: 80 },
      { name: "Месяц", price: 280, sessionsCount: 4, isDefault: false },
    ],
    week: evenings,
    stars: [5, 5, 4],
  },
  {
    owner: "rohan",
    title: "नए शहर में पहला महीना",
    description: "घर, काम और मित्र: क्या पहले, क्या बाद में। मैं अभी-अभी इसी रास्ते से गुज़रा हूँ।",
    category: "coaching",
    language: "hi",
    coverImageUrl: picture("path"),
    tariffs: [{ name: "एक घंटा", price: 55 }],
    week: evenings,
  },
  {
    owner: "arjun",
    title: "सुबह का योग, यमुना के किनारे से",
    description:
      "सूर्योदय के साथ पैंतालीस मिनट: खिंचाव, सूर्य नमस्कार और शांत श्वास। घर से वीडियो पर, या वृंदावन में साथ में।\n\nचटाई और थोड़ा पानी पास रखें।",
    category: "health",
    language: "hi",
    coverImageUrl: picture("yoga"),
    formats: severalFormats,
    tariffs: [
      { name: "एक सुबह", price: 50, durationMinutes: 45 },
      { name: "दस सुबहें", price: 420, durationMinutes: 45, sessionsCount: 10, isDefault: false },
    ],
    week: open(everyDay, 45, 15, "06:00-10:00"),
    stars: [5, 5, 5, 4],
  },
  {
    owner: "grace",
    title: "A calm hour for tired helpers",
    description:
      "For nurses, parents and everyone who looks after others. We talk, breathe, and find one small thing to change this week.\n\nI have worked on wards for eleven years. This is no therapy, but a good place to begin.",
    category: "psychology",
    language: "en",
    coverImageUrl: picture("talk"),
    tariffs: [
      { name: "First talk", price: 40, durationMinutes: 30, isDefault: false },
      { name: "A full hour", price: 95 },
    ],
    week: open(everyDay, 60, 30, "18:00-22:30"),
    stars: [5, 5, 4],
  },
  {
    owner: "vera",
    title: "Воскресная кухня: прасад на сто человек",
    description:
      "Меню, закупка, котлы и порядок на кухне. Разберём ваш праздник по часам, чтобы в день программы все улыбались, а вы успели на киртан. Подскажу и меню на экадаши.",
    category: "coaching",
    language: "ru",
    coverImageUrl: picture("kitchen"),
    tariffs: [{ name: "План праздника", price: 150, durationMinutes: 90 }],
    week: open(workdays, 90, 30, "11:00-20:00"),
    stars: [5, 5],
  },
  {
    owner: "priya",
    title: "एकादशी की रसोई: ऑनलाइन शाम",
    description:
      "डेढ़ घंटे में बिना अनाज के तीन व्यंजन, अपनी ही रसोई में। मैं साथ में पकाती हूँ और प्रश्नों के उत्तर देती हूँ।\n\nसामग्री की सूची एक दिन पहले भेजती हूँ।",
    category: "health",
    language: "hi",
    coverImageUrl: picture("kitchen"),
    formats: severalFormats,
    tariffs: [
      { name: "एक शाम", price: 90, durationMinutes: 90 },
      { name: "तीन एकादशियाँ", price: 240, durationMinutes: 90, sessionsCount: 3, isDefault: false },
    ],
    week: open(everyDay, 90, 30, "16:00-21:30"),
    stars: [5, 4, 5, 5],
  },
  {
    owner: "leela",
    title: "Quiet breathing by the Ganga",
    description:
      "Forty minutes before the day begins. We sit, count breaths and let the river do the rest.\n\nJoin from anywhere: a chair and a quiet corner are enough.",
    category: "spirituality",
    language: "en",
    coverImageUrl: picture("yoga"),
    tariffs: [{ name: "One morning", price: 45, durationMinutes: 45 }],
    week: open(everyDay, 45, 15, "05:00-09:00"),
    stars: [5, 5, 5],
  },
  {
    owner: "ilya",
    title: "Хатха-йога для усталой спины",
    description:
      "Неспешные занятия для тех, кто много сидит или носит тяжёлое. Начинаем с дыхания, заканчиваем отдыхом, на следующий день ничего не болит.\n\nЗанимаемся в Екатеринбурге, в мастерской с тёплым полом.",
    category: "health",
    language: "ru",
    coverImageUrl: picture("yoga"),
    channel: "offline",
    offlineAddress: "Екатеринбург, улица Мамина-Сибиряка, 10",
    offlineLat: 56.8452,
    offlineLng: 60.6176,
    formats: severalFormats,
    tariffs: [
      { name: "Первое занятие", price: 0, isDefault: false },
      { name: "Одно занятие", price: 80 },
      { name: "Восемь занятий", price: 520, sessionsCount: 8, isDefault: false },
    ],
    week: open(everyDay, 60, 30, "08:00-12:00", "17:00-21:00"),
    stars: [5, 5, 4, 5, 5],
  },
  {
    owner: "sanjay",
    title: "Questions on the Bhagavad-gita",
    description:
      "Thirty years of teaching, and still no question twice. Bring a verse, a doubt or a decision you have to make.\n\nWe read the verse together, look at each word, and see what it asks of us today.",
    category: "spirituality",
    language: "en",
    coverImageUrl: picture("books"),
    channel: "zoom",
    tariffs: [
      { name: "One question", price: 35, durationMinutes: 30, isDefault: false },
      { name: "An hour of study", price: 60 },
    ],
    week: fullDays,
    stars: [5, 5, 5, 5],
  },
  {
    owner: "mikhail",
    title: "Летний ретрит с киртаном: встреча для гостей",
    description:
      "Рассказываю о пасеке, бане и трёх днях киртана: как добраться, что взять, где спать. Покажу поляну и отвечу на вопросы.",
    category: "spirituality",
    language: "ru",
    coverImageUrl: picture("drum"),
    channel: "youtube",
    formats: '["event","group"]',
    scheduleType: "fixed",
    tariffs: [{ name: "Место на встрече", price: 0, durationMinutes: 90 }],
    sundays: "19:00",
    stars: [5, 4],
  },
  {
    owner: "arjun",
    title: "घर की शांति के लिए यज्ञ",
    description:
      "वृंदावन के पुजारियों के साथ छोटा अग्नि यज्ञ, आपके परिवार के नाम से। वीडियो पर साथ बैठिए, मंत्र अर्थ सहित सुनिए।",
    category: "yagya",
    language: "hi",
    coverImageUrl: picture("fire"),
    tariffs: [
      { name: "पारिवारिक यज्ञ", price: 210 },
      { name: "बड़ा यज्ञ", price: 510, durationMinutes: 120, isDefault: false },
    ],
    week: open(everyDay, 60, 60, "07:00-13:00"),
    stars: [5, 5, 5],
  },
  {
    owner: "leela",
    title: "Your birth chart, read with care",
    description:
      "What the chart says about your gifts, your work and the year ahead, in plain words and without fear.\n\nPlease write the day, hour and place of your birth into the note when you book.",
    category: "astrology",
    language: "en",
    coverImageUrl: picture("sky"),
    tariffs: [
      { name: "First reading", price: 120 },
      { name: "The year ahead", price: 200, durationMinutes: 90, isDefault: false },
    ],
    week: open(everyDay, 60, 30, "10:00-20:00"),
    stars: [5, 5, 4, 5],
  },
  {
    owner: "maria",
    title: "Личная консультация: свой путь в практике",
    description:
      "Час с наставником команды Selvara. Посмотрим, как устроен ваш день, что помогает, а что мешает, и составим простой план на месяц.\n\nПодойдёт и тем, кто только начинает, и тем, кто устал и хочет вернуться.",
    category: "coaching",
    language: "ru",
    coverImageUrl: picture("path"),
    isSelvara: true,
    tariffs: [
      { name: "Знакомство", price: 60, durationMinutes: 30, isDefault: false, maxBonusQmxPercent: 50 },
      { name: "Личная консультация", price: 120, maxBonusQmxPercent: 30 },
      {
        name: "Месяц вместе",
        price: 400,
        sessionsCount: 4,
        isDefault: false,
        maxBonusQmxPercent: 30,
      },
    ],
    week: fullDays,
    stars: [5, 5, 5, 4, 5],
  },
  {
    owner: "anna",
    title: "Бережный разговор перед важным решением",
    description:
      "Не советую и не оцениваю. Слушаю, задаю вопросы и помогаю услышать себя.\n\nМожно с камерой или без неё, за чаем или на прогулке.",
    category: "psychology",
    language: "ru",
    coverImageUrl: picture("talk"),
    tariffs: [
      { name: "Один разговор", price: 70 },
      { name: "Три разговора", price: 180, sessionsCount: 3, isDefault: false },
    ],
    week: open(everyDay, 60, 15, "10:00-14:00", "16:00-21:30"),
    stars: [5, 5, 4],
  },
];
