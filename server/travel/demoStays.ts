import type { PersonKey } from "../seeds/people";
import type { StayOffer } from "./stays";

const usual = { capacity: 2, rooms: 1, houseRules: "", phone: "", whatsapp: "", sevaExchange: false };
const photos = (...names: string[]) => JSON.stringify(names.map((name) => `/uploads/stay-${name}.png`));
const amenities = (...keys: string[]) => JSON.stringify(keys);

/** The latest stand first on the list, so the best come last. */
export const demoStays: (StayOffer & { host: PersonKey })[] = [
  {
    ...usual,
    host: "anna",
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
