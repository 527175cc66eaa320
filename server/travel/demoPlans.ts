/*
 * Holds the demo community's trips as plain data, with two small helpers that build the repeated
 * parts of an entry: the path of the cover picture and the fields of the route. Nothing is stored
 * from here. demoTrips.ts goes through the list in order, turns the relative days into dates,
 * takes the people, requests, reviews and messages out of each entry, and lays the remaining
 * fields over a default plan. People are named by their keys, which are exchanged for user ids
 * only there.
 */
import type { PersonKey } from "../seeds/people";
import type { Plan } from "./yatras";

/**
 * A review as a tuple, so the order matters: who wrote it, the rating, the words. Stays use the
 * same type for their reviews. The type takes any number as a rating; the entries use 4 and 5. For
 * trips the difference counts, since demoTrips.ts marks a review as a recommendation only above 4.
 */
export type Opinion = [author: PersonKey, rating: number, comment: string];

/**
 * Partial lets an entry leave out what the default plan in demoTrips.ts supplies: the trip to
 * Vrindavan led by arjun gives no maxParticipants and so gets 15. The fields declared here on top
 * of Plan are taken out by name there before the rest is used as the plan. A further field added
 * here has to be taken out there as well, or it would be passed on to yatras.add as part of the
 * plan.
 */
interface DemoPlan extends Partial<Plan> {
  /**
   * The organizer is not repeated in people. The trip is added in this person's name, while those
   * in people get a row of their own as participants.
   */
  organizer: PersonKey;
  /** First and last day, relative to today. */
  days: [number, number];
  /**
   * Those already accepted. Each gets an approved row and is let into the trip's room, so the
   * speakers in talk are chosen from these people and the organizer.
   */
  people?: PersonKey[];
  /** Pending requests to join. */
  asking?: [PersonKey, message: string][];
  /**
   * Oldest first: the first review is dated nine days back, the next eight, then seven. They suit
   * a trip that ended before that, as the one with days [-24, -15] did. An eleventh review would
   * get a date in the future.
   */
  opinions?: Opinion[];
  /** Today's messages in the trip's room. */
  talk?: [speaker: PersonKey, line: string][];
  /**
   * Either true or left out, so there is no false to write. A draft is added like the others but
   * not published. The flag has an effect only while the last day is not past, because
   * demoTrips.ts looks at the days first.
   */
  isDraft?: true;
}

/**
 * Builds the path from the short name: picture("forest") gives /uploads/trip-forest.png. The name
 * is separate from the theme, so two trips with the theme vrindavan can have different covers.
 */
const picture = (name: string) => `/uploads/trip-${name}.png`;

/** Sets the start and end city from the route's ends, with a description for each place. */
function route(...points: [name: string, description: string][]) {
  // Ids count from 1 in the order of travel, so Дели, Сарнатх and Варанаси become 1, 2 and 3.
  // Putting a place in the middle renumbers those after it.
  const places = points.map(([name, description], index) => ({ id: index + 1, name, description }));
  // Made to be spread into an entry, so the city names are written once and can't differ from the
  // route. The places are stored as JSON text, the same form as the "[]" of the default plan. For
  // Дели, Сарнатх, Варанаси the trip starts in Дели and ends in Варанаси; a single place would be
  // both, and no places give two empty strings.
  return {
    routePoints: JSON.stringify(places),
    startCity: points[0]?.[0] ?? "",
    endCity: points.at(-1)?.[0] ?? "",
  };
}

/**
 * Days are offsets, so the list keeps its mix of trips whenever it is used: [-24, -15] is over,
 * [-2, 5] is under way, and the others lie ahead. Entries are sorted by their first day and are
 * added in this order. A negative last day is what makes a trip past; moving it to 0 or later
 * would have the trip published instead. The costs are free text with their own currency signs,
 * not numbers to count with.
 */
export const demoPlans: DemoPlan[] = [
  {
    organizer: "mikhail",
    days: [-24, -15],
    title: "Варанаси на рассвете",
    theme: "varanasi",
    coverImageUrl: picture("varanasi"),
    description:
      "Девять дней в городе, который просыпается раньше солнца. Лодки, гхаты, медные кувшины и долгие разговоры на крышах.",
    requirements: "Удобная обувь и готовность вставать в четыре.",
    costEstimate: "62 000 ₽",
    accommodation: "Гостевой дом у Аси-гхата, комнаты на двоих",
    transportation: "Поезд из Дели, дальше лодки и пешком",
    language: "Русский",
    maxParticipants: 10,
    ...route(
      ["Дели", "Встречаемся в аэропорту, отсыпаемся и пробуем первый чай."],
      ["Сарнатх", "День тишины среди старых ступ."],
      ["Варанаси", "Рассвет на реке, вечерняя арати и прогулка по переулкам."],
    ),
    people: ["vera", "anna", "ilya", "maria"],
    talk: [
      ["anna", "Разобрала фотографии. Лодочник на каждой второй!"],
      ["mikhail", "Он передавал привет и спрашивал, когда мы вернёмся 🙏"],
      ["vera", "А у меня шаль до сих пор пахнет рекой."],
    ],
    opinions: [
      ["anna", 5, "Плакала на рассвете и смеялась за завтраком. Спасибо, что никуда не торопились."],
      ["ilya", 5, "Группа маленькая, всё по делу. Михаил знает каждого лодочника по имени."],
      ["maria", 4, "Очень красиво и очень жарко. Берите шляпу."],
    ],
  },
  {
    organizer: "leela",
    days: [-2, 5],
    title: "A week of mornings by the Ganges",
    theme: "rishikesh",
    coverImageUrl: picture("rishikesh"),
    description:
      "Seven slow mornings: breath, river, porridge. In the afternoons we walk to caves and waterfalls, or nowhere at all.",
    requirements: "No experience needed. Bring a shawl, the wind off the water is cool.",
    costEstimate: "₹28,000",
    accommodation: "Huts on a terrace above the river",
    transportation: "Shared jeep from Haridwar station",
    language: "English",
    maxParticipants: 8,
    ...route(
      ["Haridwar", "We meet under the station clock and ride up together."],
      ["Rishikesh", "Yoga at six, silence until eight."],
      ["Vashishta Cave", "A day's walk along the old pilgrims' path."],
    ),
    people: ["emily", "daniel", "rohan"],
    talk: [
      ["leela", "Porridge is ready, the sun is not. Bring shawls."],
      ["daniel", "Coming. I have found both of my socks."],
      ["emily", "The cave today? My knees vote for the cave."],
    ],
  },
  {
    organizer: "arjun",
    days: [9, 22],
    title: "वृंदावन: यमुना से गोवर्धन तक",
    theme: "vrindavan",
    coverImageUrl: picture("vrindavan"),
    description:
      "दो सप्ताह ब्रज की गलियों में। सुबह परिक्रमा, दोपहर में कथा, शाम को यमुना पर दीपदान। चाल उतनी ही, जितनी सबसे धीमे साथी की।",
    requirements: "रोज़ आठ किलोमीटर पैदल चलना है। सूती कपड़े और पानी की बोतल साथ रखें।",
    costEstimate: "₹18,500",
    accommodation: "केशी घाट की धर्मशाला",
    transportation: "मथुरा स्टेशन से ई-रिक्शा, आगे पैदल",
    language: "हिन्दी, English",
    ...route(
      ["मथुरा", "विश्राम घाट पर पहली आरती।"],
      ["वृंदावन", "सात प्राचीन मंदिर, सात दिन।"],
      ["बरसाना", "पहाड़ी पर चढ़ाई और होली के गीत।"],
      ["गोवर्धन", "नंगे पाँव परिक्रमा, जो चाहे वह आधी।"],
    ),
    people: ["priya", "rohan", "leela"],
    talk: [
      ["arjun", "राधे राधे! सब अपनी ट्रेन का समय यहाँ लिख दीजिए, मैं स्टेशन पर मिलूँगा।"],
      ["priya", "मेरी सुबह छह बजे पहुँचेगी। चाय मिलेगी?"],
      ["arjun", "कुल्हड़ वाली 🙂"],
    ],
    asking: [
      ["emily", "I walked the Camino last year and would love to see Govardhan."],
      ["ilya", "Я немного говорю на хинди. Возьмёте?"],
    ],
  },
  {
    organizer: "mikhail",
    days: [16, 28],
    title: "Вриндаван: двенадцать дней в лесу туласи",
    theme: "vrindavan",
    coverImageUrl: picture("forest"),
    description:
      "Едем небольшой компанией: храмы на рассвете, киртан на крыше, один день без телефона. Первый раз в Индии? Тогда вам точно с нами.",
    requirements: "Загранпаспорт и виза. С питанием поможем: готовим сами, без острого.",
    costEstimate: "75 000 ₽",
    accommodation: "Ашрам с садом, комнаты на двоих",
    transportation: "Прямой рейс в Дели, дальше автобус",
    language: "Русский",
    maxParticipants: 12,
    ...route(
      ["Москва", "Вылетаем вместе, места рядом."],
      ["Дели", "Одна ночь, чтобы привыкнуть к шуму."],
      ["Вриндаван", "Храмы, лес, река и лучшие в мире ладду."],
    ),
    people: ["vera", "anna", "maria"],
    talk: [
      ["mikhail", "Друзья, билеты куплены, места рядом. Визы у всех готовы?"],
      ["anna", "У меня готова! Можно взять с собой краски?"],
      ["vera", "Нужно. Я беру акварель, будем рисовать на крыше."],
      ["maria", "А я термос. Кто-то же должен думать о чае."],
    ],
  },
  {
    organizer: "sanjay",
    days: [23, 32],
    title: "Navadvipa on foot: nine islands, nine days",
    theme: "navadhama",
    coverImageUrl: picture("mayapur"),
    description:
      "We cross nine islands the old way: barefoot where the paths are soft, by ferry where the river is wide. Songs all along.",
    requirements: "Ten kilometres a day on flat ground. Children over eight are welcome.",
    costEstimate: "$320",
    accommodation: "Tents and village schools, one night in a guesthouse",
    transportation: "Bus from Kolkata",
    language: "English, বাংলা",
    maxParticipants: 40,
    ...route(
      ["Kolkata", "Breakfast by the Hooghly, then the bus north."],
      ["Mayapur", "First evening song by the pond."],
      ["Godruma", "Under the old banyan somebody always tells a story."],
      ["Navadvipa", "The last ferry, and sweets for everyone."],
    ),
    people: ["grace", "daniel"],
  },
  {
    organizer: "priya",
    days: [37, 41],
    title: "तिरुमला की सात पहाड़ियाँ",
    theme: "tirupati",
    coverImageUrl: picture("tirupati"),
    description: "तीन हज़ार सीढ़ियाँ, हर मोड़ पर एक भजन। दर्शन की पर्ची और भोजन की चिंता हम पर छोड़ दीजिए।",
    requirements: "घुटनों का ध्यान रखें: बस का रास्ता भी है।",
    costEstimate: "₹9,000",
    accommodation: "देवस्थानम् अतिथि गृह",
    transportation: "बेंगलुरु से रात की ट्रेन",
    language: "हिन्दी, తెలుగు",
    ...route(["बेंगलुरु", "रात की ट्रेन, सबके लिए इडली।"], ["तिरुपति", "सुबह सीढ़ियों से ऊपर, शाम को दर्शन।"]),
    people: ["arjun"],
  },
  {
    organizer: "sanjay",
    days: [64, 75],
    title: "Puri, when the great carts roll",
    theme: "jagannath_puri",
    coverImageUrl: picture("puri"),
    description:
      "A million people, three carts and one rope each. We know a roof from which to watch, and a quiet beach for the day after.",
    requirements: "Crowds are part of it. We walk in pairs and meet at the lighthouse.",
    costEstimate: "$410",
    accommodation: "Family homes near the sea",
    transportation: "Overnight train from Kolkata",
    language: "English",
    maxParticipants: 16,
    ...route(
      ["Kolkata", "Tickets, umbrellas, the night train."],
      ["Puri", "The carts, the sea and the largest kitchen you have ever seen."],
    ),
    people: ["grace"],
  },
  {
    organizer: "vera",
    days: [80, 86],
    isDraft: true,
    title: "Валдай: неделя тишины у озера",
    theme: "other",
    coverImageUrl: picture("lake"),
    description:
      "Деревянный дом, баня, утренние лодки и одна книга на всех. Едем рисовать, молчать и печь хлеб.",
    requirements: "Тёплый свитер и любимая кружка.",
    costEstimate: "14 000 ₽",
    maxParticipants: 6,
    ...route(["Москва", "Ласточка в семь утра."], ["Валдай", "Озеро, остров и монастырь на нём."]),
  },
];
