/*
 * Holds the demo community's places to stay as plain data, each with its host and the reviews
 * guests have left. An entry starts from the usual values and then sets its own, while two helpers
 * turn lists of photos and amenities into the JSON text the offer keeps. Hosts and authors are
 * keys of demo people, not user ids, so they have to be resolved before anything is stored. No
 * host reviews a place of their own, and the reviews have the same author, rating, comment order
 * as those of trips.
 */
import type { PersonKey } from "../seeds/people";
import type { Opinion } from "./demoPlans";
import type { StayOffer } from "./stays";

/**
 * Spread first in each entry, so that whatever the entry sets itself wins; placed last, it would
 * undo those values. The room in Казань keeps capacity 2 and 1 room from here, while the
 * dharamsala replaces them with 20 and 8. Phone and whatsapp stay empty in the whole list, and
 * sevaExchange is true only where an entry says so, together with a sevaDescription.
 */
const usual = { capacity: 2, rooms: 1, houseRules: "", phone: "", whatsapp: "", sevaExchange: false };
/**
 * Takes short names and returns one string, not an array: photos("room") gives the text
 * ["/uploads/stay-room.png"]. With several names the order is kept, and with none the result is
 * the text [].
 */
const photos = (...names: string[]) => JSON.stringify(names.map((name) => `/uploads/stay-${name}.png`));
/**
 * Returns the keys as JSON text in the order given, so amenities("wifi", "kitchen") becomes
 * ["wifi","kitchen"]. The parameter is a plain string, so a misspelt key still compiles; copy the
 * spelling from an entry that has it.
 */
const amenities = (...keys: string[]) => JSON.stringify(keys);

/** The latest stand first on the list, so the best come last. */
export const demoStays: (StayOffer & { host: PersonKey; opinions: Opinion[] })[] = [
  {
    ...usual,
    host: "anna",
    opinions: [
      ["ilya", 5, "Самовар настоящий, тишина тоже. Анна показала, где смотреть на ледоход."],
      ["grace", 4, "Warm, clean and five minutes from the river. Bring slippers!"],
    ],
    title: "Комната с самоваром у Казанки",
    type: "room",
    description:
      "Светлая комната в тихом доме, до набережной пять минут. Утром чай с чабрецом и овсянка, вечером можно просто помолчать.",
    city: "Казань",
    address: "ул. Подлужная, 14",
    pricePerNight: "1500 ₽",
    photos: photos("room"),
    amenities: amenities("wifi", "hot_water", "kitchen", "laundry"),
    houseRules: "Разувайтесь у двери. Готовим без мяса и рыбы.",
  },
  {
    ...usual,
    host: "priya",
    opinions: [
      ["arjun", 5, "दादी के हाथ की खिचड़ी के लिए ही फिर आऊँगा।"],
      ["emily", 5, "We woke to temple bells and the sea. The kindest family."],
    ],
    title: "समुद्र के पास पारिवारिक घर",
    type: "homestay",
    description: "दादी का बनाया नाश्ता, छत पर तुलसी, और मंदिर की घंटियाँ जो सुबह सबसे पहले सुनाई देती हैं।",
    city: "पुरी",
    address: "स्वर्गद्वार मार्ग 8",
    nearTemple: "श्री जगन्नाथ मंदिर",
    pricePerNight: "₹900",
    capacity: 4,
    rooms: 2,
    photos: photos("sea"),
    amenities: amenities("hot_water", "prasadam", "temple_near"),
    houseRules: "रात दस बजे के बाद शांति।",
  },
  {
    ...usual,
    host: "leela",
    opinions: [
      ["daniel", 5, "I came for two nights and stayed for nine. The dog slept on my bed."],
      ["vera", 5, "Ганга под окном, каша в восемь и никакой спешки."],
      ["rohan", 4, "शांत जगह, पर सीढ़ियाँ बहुत हैं। सामान कम लाएँ।"],
    ],
    title: "A hut above the Ganges",
    type: "guesthouse",
    description:
      "Two rooms on a terrace, the river below and nothing else to hear. Yoga at six for those who are awake, porridge at eight for everybody.",
    city: "Rishikesh",
    address: "Laxman Jhula Road 21",
    nearTemple: "Trimbakeshwar",
    pricePerNight: "₹1,400",
    capacity: 5,
    rooms: 2,
    photos: photos("river"),
    amenities: amenities("wifi", "hot_water", "kitchen"),
    sevaExchange: true,
    sevaDescription: "Two hours in the garden each morning and you are our guest.",
    houseRules: "No smoking, no alcohol. The dog sleeps where she likes.",
  },
  {
    ...usual,
    host: "sanjay",
    opinions: [
      ["mikhail", 5, "Идти на мангала-арати с фонарём через поле — этого не забыть."],
      ["grace", 5, "Simple, spotless, and the lotuses open while you brush your teeth."],
      ["priya", 4, "भोजन सादा और बहुत अच्छा। मच्छरदानी ज़रूर माँग लें।"],
    ],
    title: "Garden rooms by the Jalangi",
    type: "ashram",
    description:
      "Simple clean rooms around a pond with lotuses. The morning service is a ten-minute walk through the fields; we lend you a lantern.",
    city: "Mayapur",
    address: "Bhaktisiddhanta Road 5",
    nearTemple: "Yoga Pith",
    pricePerNight: "₹700",
    capacity: 12,
    rooms: 6,
    photos: photos("garden"),
    amenities: amenities("hot_water", "prasadam", "parking", "temple_near"),
    houseRules: "Meals are vegetarian and taken together. Quiet after nine.",
  },
  {
    ...usual,
    host: "arjun",
    opinions: [
      ["vera", 5, "Спала на крыше под звёздами. Очки обезьяны всё-таки унесли, но вернули за банан."],
      [
        "leela",
        5,
        "You hear the morning arati from your bed. Three hours in the kitchen taught me to make real chapatis.",
      ],
    ],
    title: "केशी घाट की धर्मशाला",
    type: "dharamsala",
    description: "यमुना के किनारे पुराना आँगन, ऊपर खुली छत। भोर की आरती घर से सुनाई देती है।",
    city: "वृन्दावन",
    address: "केशी घाट 3",
    nearTemple: "मदन मोहन मंदिर",
    pricePerNight: "₹500",
    capacity: 20,
    rooms: 8,
    photos: photos("courtyard"),
    amenities: amenities("hot_water", "prasadam", "laundry", "temple_near"),
    sevaExchange: true,
    sevaDescription: "रसोई में दो घंटे की सेवा के बदले ठहरना निःशुल्क।",
    houseRules: "मांस, मदिरा और धूम्रपान नहीं। बंदरों से चश्मा बचाकर रखें।",
  },
];
