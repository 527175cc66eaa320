/*
 * Holds the demo dishes, their ingredients and extras, and the menus as constant data in three
 * languages. The tables refer to each other by key: a menu lists dishes, and a dish lists
 * ingredients and modifiers. The cafe setup walks a menu, reads each dish with `readDemoDish` and
 * looks up the rest in the exported tables. Each table is checked with `satisfies`, which rejects
 * a wrong entry or an unknown key and still keeps the exact keys, from which `DishKey` and `Look`
 * are derived.
 */
import type { CafeDish } from "features/cafes";

/** Russian, Hindi, English. */
type Words = readonly [ru: string, hi: string, en: string];

/**
 * The four omitted fields have another shape here: words in three languages instead of one string,
 * and keys instead of whole objects. Other fields may be left out, and then the values of
 * `plainDish` apply.
 */
interface DemoDish extends Partial<Omit<CafeDish, "name" | "description" | "ingredients" | "modifiers">> {
  name: Words;
  description: Words;
  /**
   * In whole units, not hundredths: 290 here becomes 29000 in the total of an order for one
   * portion.
   */
  price: number;
  /**
   * The order counts, because `describe` numbers the entries from 1. Without the field the dish
   * gets an empty list, as the lassi does.
   */
  ingredients?: (keyof typeof ingredients)[];
  /**
   * Also numbered by position: for the dal, rice is 1, bread 2 and chutney 3. Guests order an
   * extra by this number, so moving an entry changes what a number means.
   */
  modifiers?: (keyof typeof modifiers)[];
}

/**
 * Flags are written only when true, and the type allows no explicit `false`; `describe` fills in
 * the rest. Guests can leave out only what is removable, so an order without wheat is refused. A
 * removal is matched by the name in the cafe's language, "Coriander" in an English cafe and
 * "Кинза" in a Russian one, so two ingredients of one dish must not share a name.
 */
export const ingredients = {
  coriander: { name: ["Кинза", "हरा धनिया", "Coriander"], isRemovable: true },
  chili: { name: ["Острый перец", "हरी मिर्च", "Green chilli"], isRemovable: true },
  nuts: { name: ["Кешью", "काजू", "Cashews"], isRemovable: true, isAllergen: true },
  cream: { name: ["Сметана", "मलाई", "Sour cream"], isRemovable: true, isAllergen: true },
  butter: { name: ["Масло гхи", "घी", "Ghee"], isRemovable: true, isAllergen: true },
  olives: { name: ["Маслины", "जैतून", "Olives"], isRemovable: true },
  ginger: { name: ["Имбирь", "अदरक", "Ginger"], isRemovable: true },
  wheat: { name: ["Пшеница", "गेहूँ", "Wheat"], isAllergen: true },
} satisfies Record<string, { name: Words; isRemovable?: true; isAllergen?: true }>;

/**
 * Shared by several modifiers, so that the group's name is the same for each of them in every
 * language.
 */
const extras: Words = ["Добавить", "साथ में", "Add to it"];
/**
 * Honey is the default of this group and costs nothing; jaggery adds 20.
 */
const sweetness: Words = ["Сладость", "मिठास", "Sweetness"];

/**
 * The price is for one unit of the extra, and is charged per order line, not per portion: two
 * servings of rice add 120, whether the line has one dal or three. More than `maxQuantity` is
 * refused, so a fourth rice fails. `isStopped` is turned into `isAvailable: false`, which leaves
 * the khichdi and the samosas with a single extra that can't be ordered.
 */
export const modifiers = {
  rice: {
    name: ["Рис басмати", "बासमती चावल", "Basmati rice"],
    groupName: extras,
    price: 60,
    maxQuantity: 3,
  },
  bread: {
    name: ["Горячая лепёшка", "गरम रोटी", "Hot flatbread"],
    groupName: extras,
    price: 50,
    maxQuantity: 3,
  },
  cheese: { name: ["Ещё панира", "और पनीर", "More paneer"], groupName: extras, price: 90, maxQuantity: 1 },
  chutney: {
    name: ["Чатни из манго", "आम की चटनी", "Mango chutney"],
    groupName: extras,
    price: 40,
    maxQuantity: 2,
    isStopped: true,
  },
  honey: { name: ["Мёд", "शहद", "Honey"], groupName: sweetness, price: 0, maxQuantity: 1, isDefault: true },
  jaggery: { name: ["Тростниковый сахар", "गुड़", "Jaggery"], groupName: sweetness, price: 20, maxQuantity: 1 },
} satisfies Record<
  string,
  { name: Words; groupName: Words; price: number; maxQuantity: number; isDefault?: true; isStopped?: true }
>;

/**
 * Cafes with different looks share these entries, and each stores its own translated copy. The key
 * is also part of the picture's path, so `dal` needs `/uploads/cafe-dal.png`, and renaming a key
 * means renaming its picture. Some dishes leave out values on purpose of brevity, such as the cake
 * its cooking time and the mint tea its calories; these come from `plainDish`. `describe` sets
 * `isVegetarian` last, so a value given here would have no effect.
 */
const demoDishes = {
  dal: {
    name: ["Дал с лимоном", "नींबू वाली दाल", "Lemon dal"],
    description: [
      "Жёлтая чечевица, томлённая три часа, с кумином и долькой лимона.",
      "तीन घंटे धीमी आँच पर पकी पीली दाल, जीरे का तड़का और नींबू।",
      "Yellow lentils, three hours on a low flame, with cumin and a slice of lemon.",
    ],
    price: 290,
    weight: 320,
    calories: 280,
    cookingTime: 10,
    isGlutenFree: true,
    ingredients: ["coriander", "chili", "butter"],
    modifiers: ["rice", "bread", "chutney"],
  },
  borscht: {
    name: ["Борщ без зажарки", "चुकंदर का सूप", "Slow borscht"],
    description: [
      "Свёкла, капуста и фасоль. Ложка сметаны тает уже на столе.",
      "चुकंदर, पत्तागोभी और राजमा, ऊपर से एक चम्मच मलाई।",
      "Beetroot, cabbage and beans. The spoon of cream melts at your table.",
    ],
    price: 320,
    weight: 350,
    calories: 240,
    cookingTime: 12,
    ingredients: ["cream"],
    modifiers: ["bread"],
  },
  pumpkin: {
    name: ["Тыквенный суп", "कद्दू का सूप", "Pumpkin soup"],
    description: [
      "Печёная тыква, кокосовые сливки и немного имбиря.",
      "भुना कद्दू, नारियल की मलाई और थोड़ी अदरक।",
      "Roasted pumpkin, coconut cream and a little ginger.",
    ],
    price: 310,
    oldPrice: 380,
    weight: 300,
    calories: 210,
    cookingTime: 10,
    isGlutenFree: true,
    ingredients: ["ginger"],
    modifiers: ["bread"],
  },
  thali: {
    name: ["Тали на одного", "पूरी थाली", "A whole thali"],
    description: [
      "Рис, дал, две сабджи, райта и сладкое: всё, что сегодня готовили.",
      "चावल, दाल, दो सब्ज़ियाँ, रायता और मिठाई: आज जो भी बना है।",
      "Rice, dal, two vegetables, raita and something sweet: all that was cooked today.",
    ],
    price: 590,
    oldPrice: 680,
    weight: 620,
    calories: 740,
    cookingTime: 15,
    ingredients: ["chili", "nuts", "butter"],
    modifiers: ["bread", "rice"],
  },
  paneer: {
    name: ["Панир в томатах", "पनीर मखनी", "Paneer in tomato"],
    description: [
      "Домашний сыр в густом соусе из томатов и кешью.",
      "टमाटर और काजू की गाढ़ी ग्रेवी में घर का पनीर।",
      "Fresh cheese in a thick sauce of tomatoes and cashews.",
    ],
    price: 450,
    weight: 300,
    calories: 460,
    cookingTime: 18,
    isSpicy: true,
    isGlutenFree: true,
    ingredients: ["nuts", "chili", "coriander"],
    modifiers: ["cheese", "rice", "bread"],
  },
  saag: {
    name: ["Панир со шпинатом", "पालक पनीर", "Palak paneer"],
    description: [
      "Шпинат, взбитый с пряностями, и мягкий сыр.",
      "मसालों के साथ पिसा पालक और नरम पनीर।",
      "Spinach whipped with spices, and soft cheese.",
    ],
    price: 430,
    weight: 300,
    calories: 380,
    cookingTime: 18,
    isGlutenFree: true,
    ingredients: ["chili", "butter"],
    modifiers: ["cheese", "rice"],
  },
  khichdi: {
    name: ["Кичри с овощами", "सब्ज़ी वाली खिचड़ी", "Khichdi with vegetables"],
    description: [
      "Рис и маш, варятся вместе, пока не станут лёгкими для желудка.",
      "चावल और मूँग, साथ पके, पेट के लिए हल्के।",
      "Rice and mung beans, cooked together until they are kind to the stomach.",
    ],
    price: 340,
    weight: 350,
    calories: 390,
    cookingTime: 14,
    isGlutenFree: true,
    ingredients: ["butter", "ginger"],
    modifiers: ["chutney"],
  },
  samosas: {
    name: ["Самосы, три штуки", "समोसे, तीन", "Three samosas"],
    description: [
      "Картофель и горошек в хрустящем тесте, с мятным чатни.",
      "कुरकुरी परत में आलू-मटर, पुदीने की चटनी के साथ।",
      "Potatoes and peas in a crisp crust, with mint chutney.",
    ],
    price: 260,
    weight: 240,
    calories: 420,
    cookingTime: 12,
    isSpicy: true,
    ingredients: ["wheat", "chili"],
    modifiers: ["chutney"],
  },
  dosa: {
    name: ["Масала-доса", "मसाला डोसा", "Masala dosa"],
    description: [
      "Тонкий рисовый блин во всю тарелку, внутри картофель с куркумой.",
      "थाली जितना पतला डोसा, भीतर हल्दी वाले आलू।",
      "A thin rice crêpe as wide as the plate, around potatoes with turmeric.",
    ],
    price: 390,
    weight: 320,
    calories: 430,
    cookingTime: 12,
    isGlutenFree: true,
    ingredients: ["chili", "nuts"],
  },
  breads: {
    name: ["Лепёшки с маслом", "घी वाली रोटियाँ", "Flatbreads with butter"],
    description: ["Прямо со сковороды.", "सीधे तवे से।", "Straight from the pan."],
    price: 120,
    weight: 140,
    calories: 310,
    cookingTime: 6,
    ingredients: ["wheat", "butter"],
  },
  salad: {
    name: ["Салат с мягким сыром", "पनीर का सलाद", "Salad with soft cheese"],
    description: [
      "Листья, помидоры, маслины и заправка из кунжута.",
      "पत्तियाँ, टमाटर, जैतून और तिल की चटनी।",
      "Leaves, tomatoes, olives and a sesame dressing.",
    ],
    price: 360,
    weight: 260,
    calories: 250,
    cookingTime: 7,
    isGlutenFree: true,
    ingredients: ["olives", "nuts"],
    modifiers: ["cheese", "bread"],
  },
  burger: {
    name: ["Бургер из нута", "चने का बर्गर", "Chickpea burger"],
    description: [
      "Котлета из нута, печёный перец и булочка с кунжутом.",
      "चने की टिक्की, भुनी शिमला मिर्च और तिल वाला बन।",
      "A chickpea patty, roasted pepper and a sesame bun.",
    ],
    price: 420,
    weight: 310,
    calories: 540,
    cookingTime: 15,
    ingredients: ["wheat", "chili"],
    modifiers: ["cheese"],
  },
  pasta: {
    name: ["Паста с базиликом", "बेसिल वाला पास्ता", "Pasta with basil"],
    description: [
      "Домашняя лапша, сладкие помидоры, масло и базилик.",
      "घर के नूडल, मीठे टमाटर और ताज़ी बेसिल।",
      "Fresh noodles, sweet tomatoes, oil and basil.",
    ],
    price: 410,
    weight: 300,
    calories: 490,
    cookingTime: 14,
    ingredients: ["wheat", "olives"],
    modifiers: ["cheese"],
  },
  syrniki: {
    name: ["Сырники с ягодами", "पनीर के मीठे पैनकेक", "Cheese pancakes with berries"],
    description: [
      "Из творога без яиц, со сметаной и смородиной.",
      "बिना अंडे के, मलाई और बेरी के साथ।",
      "Made without eggs, with sour cream and currants.",
    ],
    price: 330,
    weight: 220,
    calories: 410,
    cookingTime: 12,
    ingredients: ["wheat", "cream"],
    modifiers: ["honey", "jaggery"],
  },
  cake: {
    name: ["Медовый торт", "शहद का केक", "Honey cake"],
    description: [
      "Тонкие коржи, которые ночь пропитывались сливками.",
      "मलाई में रात भर भीगी पतली परतें।",
      "Thin layers that stood in cream overnight.",
    ],
    price: 270,
    weight: 150,
    calories: 390,
    ingredients: ["wheat"],
  },
  gulab: {
    name: ["Гулаб-джамун", "गुलाब जामुन", "Gulab jamun"],
    description: [
      "Молочные шарики в сиропе с розой и кардамоном.",
      "गुलाब और इलायची की चाशनी में।",
      "Milk dumplings in a syrup of rose and cardamom.",
    ],
    price: 190,
    weight: 140,
    calories: 350,
  },
  chai: {
    name: ["Чай масала", "मसाला चाय", "Masala chai"],
    description: [
      "Чёрный чай на молоке: имбирь, кардамон, гвоздика.",
      "दूध वाली चाय: अदरक, इलायची, लौंग।",
      "Black tea in milk: ginger, cardamom, cloves.",
    ],
    price: 150,
    weight: 250,
    calories: 110,
    cookingTime: 6,
    ingredients: ["ginger"],
    modifiers: ["honey", "jaggery"],
  },
  lassi: {
    name: ["Ласси с манго", "आम की लस्सी", "Mango lassi"],
    description: ["Холодный йогурт и спелое манго.", "ठंडा दही और पका आम।", "Cold yoghurt and ripe mango."],
    price: 210,
    weight: 300,
    calories: 190,
    cookingTime: 4,
  },
  herbTea: {
    name: ["Мятный чай", "पुदीने की चाय", "Mint tea"],
    description: [
      "Мята, лимон и имбирь. Без кофеина.",
      "पुदीना, नींबू और अदरक। बिना कैफ़ीन।",
      "Mint, lemon and ginger. No caffeine.",
    ],
    price: 140,
    weight: 300,
    cookingTime: 5,
    modifiers: ["honey", "jaggery"],
  },
} satisfies Record<string, DemoDish>;

/**
 * Follows the table above, so a menu that names a removed dish no longer compiles.
 */
export type DishKey = keyof typeof demoDishes;
/**
 * The declared return type matters: the entries have different sets of fields, and only as a
 * `DemoDish` can optional ones such as `modifiers` be read from any of them. The result is the
 * shared entry itself, so callers must copy it before changing anything.
 */
export const readDemoDish = (key: DishKey): DemoDish => demoDishes[key];

/**
 * The headings are shared by the menus below, and each cafe stores the one in its language. The
 * Hindi one also names dal, which is listed in this category.
 */
const soups: Words = ["Супы", "सूप और दाल", "Soups"];
const mains: Words = ["Горячее", "मुख्य व्यंजन", "Mains"];
const bites: Words = ["Закуски", "नाश्ता", "Small plates"];
const sweets: Words = ["Сладкое", "मिठाई", "Sweets"];
const drinks: Words = ["Напитки", "पेय", "Drinks"];

/** A cafe's menu by category. */
type Menu = [category: Words, dishes: DishKey[]][];

/**
 * Categories and dishes are added to a cafe in this order. The first dish of the first category is
 * the one that past orders contain: the dal for `tulsi`, the thali for `vraj`. In `tulsi` the
 * first category needs two dishes, because the demo orders the first and marks the second as
 * unavailable. The number of looks matters too: small cafes step through them by 5, so with ten
 * looks only the first and the sixth would be used.
 */
export const menus = {
  tulsi: [
    [soups, ["dal", "pumpkin"]],
    [mains, ["thali", "khichdi", "saag", "paneer"]],
    [bites, ["samosas", "breads", "salad"]],
    [sweets, ["gulab", "syrniki"]],
    [drinks, ["herbTea", "chai", "lassi"]],
  ],
  vraj: [
    [mains, ["thali", "khichdi", "paneer"]],
    [bites, ["samosas", "breads"]],
    [sweets, ["gulab"]],
    [drinks, ["lassi", "chai"]],
  ],
  green: [
    [soups, ["pumpkin", "dal"]],
    [mains, ["burger", "salad", "pasta"]],
    [sweets, ["cake"]],
    [drinks, ["herbTea", "lassi"]],
  ],
  samovar: [
    [soups, ["borscht", "pumpkin"]],
    [mains, ["khichdi", "pasta"]],
    [sweets, ["syrniki", "cake"]],
    [drinks, ["chai", "herbTea"]],
  ],
  coast: [
    [mains, ["dosa", "paneer", "saag"]],
    [bites, ["samosas", "breads"]],
    [drinks, ["lassi", "chai"]],
  ],
  garden: [
    [soups, ["dal", "borscht"]],
    [mains, ["pasta", "saag", "salad"]],
    [sweets, ["cake", "gulab"]],
    [drinks, ["herbTea"]],
  ],
} satisfies Record<string, Menu>;
/**
 * A look picks the menu and also the logo and cover, as in `/uploads/cafe-tulsi-logo.png`, so a
 * new key needs both pictures.
 */
export type Look = keyof typeof menus;
