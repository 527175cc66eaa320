/*
 * Opens demo cafes for people who already exist, and gives them orders and reviews. Up to 39 users
 * without an email get a small cafe each, then six named owners get fully described ones. Opening
 * a cafe also writes its menu and tables in one language, and this must come before the orders,
 * which pick their dish from the stored menu. Past orders are placed, ended and reviewed through
 * the same services as real ones; the last block leaves one order open.
 */
import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { type CafeRecord, type Cafes, plainDish } from "./cafeStore";
import { type DishKey, ingredients, type Look, menus, modifiers, readDemoDish } from "./demoMenus";
import { deedOf, type Orders } from "./orders";

/**
 * Fields given here replace the defaults in `openCafe`. `look` and `language` only steer the setup
 * and are taken out before the record is stored.
 */
interface DemoCafe extends Partial<CafeRecord> {
  name: string;
  city: string;
  look: Look;
  language: Language;
}

/**
 * The order must match the `Words` tuples in the menus, because the position here is the index
 * there: "hi" is 1, which picks "धनिया"-style Hindi words.
 */
const languages = ["ru", "hi", "en"] as const;
type Language = (typeof languages)[number];

/**
 * Position matters: the first cafe gets orders from up to 24 members, and each later one from
 * three fewer, down to 9 for the sixth.
 */
const demoCafes: (DemoCafe & { owner: PersonKey })[] = [
  {
    owner: "leela",
    look: "tulsi",
    language: "ru",
    name: "Туласи",
    description: "Обеды без лука и чеснока, чай с пряностями и тихий стол у окна.",
    city: "Moscow",
    address: "Покровка, 12",
    phone: "+7 900 000-00-01",
    timezone: "Europe/Moscow",
    workingHours: "9:00–21:00",
  },
  {
    owner: "arjun",
    look: "vraj",
    language: "hi",
    name: "ब्रज रसोई",
    description: "मंदिर के पास सादा, ताज़ा खाना। रसोई सुबह की आरती के बाद खुलती है।",
    city: "Vrindavan",
    address: "लोई बाज़ार, 7",
    phone: "+91 90000 00021",
    timezone: "Asia/Kolkata",
    workingHours: "8:00–20:30",
  },
  {
    owner: "daniel",
    look: "green",
    language: "en",
    name: "The Green Table",
    description: "One long table, a short menu that follows the market, and bread from next door.",
    city: "London",
    address: "14 Columbia Road",
    phone: "+44 20 7946 0014",
    timezone: "Europe/London",
    workingHours: "10:00–22:00",
  },
  {
    owner: "maria",
    look: "samovar",
    language: "ru",
    name: "Самовар и мята",
    description: "Домашняя кухня, книги на подоконнике и чай, который не торопит.",
    city: "Saint Petersburg",
    address: "Садовая, 28",
    phone: "+7 900 000-00-04",
    timezone: "Europe/Moscow",
    workingHours: "10:00–22:00",
  },
  {
    owner: "priya",
    look: "coast",
    language: "en",
    name: "Coconut Lane",
    description: "Dosas from a hot stone and the cooking of the southern coast.",
    city: "Bengaluru",
    address: "9 Church Street",
    phone: "+91 90000 00022",
    timezone: "Asia/Kolkata",
    workingHours: "7:30–21:30",
  },
  {
    owner: "mikhail",
    look: "garden",
    language: "ru",
    name: "Сад на крыше",
    description: "Зелень с собственных грядок и вид на Обь. По субботам киртан.",
    city: "Novosibirsk",
    address: "Советская, 5",
    phone: "+7 900 000-00-06",
    timezone: "Asia/Novosibirsk",
    workingHours: "11:00–23:00",
  },
];

/**
 * Thirteen names per language cover 39 members, as three neighbours in the list share a position.
 */
const smallCafes: Record<Language, string[]> = {
  ru: [
    "Кардамон",
    "Тёплый хлеб",
    "Чайная у реки",
    "Лотос",
    "Ложка мёда",
    "Рис и куркума",
    "Добрый полдень",
    "Манго",
    "Шафран",
    "Белая чашка",
    "Ясная поляна",
    "Корица",
    "Зелёная лампа",
  ],
  hi: [
    "अन्नपूर्णा",
    "तुलसी आँगन",
    "मिट्टी का चूल्हा",
    "सात्विक रसोई",
    "केसर",
    "चाय और बातें",
    "घर का स्वाद",
    "गोकुल भोजनालय",
    "नीम की छाँव",
    "इलायची",
    "प्रसादम",
    "यमुना किनारे",
    "हरी पत्ती",
  ],
  en: [
    "Turmeric & Thyme",
    "The Quiet Spoon",
    "Morning Bowl",
    "Sunday Kitchen",
    "Banyan",
    "Little Lotus",
    "Plain & Kind",
    "Saffron Corner",
    "The Warm Pot",
    "Olive Branch",
    "Cardamom House",
    "Peace of Bread",
    "Seven Leaves",
  ],
};

/** The demo community's cafes, with past orders. */
export function openCafes(core: Core, shared: { cafes: Cafes; orders: Orders }, people: DemoPeople) {
  const { cafes, orders } = shared;
  const { id, ago } = people;
  // The fixed order by id keeps the choices below repeatable, since they all depend on a member's
  // position.
  const members = core.db.all<{ id: number; language: Language; city: string }>(
    `SELECT id, profile ->> 'language' AS language, profile ->> 'city' AS city
     FROM users WHERE email IS NULL ORDER BY id LIMIT 39`,
  );
  // Stepping by 5 through six looks reaches each of them before repeating: 0, 5, 4, 3, 2, 1, then
  // 0 again.
  const looks = Object.keys(menus) as Look[];
  for (const [index, { id: owner, language, city }] of members.entries()) {
    const name = smallCafes[language][Math.floor(index / 3)] ?? city;
    const look = looks[(index * 5) % looks.length] as Look;
    const cafe = openCafe(cafes, owner, { name, city, language, look, hasDelivery: index % 2 === 0 });
    // Between one and five of the first members, without the owner. At index 3 that is members 0
    // to 2, who rate 4, 5 and 4; at index 0 only the owner is left, so that cafe gets no orders.
    const guests = members.slice(0, 1 + (index % 5)).filter((guest) => guest.id !== owner);
    for (const [turn, guest] of guests.entries())
      addPastOrder(core, shared, guest.id, cafe, ago((index + 1) * 400), turn % 2 ? 5 : 4);
  }

  for (const [index, { owner, ...demo }] of demoCafes.entries()) {
    const cafe = openCafe(cafes, id(owner), demo);
    // The rating depends on the guest's id: 12 is divisible by six and gives 4, 13 gives 5.
    for (const guest of members.slice(0, 24 - index * 3))
      addPastOrder(core, shared, guest.id, cafe, ago((guest.id + index) * 300), guest.id % 6 ? 5 : 4);
  }

  // One guest is waiting for her lunch.
  const { id: cafe } = cafes.findOf(id("leela")) as { id: number };
  const [table, , reserved] = cafes.tablesOf(cafe);
  // The empty default keeps the destructuring from throwing when the cafe has no category.
  const [[dal, soup] = []] = cafes.menuOf(cafe).map(({ dishes }) => dishes);
  const sql = "UPDATE cafe_tables SET reservedAt = ? WHERE id = ?";
  core.db.run(sql, ago(-150), reserved?.id);
  // From now on `priceLine` refuses this dish, so the order below takes only the other one.
  cafes.updateDish(cafe, soup?.id as number, { isAvailable: false });
  // Nothing ends this order, so it keeps the status "new". Two portions at 290 are stored as a
  // total of 58000 hundredths.
  orders.place(
    id("vera"),
    {
      cafeId: cafe,
      orderType: "dine_in",
      tableId: table?.id,
      paymentMethod: "cash",
      items: [{ dishId: dal?.id as number, quantity: 2, removedIngredients: [], modifiers: [] }],
    },
    ago(10),
  );
}

const tableNames: Record<Language, string[]> = {
  ru: ["У окна", "У книжной полки", "Большой стол", "На веранде"],
  hi: ["खिड़की के पास", "किताबों के पास", "बड़ी मेज़", "बरामदे में"],
  en: ["By the window", "By the bookshelf", "The long table", "On the porch"],
};

/**
 * Defaults come first and the given cafe is spread last, so that `hasDelivery: false` from the
 * caller wins over `true`.
 */
function openCafe(cafes: Cafes, owner: number, { look, language, ...cafe }: DemoCafe): number {
  const id = cafes.open(owner, {
    description: "",
    address: "",
    phone: "",
    email: "",
    website: "",
    telegram: "",
    instagram: "",
    hasDelivery: true,
    hasTakeaway: true,
    hasDineIn: true,
    logoUrl: picture(`${look}-logo`),
    coverUrl: picture(`${look}-cover`),
    ...cafe,
  });
  const inItsLanguage = languages.indexOf(language);
  // A category has to exist before its dishes, which need its id.
  for (const [category, dishes] of menus[look]) {
    const categoryId = cafes.addCategory(id, category[inItsLanguage] as string);
    for (const dish of dishes) cafes.addDish(id, categoryId, describe(dish, inItsLanguage));
  }
  for (const [index, name] of tableNames[language].entries()) {
    // Places the four tables in a grid of two by two: (15, 20), (65, 20), (15, 60), (65, 60). The
    // third is the big one, with eight seats.
    const [posX, posY] = [index % 2 ? 65 : 15, index < 2 ? 20 : 60];
    cafes.addTable(id, { number: String(index + 1), name, seats: index === 2 ? 8 : 4, posX, posY });
  }
  return id;
}

/**
 * Turns a dish with words in three languages into one with plain strings. The translated fields
 * come after the spreads, and the tuples are taken out beforehand, so none of them reaches the
 * store.
 */
function describe(key: DishKey, language: number) {
  const { name, description, ingredients: inside = [], modifiers: more = [], ...dish } = readDemoDish(key);
  return {
    ...plainDish,
    ...dish,
    name: name[language] as string,
    description: description[language] as string,
    imageUrl: picture(key),
    isVegetarian: true,
    ingredients: inside.map((ingredient, index) => {
      // The menus write down only flags that are true, so the missing ones become false here.
      const { name, ...traits } = { isRemovable: false, isAllergen: false, ...ingredients[ingredient] };
      // Ids are unique only within a dish: coriander is 1 in the dal and 3 in the paneer.
      return { id: index + 1, ...traits, name: name[language] as string };
    }),
    modifiers: more.map((modifier, index) => {
      const { name, groupName, isStopped, ...traits } = {
        isDefault: false,
        isStopped: false,
        ...modifiers[modifier],
      };
      return {
        id: index + 1,
        ...traits,
        isAvailable: !isStopped,
        name: name[language] as string,
        groupName: groupName[language] as string,
      };
    }),
  };
}

const picture = (name: string) => `/uploads/cafe-${name}.png`;

/** Adds a past order and its review. */
function addPastOrder(
  { db, deals, reviews }: Core,
  { cafes, orders }: { cafes: Cafes; orders: Orders },
  guest: number,
  cafe: number,
  at: number,
  rating: number,
) {
  // Relies on the first dish of the first category being available, or `place` refuses the order.
  const dish = cafes.menuOf(cafe)[0]?.dishes[0];
  const items = [{ dishId: dish?.id as number, quantity: 1, removedIngredients: [], modifiers: [] }];
  const { id } = orders.place(
    guest,
    { cafeId: cafe, orderType: "takeaway", paymentMethod: "cash", items },
    at,
  );
  // Between 12 and 28 minutes, depending on the cafe: id 7 gives 12 + 2 × 4 = 20.
  const readyAt = at + (12 + (cafe % 5) * 4) * 60_000;
  // Written directly, because `advance` would stamp the present time on an order from the past.
  db.run("UPDATE cafe_orders SET readyAt = ? WHERE id = ?", readyAt, id);
  deals.end(deedOf(id), "delivered", { at: readyAt });
  // This key holds the cafe's id, while `deedOf` puts an order's id behind the same prefix.
  reviews.add(`cafe:${cafe}`, guest, { rating, comment: "" }, at);
}
