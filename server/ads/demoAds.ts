/*
 * Fills the demo community with ads. The entries are written by hand in a short form that gives an
 * author's key, picture names and an age in hours instead of user IDs, paths and times. On seeding
 * they are merged with the demo festivals, sorted by age, completed with defaults and added to the
 * store one by one. The people passed in turn keys into user IDs and ages into times.
 */
import type { AdRequest } from "features/ads";
import type { Core } from "../core/core";
import { demoFestivals } from "../festivals/demoFestivals";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Ads } from "./adStore";

/**
 * An ad in short form. Partial makes the fields of a request optional, and those repeated here
 * without a question mark are required again, so the compiler rejects an entry that lacks a title
 * or a city. What an entry omits comes from the defaults in demoAds.
 */
export interface DemoAd extends Partial<AdRequest> {
  /**
   * A key, not a user ID: demoAds looks up the ID when it adds the ad.
   */
  author: PersonKey;
  title: string;
  description: string;
  city: string;
  category: string;
  /**
   * Stays among the fields handed to the store. The route that edits an ad carries it over, so a
   * demo ad keeps its district after an edit.
   */
  district?: string;
  /** Names of pictures: "ad-room". */
  pictures?: string[];
  /** When it was placed. */
  hoursAgo: number;
}

/**
 * In hours, the unit of hoursAgo: 19 * day is 456 hours.
 */
const day = 24;

/**
 * The position in this list has no effect, because demoAds sorts by hoursAgo. An entry states only
 * what differs from the defaults: the herbs from Kazan name a price of 350 but neither type nor
 * currency, so they become an offer for 350 RUB. Prices in another currency must name it, as the
 * bicycle does with GBP. Each picture must exist as a PNG of that name under /uploads to be shown.
 */
const demoList: DemoAd[] = [
  {
    author: "sanjay",
    category: "spiritual",
    adType: "looking",
    hoursAgo: 19 * day,
    city: "Mayapur",
    title: "A reader for the evening class",
    description:
      "Somebody with a calm voice who reads the Bengali verses aloud before we talk about them. Half an hour, every evening at seven.",
    isFree: true,
  },
  {
    author: "grace",
    category: "education",
    hoursAgo: 16 * day,
    city: "New York",
    district: "East Village",
    title: "First steps in Sanskrit, for grown-ups",
    description:
      "Six Saturdays with the alphabet, a pencil and no exams. By the end you read a verse of the Gita by yourself, slowly and with joy.",
    price: 60,
    currency: "USD",
    pictures: ["service-books"],
  },
  {
    author: "ilya",
    category: "furniture",
    hoursAgo: 15 * day,
    city: "Yekaterinburg",
    title: "Кресло, в котором хорошо читать",
    description:
      "Перетянул сам, пружины новые. Отдаю, потому что сделал второе. Подушка остаётся с креслом: они привыкли друг к другу.",
    price: 7500,
    pictures: ["ad-armchair"],
  },
  {
    author: "priya",
    category: "services",
    adType: "looking",
    hoursAgo: 12 * day,
    city: "Bengaluru",
    title: "एकादशी की रसोई के लिए सहायक",
    description: "महीने में दो बार, शाम चार से आठ बजे तक। सब्ज़ियाँ काटनी हैं और हँसना है। भोजन और आने-जाने का खर्च हमारा।",
    price: 600,
    currency: "INR",
    pictures: ["service-kitchen"],
  },
  {
    author: "emily",
    category: "spiritual",
    adType: "looking",
    hoursAgo: 10 * day,
    city: "Washington, D.C.",
    title: "Looking for company on Ekadashi",
    description:
      "I keep the fast alone and would rather read and sing with somebody. Here in the city, or by video if you live far away.",
    isFree: true,
  },
  {
    author: "anna",
    category: "ayurveda",
    hoursAgo: 9 * day,
    city: "Kazan",
    title: "Сбор трав к зиме: чабрец, липа, душица",
    description:
      "Собирала в июле на дальних лугах, сушила в тени. Расскажу, что с чем заваривать и кому чего не стоит пить.",
    price: 350,
    pictures: ["service-herbs"],
  },
  {
    author: "ilya",
    category: "spiritual",
    adType: "looking",
    hoursAgo: 8 * day,
    city: "Yekaterinburg",
    title: "Ищу компанию на экадаши",
    description:
      "Пощусь один, а хочется с кем-то читать и петь. Картошка, чай с имбирём и мриданга найдутся.",
    isFree: true,
    pictures: ["service-drum"],
  },
  {
    author: "rohan",
    category: "housing",
    adType: "looking",
    hoursAgo: 7 * day,
    city: "Mumbai",
    district: "Juhu",
    title: "मंदिर के पास एक कमरा चाहिए",
    description:
      "तीन महीने के लिए, शाकाहारी घर में। सुबह जल्दी उठता हूँ, मृदंग केवल शाम को बजाता हूँ और पड़ोसियों से पहले पूछ लेता हूँ।",
    price: 15000,
    currency: "INR",
  },
  {
    author: "leela",
    category: "yoga_wellness",
    hoursAgo: 6 * day,
    city: "Rishikesh",
    title: "Morning yoga above the Ganges",
    description:
      "A roof, ten mats and the sound of the river. We start when the first monkeys wake up. Beginners stand in front, where the view is best.",
    price: 300,
    currency: "INR",
    pictures: ["service-yoga"],
  },
  {
    author: "mikhail",
    category: "charity",
    adType: "looking",
    hoursAgo: 5 * day,
    city: "Novosibirsk",
    title: "Помощники на летний ретрит",
    description:
      "Десять дней среди пчёл и берёз: нужны два повара, барабанщик и крепкие руки для палаток. Еда и баня с нас, песни ваши.",
    isFree: true,
    pictures: ["ad-camp"],
  },
  {
    author: "arjun",
    category: "housing",
    hoursAgo: 4 * day,
    city: "Vrindavan",
    title: "वृंदावन: शांत गेस्ट हाउस",
    description:
      "केशी घाट से पाँच मिनट, सुबह की चाय साथ में। परिवारों का स्वागत है, और बंदरों से चश्मा बचाने का तरीका हम सिखा देंगे।",
    price: 900,
    currency: "INR",
    pictures: ["ad-room", "service-path"],
  },
  {
    author: "daniel",
    category: "goods",
    hoursAgo: 3 * day,
    city: "London",
    district: "Hackney",
    title: "A bicycle with a basket and a past",
    description:
      "It has carried flowers, a cello and once a very patient cat. New brakes, honest tyres. Come and ride it round the block.",
    price: 85,
    currency: "GBP",
    pictures: ["ad-bicycle"],
  },
  {
    author: "vera",
    category: "education",
    adType: "looking",
    hoursAgo: 2 * day,
    city: "Moscow",
    district: "Сокольники",
    title: "Учитель фисгармонии для начинающей",
    description:
      "Знаю три аккорда и очень хочу четвёртый. Вечером, раз в неделю, можно у меня: чай и печенье с кардамоном обещаю.",
    price: 1000,
  },
  {
    author: "grace",
    category: "goods",
    hoursAgo: 11,
    city: "New York",
    title: "Harmonium looking for a singer",
    description:
      "Played every Sunday for twelve years. One key sticks in the rain. Free to whoever will use it, and tell me how it sounds.",
    isFree: true,
    currency: "USD",
    pictures: ["ad-harmonium"],
  },
  {
    author: "maria",
    category: "housing",
    hoursAgo: 4,
    city: "Moscow",
    district: "Сокольники",
    title: "Комната у парка, рядом с храмом",
    description:
      "Тихий дом, вегетарианская кухня, до воскресной программы десять минут пешком. Ищу соседку, которая любит утро.",
    price: 28000,
    phone: "+7 900 000-04-17",
    pictures: ["ad-room"],
  },
  {
    author: "anna",
    category: "spiritual",
    adType: "looking",
    hoursAgo: 2,
    city: "Kazan",
    title: "Ищу, с кем читать Гиту по утрам",
    description:
      "Полчаса перед работой, по видео или в кафе у Кабана. Читаю медленно, спрашиваю много, кофе заменила цикорием.",
    isFree: true,
    pictures: ["service-talk"],
  },
];

/** The ads of the demo community, the oldest first. */
export function demoAds(core: Core, ads: Ads, { id, ago }: DemoPeople) {
  // The spread makes a new array, so sorting leaves demoList as it is for the next server started
  // in the same process. A larger hoursAgo means older, hence the descending order: the reader for
  // the evening class at 456 hours is added before the bicycle at 72. Festivals are sorted in
  // among the ads by the same rule.
  const all = [...demoList, ...demoFestivals(core)].sort((one, other) => other.hoursAgo - one.hoursAgo);
  // Takes out the fields that exist only in the short form, so that they don't end up in the
  // stored ad. An entry without pictures gets an empty list, and so no photos.
  for (const { author, pictures = [], hoursAgo, ...ad } of all) {
    // The defaults stand before the spread, so a field of the entry wins over them; placed after
    // it, they would turn each wanted ad into an offer. The picture "ad-room" becomes
    // "/uploads/ad-room.png". The last argument is the time of placing, with the age converted to
    // minutes: 72 hours are 4320.
    const added = ads.add(
      id(author),
      {
        adType: "offering",
        price: 0,
        currency: "RUB",
        isFree: false,
        isNegotiable: false,
        showProfile: true,
        phone: "",
        photos: pictures.map((name) => `/uploads/${name}.png`),
        ...ad,
      },
      ago(hoursAgo * 60),
    );
    // Gives one user favorites to look at. The call toggles, but the ad has just been added, so it
    // can only switch the mark on.
    if (author === "daniel") ads.toggleFavorite(added, id("vera"));
  }
}
