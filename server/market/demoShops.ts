/*
 * Fills a market with demo data, in an order that matters: shops first, then their goods, then
 * reviews and orders, because the later steps look up what the earlier ones stored. offerGoods
 * returns a map from product keys to database ids, and the reviews and orders refer to goods by
 * those keys. Requests are made by spreading the demo data over empty defaults, so the data states
 * only what differs. Moments are given as ages in minutes, counted back through the ago function.
 */
import type { MarketOrderRequest, MarketOrderStatus, ProductRequest, ShopRequest } from "features/market";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { type DemoProduct, demoShops, honeyReviews } from "./demoGoods";
import type { Orders } from "./orders";
import type { Products } from "./products";
import type { ProductReviews } from "./reviews";
import type { Shops } from "./shops";

interface Market {
  shops: Shops;
  products: Products;
  orders: Orders;
  reviews: ProductReviews;
}

/**
 * In minutes, so ago(60 * day) asks for a moment 86,400 minutes, or 60 days, back.
 */
const day = 24 * 60;

/** The demo community's shops, reviews and orders. */
export function openShops(market: Market, people: DemoPeople) {
  const { shops, reviews } = market;
  const { id, ago } = people;
  // The goods are taken out here so that they don't end up in the shop request; offerGoods reads
  // them from demoShops again.
  for (const { owner, look, products: _, ...shop } of demoShops)
    shops.open(
      id(owner),
      { ...emptyShop, ...shop, logoUrl: picture(`${look}-logo`), coverUrl: picture(`${look}-cover`) },
      ago(60 * day),
    );

  const productIds = offerGoods(market, people);
  // The cast hides undefined, so a key used in a review or an order must belong to a product that
  // offerGoods added.
  const find = (key: string) => productIds.get(key) as number;
  // Reviews of one product lie four days apart, the first listed being the newest: 3, 7, 11 days
  // ago and so on.
  for (const { key, reviews: said = [] } of demoShops.flatMap(({ products }) => products))
    for (const [index, [author, rating, comment]] of said.entries())
      reviews.write(find(key), id(author), { rating, comment }, ago((3 + index * 4) * day));
  praiseHoney(market, find("honey"), people);
  for (const order of demoOrders) placeOrder(market, order, find, people);
}

/** Adds one product of each shop in turn, so that the newest products come from all of them. */
function offerGoods({ shops, products }: Market, { id }: DemoPeople): Map<string, number> {
  const ids = new Map<string, number>();
  // The longest list sets the number of turns. With shops of three and one products, the order of
  // adding is A1, B1, A2, A3.
  const longest = Math.max(...demoShops.map(({ products: goods }) => goods.length));
  for (let turn = 0; turn < longest; turn++)
    for (const { owner, products: goods } of demoShops) {
      // A shop with fewer goods than the longest list has nothing left in later turns and is
      // skipped.
      const [shop, product] = [shops.findOf(id(owner)), goods[turn]];
      if (!shop || !product) continue;
      const productId = products.add(shop, describe(product), product.currency);
      // The request has no sales count, so it is written straight to the table. This replaces the
      // value instead of adding to it, and runs before openShops places orders.
      products.core.db.run("UPDATE products SET sales = ? WHERE id = ?", product.sold ?? 0, productId);
      ids.set(product.key, productId);
    }
  return ids;
}

function describe({ key, more = [], variants, digitalUrl, ...product }: DemoProduct): ProductRequest {
  // These three are no part of a product request: offerGoods passes the currency and the sales
  // count on itself, and openShops writes the reviews.
  const { currency: _, sold: __, reviews: ___, ...details } = product;
  return {
    ...emptyProduct,
    ...details,
    digitalUrl: digitalUrl && `/uploads/${digitalUrl}`,
    mainImageUrl: picture(key),
    images: more.map(picture),
    variants: variants?.map(({ imageUrl, ...variant }) => ({
      attributes: {},
      ...variant,
      imageUrl: imageUrl && picture(imageUrl),
    })),
  };
}

/**
 * Turns a bare name into an upload path: "honey" becomes "/uploads/market-honey.png".
 */
const picture = (name: string) => `/uploads/market-${name}.png`;

/** Generated members (`crowd.ts`) all review the honey, so that one product has very many reviews. */
function praiseHoney({ products, reviews }: Market, honey: number, { ago }: DemoPeople) {
  for (const [language, said] of Object.entries(honeyReviews)) {
    // Ordering by id gives the same member the same review on each run. The limit keeps the
    // members from outnumbering the reviews, so the lookup by index below finds one; with too few
    // members, the last reviews stay unused.
    const members = products.core.db.all<{ id: number }>(
      "SELECT id FROM users WHERE email IS NULL AND profile ->> 'language' = ? ORDER BY id LIMIT ?",
      language,
      said.length,
    );
    for (const [index, { id }] of members.entries()) {
      const [rating, comment] = said[index] as [number, string];
      // The index starts again for each language, so reviews in different languages share the same
      // days: 30, 39, 48 and so on.
      reviews.write(honey, id, { rating, comment }, ago((30 + index * 9) * day));
    }
  }
}

interface DemoOrder {
  buyer: PersonKey;
  seller: PersonKey;
  /**
   * The sku chooses a variant and must match the variant's own sku exactly; leave it out for goods
   * without variants.
   */
  items: [product: string, quantity: number, sku?: string][];
  /** The statuses that it went through. */
  way: MarketOrderStatus[];
  /**
   * May be a fraction: 0.2 is 288 minutes ago.
   */
  daysAgo: number;
  isPickedUp?: boolean;
}

const toCompleted: MarketOrderStatus[] = ["confirmed", "paid", "shipped", "delivered", "completed"];
const toPaid = toCompleted.slice(0, 2);
const toShipped = toCompleted.slice(0, 3);

/** Oldest first. */
const demoOrders: DemoOrder[] = [
  { buyer: "vera", seller: "mikhail", items: [["honey", 2]], way: toCompleted, daysAgo: 41 },
  { buyer: "grace", seller: "mikhail", items: [["honey", 1]], way: toCompleted, daysAgo: 38 },
  { buyer: "arjun", seller: "ilya", items: [["stand", 1]], way: toCompleted, daysAgo: 33 },
  { buyer: "ilya", seller: "vera", items: [["gingerbread", 2]], way: toCompleted, daysAgo: 30 },
  { buyer: "daniel", seller: "arjun", items: [["kurta", 1, "KURTA-M"]], way: toCompleted, daysAgo: 27 },
  { buyer: "sanjay", seller: "grace", items: [["journal", 2]], way: toCompleted, daysAgo: 24 },
  { buyer: "vera", seller: "leela", items: [["oil", 1]], way: ["cancelled"], daysAgo: 20 },
  { buyer: "vera", seller: "grace", items: [["ebook", 1]], way: toPaid, daysAgo: 12 },
  { buyer: "grace", seller: "vera", items: [["colouring", 1]], way: toPaid, daysAgo: 11 },
  { buyer: "arjun", seller: "vera", items: [["colouring", 1]], way: toPaid, daysAgo: 9 },
  { buyer: "emily", seller: "vera", items: [["postcards", 3]], way: toShipped, daysAgo: 8 },
  { buyer: "vera", seller: "ilya", items: [["table", 1, "TABLE-OAK"]], way: toShipped, daysAgo: 6 },
  { buyer: "grace", seller: "arjun", items: [["shawl", 1, "SHAWL-TEAL"]], way: toShipped, daysAgo: 5 },
  { buyer: "arjun", seller: "leela", items: [["tea", 2]], way: ["confirmed"], daysAgo: 4 },
  { buyer: "priya", seller: "grace", items: [["cards", 1]], way: ["confirmed"], daysAgo: 3 },
  { buyer: "vera", seller: "arjun", items: [["mala", 1]], way: ["confirmed"], daysAgo: 2, isPickedUp: true },
  { buyer: "anna", seller: "vera", items: [["basket", 1]], way: [], daysAgo: 2 },
  { buyer: "rohan", seller: "arjun", items: [["flute", 1]], way: [], daysAgo: 1 },
  { buyer: "daniel", seller: "grace", items: [["songbook", 1]], way: [], daysAgo: 1 },
  { buyer: "grace", seller: "leela", items: [["copper", 1]], way: [], daysAgo: 1 },
  { buyer: "arjun", seller: "mikhail", items: [["buckwheat", 2]], way: [], daysAgo: 1 },
  {
    buyer: "vera",
    seller: "mikhail",
    items: [
      ["honeycomb", 1],
      ["candles", 1, "CANDLE-6"],
    ],
    way: [],
    daysAgo: 0.2,
  },
];

function placeOrder(market: Market, order: DemoOrder, find: (key: string) => number, people: DemoPeople) {
  const { shops, products, orders } = market;
  const { id, ago } = people;
  const { buyer, seller, items, way, daysAgo, isPickedUp } = order;
  const { karmicName, city } = products.core.accounts.get(id(buyer));
  const request: MarketOrderRequest = {
    ...emptyOrder,
    shopId: shops.findOf(id(seller))?.id as number,
    items: items.map(([key, quantity, sku]) => {
      const productId = find(key);
      // Without a sku this looks for a variant whose sku is undefined; if there is none, variantId
      // stays undefined and the line is for the product itself.
      const variant = products.variantsOf(productId).find((each) => each.sku === sku);
      return { productId, variantId: variant?.id, quantity };
    }),
    deliveryType: isPickedUp ? "pickup" : "delivery",
    deliveryAddress: isPickedUp ? "" : `${city}, ${addresses[id(buyer) % addresses.length]}`,
    buyerName: karmicName ?? "",
  };
  const { id: orderId } = orders.place(id(buyer), request, ago(daysAgo * day));
  // Spreads the statuses evenly between the order and now, without touching either end. An order
  // from 12 days ago with two statuses moves 8 and 4 days ago. The order is looked up again before
  // each move, and an empty way leaves it as placed.
  for (const [index, status] of way.entries())
    orders.move(orders.find(orderId), status, {
      at: ago((daysAgo * day * (way.length - index)) / (way.length + 1)),
    });
}

/**
 * Picked by the buyer's id modulo the length, so a buyer has the same address in each order: id 7
 * gives index 1.
 */
const addresses = ["12, 7", "48, 3", "5, 21"];

const emptyShop: ShopRequest = {
  name: "",
  description: "",
  category: "other",
  city: "",
  address: "",
  phone: "",
  email: "",
  telegram: "",
  instagram: "",
  website: "",
};

/**
 * Goods that state no stock of their own start with 20 tracked units.
 */
const emptyProduct: ProductRequest = {
  name: "",
  shortDescription: "",
  fullDescription: "",
  category: "other",
  productType: "physical",
  basePrice: 0,
  stock: 20,
  trackStock: true,
  images: [],
};

/**
 * The const assertion keeps "external" as a literal type; as a plain string it would not fit a
 * union of payment methods in MarketOrderRequest.
 */
const emptyOrder = {
  paymentMethod: "external",
  deliveryNote: "",
  buyerPhone: "+7 900 000-00-00",
  buyerEmail: "",
  buyerNote: "",
} as const;
