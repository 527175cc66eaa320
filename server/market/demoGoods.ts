/*
 * Holds the demo market as plain data: shops with their products nested inside, and a separate
 * table of honey reviews keyed by language. Only types are imported, so loading it runs no other
 * module. The request types are loosened with Partial, and the fields that an entry can't do
 * without are declared as required. Products and images are referred to by short text keys typed
 * as string, so the compiler won't notice a misspelled one, and renaming a key means searching for
 * its uses. Owners and reviewers are typed as PersonKey instead.
 */
import type { ProductRequest, ShopRequest, VariantRequest } from "features/market";
import type { PersonKey } from "../seeds/people";

/**
 * A tuple, so the order counts, as in ["grace", 5, "Smells of summer."]. The type accepts any
 * number as a rating; the shops below use 4 and 5, and the honey table goes down to 3. The comment
 * is a single string in the reviewer's language, without translations. No product has two reviews
 * by the same author, and no owner reviews goods from their own shop, so check both when adding
 * one.
 */
type Review = [author: PersonKey, rating: number, comment: string];

/**
 * Partial makes the fields of a shop request optional, so an entry gives just what it has: one
 * shop lists a phone, another an email, a third a Telegram name. The fields below without a
 * question mark must be present in each entry. If ShopRequest ever gives one of them an
 * incompatible type, the error appears here, because an interface can't contradict what it
 * extends.
 */
interface DemoShop extends Partial<ShopRequest> {
  /**
   * A key for a demo person, not an account ID. The six shops have six different owners, and each
   * owner also reviews goods in another shop, so renaming a key touches entries far away from the
   * shop itself.
   */
  owner: PersonKey;
  /**
   * Written in one language, English, Russian or Hindi, and the descriptions and product texts of
   * the shop follow it. There are no translations beside it, unlike the labels of the categories.
   */
  name: string;
  city: string;
  /** Prefix of its image files. */
  look: string;
  /**
   * A product names no shop or owner itself; its place in this list decides that. Its category is
   * an id from productCategories, while the category of the shop comes from shopCategories, and
   * the two need not match: the "health" shop sells goods from "care" and "other".
   */
  products: DemoProduct[];
}

/**
 * Omit takes variants out first, because the field gets a looser type below and an interface can't
 * widen a field it inherits. Goods that are files set three fields together: productType
 * "digital", a digitalUrl, and trackStock false, as "ebook" and "colouring" do. Weights are in
 * kilograms, as the names confirm: 100 g of tea has 0.1 and 1 kg of honey has 1. The dimensions
 * are free text with their own units, and one entry even adds a page count.
 */
export interface DemoProduct extends Partial<Omit<ProductRequest, "variants">> {
  /** Names its image, and refers to it from demo orders and posts. */
  key: string;
  /**
   * Includes the amount where the product is sold by weight or volume, as in "Mint and ginger tea,
   * 100 g". With variants it holds only the common part, and the name of the variant adds the
   * rest: "Neem and turmeric soap" comes as "One bar" or "Three bars".
   */
  name: string;
  /**
   * The price without a discount. Where a salePrice is given it is the lower of the two, as with
   * the honey at 900 and 790, and a new entry should keep that order. A variant can bring its own
   * price: one bar of soap is 210, and the pack of three is 570 instead of 3 × 210 = 630. The
   * underscore in 14_500 is only for reading.
   */
  basePrice: number;
  /**
   * Only the journal sets it, with a price of 24 in "USD". The other entries leave it out, and
   * their amounts are on another scale, such as 190 for the PDF in the same shop. A number can't
   * be compared or copied between the two kinds, so change price and currency together.
   */
  currency?: string;
  /** Additional images. */
  more?: string[];
  /**
   * Pick keeps sku, name and stock required, and the Partial part allows the remaining fields,
   * such as price, attributes or imageUrl. Products with variants give no stock of their own,
   * since each variant counts separately: the kurta has 4, 7 and 0, so 11 in all with size L sold
   * out. A sku is unique across all shops, not just within its product. The imageUrl of the two
   * tables is a bare image name, like the names in more, and not an address.
   */
  variants?: (Pick<VariantRequest, "sku" | "name" | "stock"> & Partial<VariantRequest>)[];
  /** Units sold before the demo orders. */
  sold?: number;
  /**
   * Left out where there are none, as with "lamp" and "bowl". The field is then undefined and not
   * an empty list, so code that loops over it needs a fallback. The number of reviews is
   * independent of sold: the tea has 64 sold and three reviews, whose ratings 5, 5 and 4 average
   * about 4.7. The honey has five here, and honeyReviews holds further ones as pairs without an
   * author.
   */
  reviews?: Review[];
}

/**
 * Six shops, no two with the same owner, look or category, so each id in shopCategories occurs
 * once. The products use each id in productCategories at least once, so no category is empty.
 * Product keys are unique across all shops and have to stay so, since images and other data go by
 * them. Names in more are usually keys of other products in the same shop, as tea lists "copper",
 * but "walnut" is an image only. Some entries are edge cases worth keeping: pollen has stock 0,
 * and the birches are a single piece.
 */
export const demoShops: DemoShop[] = [
  {
    owner: "leela",
    look: "herbs",
    name: "Ganga Herbs",
    description:
      "Teas, oils and soaps from the hills above Rishikesh. Small batches, short lists of what is inside, and nothing that promises to heal you.",
    category: "health",
    city: "Rishikesh",
    address: "Tapovan, Laxman Jhula Road 14",
    phone: "+91 90000 00014",
    products: [
      {
        key: "tea",
        name: "Mint and ginger tea, 100 g",
        shortDescription: "Warms the throat after a long kirtan. No caffeine.",
        fullDescription:
          "Mint from our own terrace, dried ginger and a little liquorice. One spoon to a cup, five minutes under a lid. Makes about fifty cups.",
        category: "care",
        basePrice: 420,
        weight: 0.1,
        more: ["copper"],
        sold: 64,
        reviews: [
          ["grace", 5, "My Sunday group asks for it by name now."],
          ["vera", 5, "Спасает голос после воскресного киртана."],
          ["daniel", 4, "Lovely, though I'd leave out the liquorice."],
        ],
      },
      {
        key: "oil",
        name: "Warm sesame oil for massage, 200 ml",
        shortDescription: "Cold-pressed sesame with ashwagandha root, for a quiet evening.",
        fullDescription:
          "Stand the bottle in hot water for a few minutes, rub it in from the feet upwards, wait a quarter of an hour, take a shower. Not for broken skin, and please try a drop on your wrist first.",
        category: "care",
        basePrice: 780,
        salePrice: 690,
        weight: 0.3,
        sold: 21,
        reviews: [["priya", 5, "बहुत अच्छी खुशबू, और नींद भी गहरी आई।"]],
      },
      {
        key: "soap",
        name: "Neem and turmeric soap",
        shortDescription: "Made by hand, cured for six weeks, kind to the river.",
        category: "care",
        basePrice: 210,
        more: ["rosewater"],
        variants: [
          { sku: "SOAP-1", name: "One bar", stock: 40, attributes: { pieces: 1 } },
          { sku: "SOAP-3", name: "Three bars", stock: 15, price: 570, attributes: { pieces: 3 } },
        ],
        sold: 88,
        reviews: [["emily", 4, "Smells like a garden after rain. It does stain a white towel."]],
      },
      {
        key: "copper",
        name: "Copper bottle with a cup",
        shortDescription: "Hammered by a family in Haridwar. Holds 900 ml.",
        fullDescription:
          "For water only: juice and milk don't agree with copper. It darkens with time; half a lemon and some salt make it shine again.",
        category: "other",
        basePrice: 1650,
        stock: 6,
        weight: 0.4,
        dimensions: "8 × 8 × 26 cm",
        sold: 12,
      },
      {
        key: "rosewater",
        name: "Rose water, 150 ml",
        shortDescription: "Distilled in April from roses of the valley. For the face, and for sweets.",
        category: "care",
        basePrice: 340,
        sold: 33,
        reviews: [["anna", 5, "Добавляю в ласси. Пахнет летом."]],
      },
    ],
  },
  {
    owner: "grace",
    look: "books",
    name: "The Sunday Shelf",
    description:
      "Things for people who read together: journals, songs, cards and one good bag. Everything here has been tried by our own Sunday group.",
    category: "books",
    city: "New York",
    address: "25 First Avenue",
    email: "grace@selvara.local",
    products: [
      {
        key: "journal",
        name: "Reading journal, bound by hand",
        shortDescription: "A verse on the left, your own words on the right. 160 pages of cream paper.",
        fullDescription:
          "Sewn, so that it lies flat on any page. The cover is linen and comes clean with a damp cloth. A red pencil is included, because pens end conversations.",
        category: "books",
        basePrice: 24,
        currency: "USD",
        stock: 9,
        dimensions: "15 × 21 cm",
        sold: 17,
        reviews: [
          ["sanjay", 5, "I have filled two of them. The paper takes ink well."],
          ["leela", 5, "It makes me read slower, which was the idea."],
        ],
      },
      {
        key: "ebook",
        name: "Twelve slow Sundays with the Gita (PDF)",
        shortDescription: "Twelve short readings, each with one question for the whole table.",
        fullDescription:
          "One page to print or to keep on your phone. Made for groups who meet for an hour and have no teacher. The address of the file stands in your order once it is paid.",
        category: "books",
        productType: "digital",
        digitalUrl: "market-sundays.pdf",
        basePrice: 190,
        trackStock: false,
        sold: 142,
        reviews: [
          ["vera", 5, "Читаем по одной странице в неделю. Вопросы простые и точные."],
          ["daniel", 4, "Question seven kept us up until midnight."],
        ],
      },
      {
        key: "cards",
        name: "Lotus cards: fifty questions for friends",
        shortDescription: "For trains, kitchens and long evenings. No winners.",
        category: "books",
        basePrice: 900,
        salePrice: 760,
        stock: 25,
        sold: 39,
        reviews: [["priya", 5, "एकादशी की शाम को सबने खेला, बहुत हँसे।"]],
      },
      {
        key: "songbook",
        name: "Songs for a small room",
        shortDescription: "Forty kirtan melodies with chords for harmonium and guitar.",
        category: "music",
        basePrice: 1150,
        stock: 14,
        dimensions: "21 × 28 cm, 96 pages",
        sold: 26,
        reviews: [["vera", 4, "Отличный сборник, но буквы мелковаты."]],
      },
      {
        key: "bag",
        name: "Book bag of heavy canvas",
        shortDescription: "Carries eight hardbacks and a thermos. We counted.",
        category: "clothes",
        basePrice: 850,
        stock: 30,
        sold: 51,
      },
    ],
  },
  {
    owner: "vera",
    look: "studio",
    name: "Акварели и пряники",
    description:
      "Рисую по утрам, пеку по вечерам. Всё делаю сама, небольшими партиями. Часть выручки идёт на воскресную кухню нашей ятры.",
    category: "other",
    // A place that isn't on the map.
    city: "Звенигородские дачи",
    address: "Самовывоз по договорённости",
    telegram: "@vera_lata",
    products: [
      {
        key: "postcards",
        name: "Открытки «Ганга на рассвете», 6 штук",
        shortDescription: "Отпечатаны с моих акварелей на плотной бумаге, с конвертами.",
        category: "crafts",
        basePrice: 450,
        stock: 40,
        dimensions: "10 × 15 см",
        sold: 73,
        reviews: [
          ["anna", 5, "Отправила бабушке, она повесила над столом."],
          ["emily", 5, "The colours are even softer on paper."],
        ],
      },
      {
        key: "gingerbread",
        name: "Медовые пряники, 400 г",
        shortDescription: "Без яиц, на сибирском мёде. Расписаны вручную.",
        fullDescription:
          "Мука, мёд, сливочное масло, имбирь, корица, сода. Хранятся месяц в закрытой коробке, если их спрятать.",
        category: "food",
        basePrice: 520,
        salePrice: 460,
        stock: 12,
        weight: 0.4,
        sold: 95,
        reviews: [
          ["ilya", 5, "До Екатеринбурга доехали целыми, до вечера не дожили."],
          ["mikhail", 5, "Мой мёд попал в хорошие руки."],
          ["maria", 4, "Очень вкусно, чуть сладковато."],
        ],
      },
      {
        key: "basket",
        name: "Набор на экадаши",
        shortDescription:
          "Гречневая мука, амарант, арахис, каменная соль и листок с пятью рецептами без зерновых.",
        fullDescription: "Хватит двоим на один день поста. Корзинка остаётся у вас.",
        category: "food",
        basePrice: 1150,
        stock: 8,
        weight: 1.6,
        more: ["gingerbread"],
        sold: 28,
        reviews: [["priya", 5, "पाँचों व्यंजन बनाए, आलू वाला सबसे अच्छा निकला।"]],
      },
      {
        key: "birches",
        name: "Акварель «Берёзы в июне», оригинал",
        shortDescription: "Одна-единственная, в раме из ореха.",
        category: "crafts",
        basePrice: 6500,
        stock: 1,
        dimensions: "40 × 50 см",
      },
      {
        key: "colouring",
        name: "Раскраска «Лотос» для печати",
        shortDescription: "Лист А4 для детей и для тех, кому нужно помолчать.",
        category: "crafts",
        productType: "digital",
        digitalUrl: "market-lotus-page.png",
        basePrice: 90,
        trackStock: false,
        sold: 210,
        reviews: [["grace", 5, "Our Sunday children went silent for a whole half hour."]],
      },
    ],
  },
  {
    owner: "arjun",
    look: "vraj",
    name: "ब्रज हस्तकला",
    description:
      "वृंदावन के कारीगरों का काम: खादी, तुलसी की मालाएँ, पीतल और बाँस। हर चीज़ बनाने वाले का नाम हम जानते हैं।",
    category: "clothes",
    city: "Vrindavan",
    address: "लोई बाज़ार, दुकान 8",
    phone: "+91 90000 00008",
    products: [
      {
        key: "kurta",
        name: "हाथ से बुना सूती कुर्ता",
        shortDescription: "गर्मी के लिए हल्की खादी। पहली धुलाई के बाद और मुलायम हो जाता है।",
        fullDescription: "ठंडे पानी में अलग धोएँ। S छाती 96 सेमी, M 104 सेमी, L 112 सेमी।",
        category: "clothes",
        basePrice: 1400,
        variants: [
          { sku: "KURTA-S", name: "S", stock: 4, attributes: { size: "S" } },
          { sku: "KURTA-M", name: "M", stock: 7, attributes: { size: "M" } },
          { sku: "KURTA-L", name: "L", stock: 0, attributes: { size: "L" } },
        ],
        more: ["shawl"],
        sold: 46,
        reviews: [
          ["rohan", 5, "मुंबई की गर्मी में यही पहनता हूँ।"],
          ["ilya", 5, "Удобно преподавать йогу. Взял второй."],
          ["daniel", 4, "Runs a little large. Beautiful cloth."],
        ],
      },
      {
        key: "mala",
        name: "तुलसी की जप माला, 108 मनके",
        shortDescription: "वृंदावन की तुलसी, हाथ से तराशी और गाँठों में पिरोई हुई।",
        category: "altar",
        basePrice: 350,
        stock: 60,
        more: ["beadbag"],
        sold: 187,
        reviews: [
          ["sanjay", 5, "Even beads, good knots. It will last for years."],
          ["vera", 5, "Лёгкая и гладкая, пахнет туласи."],
        ],
      },
      {
        key: "shawl",
        name: "छपाई वाली चादर",
        shortDescription: "लकड़ी के ठप्पों से छपी, प्राकृतिक रंग।",
        category: "clothes",
        basePrice: 900,
        salePrice: 750,
        variants: [
          { sku: "SHAWL-RED", name: "लाल", stock: 5, attributes: { colour: "red" } },
          { sku: "SHAWL-TEAL", name: "हरी", stock: 3, attributes: { colour: "teal" } },
        ],
        sold: 31,
        reviews: [["anna", 5, "Ношу как шарф, все спрашивают, откуда."]],
      },
      {
        key: "lamp",
        name: "पीतल का दीया",
        shortDescription: "घी की एक बत्ती पूरी आरती तक जलती है।",
        category: "altar",
        basePrice: 520,
        stock: 18,
        weight: 0.35,
        sold: 58,
      },
      {
        key: "flute",
        name: "बाँस की बाँसुरी, सुर C",
        shortDescription: "सीखने वालों के लिए। हर बाँसुरी को बजाकर परखा गया है।",
        category: "music",
        basePrice: 680,
        stock: 11,
        dimensions: "48 सेमी",
        sold: 22,
        reviews: [["rohan", 4, "सुर सही है, बस थैली साथ में होती तो अच्छा था।"]],
      },
      {
        key: "beadbag",
        name: "माला की कढ़ाई वाली थैली",
        shortDescription: "मोटा सूती कपड़ा, भीतर गिनती के मनकों की जेब।",
        category: "altar",
        basePrice: 280,
        stock: 35,
        sold: 76,
      },
    ],
  },
  {
    owner: "ilya",
    look: "wood",
    name: "Мастерская Ветрова",
    description:
      "Делаю алтари, столики для чтения и простую посуду. Дерево с Урала, масло без запаха. Размеры можно изменить: напишите, обсудим.",
    category: "workshop",
    city: "Yekaterinburg",
    address: "ул. Белинского, 86, вход со двора",
    phone: "+7 900 000-00-86",
    products: [
      {
        key: "table",
        name: "Низкий столик для чтения",
        shortDescription: "Складывается, весит три килограмма и держит открытой даже самую большую книгу.",
        fullDescription:
          "Сижу за таким сам каждое утро. Высота 28 см, удобно на полу и на кровати. Дуб покрыт маслом, орех ещё и воском.",
        category: "crafts",
        basePrice: 5900,
        weight: 3,
        dimensions: "60 × 38 × 28 см",
        more: ["walnut"],
        variants: [
          { sku: "TABLE-OAK", name: "Дуб", stock: 5, attributes: { wood: "oak" }, imageUrl: "table" },
          {
            sku: "TABLE-WALNUT",
            name: "Орех",
            stock: 2,
            price: 7400,
            attributes: { wood: "walnut" },
            imageUrl: "walnut",
          },
        ],
        sold: 19,
        reviews: [
          ["sanjay", 5, "My knees thank you. Shipped all the way to Mayapur."],
          ["vera", 5, "Рисую за ним акварели, стоит твёрдо."],
        ],
      },
      {
        key: "altar",
        name: "Домашний алтарь с дверцами",
        shortDescription: "Закрывается на ночь. Встаёт на полку или вешается на стену.",
        category: "altar",
        basePrice: 14_500,
        stock: 2,
        weight: 6.5,
        dimensions: "42 × 24 × 55 см",
        sold: 7,
        reviews: [["maria", 5, "Дверцы ходят мягко, внутри есть место для лампадки."]],
      },
      {
        key: "stand",
        name: "Подставка для книги",
        shortDescription: "Из одной доски, без клея и гвоздей.",
        category: "crafts",
        basePrice: 1800,
        salePrice: 1500,
        stock: 16,
        sold: 44,
        reviews: [["emily", 5, "We use six of them on our book table."]],
      },
      {
        key: "bowl",
        name: "Ясеневая миска",
        shortDescription: "Для фруктов, хлеба и ключей. Точёная, 26 см.",
        category: "crafts",
        basePrice: 2200,
        stock: 7,
        sold: 13,
      },
      {
        key: "incense",
        name: "Лодочка для благовоний",
        shortDescription: "Ловит весь пепел. Палочка благовоний в подарок.",
        category: "altar",
        basePrice: 650,
        stock: 24,
        sold: 37,
      },
    ],
  },
  {
    owner: "mikhail",
    look: "bees",
    name: "Пасека Мукунды",
    description:
      "Сорок ульев на опушке под Новосибирском. Мёд не грею и не смешиваю. Летом приезжайте: покажу пчёл и напою травяным чаем.",
    category: "food",
    city: "Novosibirsk",
    address: "с. Мочище, Лесная, 3",
    phone: "+7 900 000-00-03",
    products: [
      {
        key: "candles",
        name: "Свечи из вощины",
        shortDescription: "Горят четыре часа и пахнут ульем.",
        category: "altar",
        basePrice: 320,
        variants: [
          { sku: "CANDLE-2", name: "2 штуки", stock: 30, attributes: { pieces: 2 } },
          { sku: "CANDLE-6", name: "6 штук", stock: 12, price: 840, attributes: { pieces: 6 } },
        ],
        sold: 81,
        reviews: [["leela", 5, "A calm, golden light. No smoke."]],
      },
      {
        key: "pollen",
        name: "Цветочная пыльца, 200 г",
        shortDescription: "Собираю только в мае и июне. Новая будет к лету.",
        category: "food",
        basePrice: 480,
        stock: 0,
        weight: 0.2,
        sold: 54,
      },
      {
        key: "honeycomb",
        name: "Мёд в сотах, 350 г",
        shortDescription: "Прямо из рамки, с воском. Дети в восторге.",
        category: "food",
        basePrice: 620,
        stock: 9,
        weight: 0.35,
        sold: 35,
      },
      {
        key: "buckwheat",
        name: "Гречишный мёд, 500 г",
        shortDescription: "Тёмный, терпкий, для тех, кому липовый слишком нежен.",
        category: "food",
        basePrice: 450,
        stock: 28,
        weight: 0.5,
        sold: 67,
        reviews: [["maria", 5, "С творогом и орехами ничего лучше не знаю."]],
      },
      {
        key: "honey",
        name: "Сибирский липовый мёд, 1 кг",
        shortDescription: "Собран в июле, без нагрева, в стеклянной банке.",
        fullDescription:
          "К ноябрю густеет: так и должно быть. Чтобы снова стал жидким, поставьте банку в тёплую воду, не горячее руки. Довезу до станции, дальше почтой.",
        category: "food",
        basePrice: 900,
        salePrice: 790,
        stock: 46,
        weight: 1,
        more: ["honeycomb", "buckwheat"],
        sold: 318,
        reviews: [
          ["grace", 5, "Smells of summer."],
          ["arjun", 5, "रोज़ सुबह गुनगुने पानी में एक चम्मच।"],
          ["vera", 5, "На нём пеку все свои пряники."],
          ["ilya", 4, "Мёд отличный, крышка туговата."],
          ["emily", 5, "Crossed an ocean without losing a drop."],
        ],
      },
    ],
  },
];

/** Reviews of the honey by the generated members, in each language. */
export const honeyReviews: Record<string, [rating: number, comment: string][]> = {
  ru: [
    [5, "Настоящий. Взяли вторую банку."],
    [5, "Пахнет липой, как у деда в деревне."],
    [4, "Вкусный, но почта шла две недели."],
    [5, "Хорошо упаковано, всё целое."],
    [5, "Засахарился к декабрю, значит, честный."],
    [3, "Для меня слишком сладкий."],
    [5, "Михаил позвонил и спросил, дошла ли посылка. Приятно."],
  ],
  hi: [
    [5, "बहुत शुद्ध शहद।"],
    [5, "बच्चों को बहुत पसंद आया।"],
    [4, "स्वाद अच्छा है, डिब्बा थोड़ा भारी।"],
    [5, "खाँसी में आराम मिला।"],
    [5, "फिर से मँगवाऊँगा।"],
    [4, "भारत पहुँचने में समय लगा, पर इंतज़ार ठीक था।"],
    [5, "फूलों की असली खुशबू।"],
  ],
  en: [
    [5, "The best I have had in years."],
    [5, "Thick, pale and gone within a week."],
    [4, "Wonderful honey, slow post."],
    [5, "We serve it at our Sunday table."],
    [5, "You can taste the linden."],
    [5, "A gift that was noticed."],
  ],
};
