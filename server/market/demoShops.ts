import type { MarketOrderStatus, ProductRequest, ShopRequest } from "features/market";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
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

interface DemoShop extends Partial<ShopRequest> {
  owner: PersonKey;
  name: string;
  city: string;
  products: DemoProduct[];
}

interface DemoProduct extends Partial<ProductRequest> {
  name: string;
  basePrice: number;
  reviews?: [author: PersonKey, rating: number, comment: string][];
}

const day = 24 * 60;

/** What the community sells. */
export function openShops({ shops, products, orders, reviews }: Market, { id, ago }: DemoPeople) {
  for (const { owner, products: goods, ...shop } of demoShops) {
    const shopId = shops.open(id(owner), { ...emptyShop, ...shop }, ago(60 * day));
    for (const { reviews: said = [], ...product } of goods) {
      const seller = shops.findOf(id(owner));
      if (!seller) continue;
      const productId = products.add(seller, { ...emptyProduct, ...product });
      for (const [author, rating, comment] of said)
        reviews.write(productId, id(author), { rating, comment }, ago(day));
    }
    const [first] = goods;
    const productId = first && products.newestOf(shopId);
    if (!productId) continue;
    for (const [index, way] of demoOrders.entries()) {
      const order = orders.place(
        id("vera"),
        { ...emptyOrder, shopId, items: [{ productId, quantity: 1 }] },
        ago((index + 1) * day),
      );
      for (const status of way) orders.move(orders.find(order.id), status, ago(index * day));
    }
  }
}

/** How far Vera's orders have come. */
const demoOrders: MarketOrderStatus[][] = [[], ["confirmed", "paid", "shipped"]];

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

const emptyOrder = {
  deliveryType: "delivery",
  paymentMethod: "external",
  deliveryAddress: "Москва, Покровка 12, кв. 7",
  deliveryNote: "",
  buyerName: "Вера Соколова",
  buyerPhone: "+7 900 000-00-00",
  buyerEmail: "",
  buyerNote: "",
} as const;

const demoShops: DemoShop[] = [
  {
    owner: "mikhail",
    name: "Пасека Мукунды",
    description: "Мёд с пасеки под Новосибирском: собран в июле и не нагревался.",
    category: "food",
    city: "Novosibirsk",
    products: [
      {
        name: "Сибирский липовый мёд, 1 кг",
        shortDescription: "Собран в июле, без нагрева, в стеклянной банке.",
        category: "food",
        basePrice: 900,
        salePrice: 790,
        reviews: [["grace", 5, "Smells of summer."]],
      },
    ],
  },
];
