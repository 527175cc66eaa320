/*
 * Places market orders, reserves their stock and takes them through their statuses up to
 * completion or cancellation. `place` reserves each item, stores the order with its lines and
 * opens a deal, which holds the QMX if the buyer pays that way. `move` handles the steps in
 * between itself but hands the two final ones to the deals, which come back through the registered
 * `end` callback; only there are goods counted as sold or put back. Names, prices and file links
 * are copied into the lines, so later changes to a product don't alter the order's total.
 * `describe` turns a stored order into what buyer or seller may see.
 */
import type { MarketOrder, MarketOrderRequest, MarketOrderStatus, MarketOrdersPage } from "features/market";
import { SELLER_STATUS_TRANSITIONS } from "features/market/orders/orderStatuses";
import type { Core } from "../core/core";
import type { Deal, End } from "../core/deals";
import type { Input } from "../core/input";
import { leadTo } from "../core/pushes";
import { Refusal } from "../core/refusal";
import type { Text } from "../core/texts";
import type { Products, StoredVariant } from "./products";
import type { Shops } from "./shops";

/**
 * What remains of the request once shop and items have their own columns and rows. It is stored as
 * JSON in `details`.
 */
type Details = Omit<MarketOrderRequest, "items" | "shopId">;

/**
 * A row as `selectOrders` returns it: the columns of market_orders plus the seller from the joined
 * shop.
 */
interface StoredOrder {
  id: number;
  /**
   * null once the buyer's row in users is deleted.
   */
  buyer: number | null;
  /** null once the shop is deleted. */
  shop: number | null;
  /**
   * The shop's current owner, not a stored column, and therefore null too once the shop is
   * deleted.
   */
  seller: number | null;
  /** The shop's name when the order was placed. */
  shopName: string;
  status: MarketOrderStatus;
  /** In hundredths. */
  total: number;
  currency: string;
  /**
   * JSON of `Details`. `page` also filters by fields inside it, so renaming a key affects stored
   * orders.
   */
  details: string;
  createdAt: number;
}

/**
 * One ordered item as it was when the order was placed. `#take` fills it, and it is stored next to
 * the order's id.
 */
interface Line {
  product: number;
  variant: number | null;
  name: string;
  quantity: number;
  /** Per unit, in hundredths. */
  price: number;
  /** Whether the units were taken from the stock. */
  isCounted: boolean | number;
  /** The URL of a digital product when it was ordered. */
  download: string | null;
}

/** With the product's current data, if it still exists. */
type KnownLine = Line & { imageUrl: string | null; digitalUrl: string | null };

/** Notifications for the buyer. Those about completion and refunds are sent by `Deals`. */
const news: Partial<Record<MarketOrderStatus, Text>> = {
  confirmed: "Your order is confirmed",
  paid: "Your order is paid",
  shipped: "Your order has been sent",
  delivered: "Your order has arrived",
};

/**
 * From these statuses on, files are handed out even if the order also contains goods.
 */
const sentStatuses: MarketOrderStatus[] = ["shipped", "delivered", "completed"];

/**
 * The LEFT JOIN keeps orders whose shop is gone. A plain join would hide them from their buyers.
 */
const selectOrders =
  "SELECT market_orders.*, owner AS seller FROM market_orders LEFT JOIN shops ON shops.id = shop";

const day = 24 * 3_600_000;

/** Orders in the market. Order, stock and payment change in one transaction. */
export class Orders {
  constructor(
    readonly core: Core,
    readonly shops: Shops,
    readonly products: Products,
  ) {
    // Deleting a user or shop keeps the order and only empties the reference, while deleting an
    // order takes its lines along. The lines refer to products without a foreign key, so they
    // remain when a product is deleted. "order" is an SQL keyword and needs its quotes.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS market_orders (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        buyer INTEGER REFERENCES users ON DELETE SET NULL,
        shop INTEGER REFERENCES shops ON DELETE SET NULL,
        status TEXT NOT NULL DEFAULT 'new',
        total INTEGER NOT NULL,
        currency TEXT NOT NULL,
        details TEXT NOT NULL,
        createdAt INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS market_orders_of_buyer ON market_orders (buyer);
      CREATE INDEX IF NOT EXISTS market_orders_of_shop ON market_orders (shop);
      CREATE TABLE IF NOT EXISTS market_order_lines (
        "order" INTEGER NOT NULL REFERENCES market_orders ON DELETE CASCADE,
        product INTEGER NOT NULL,
        variant INTEGER,
        name TEXT NOT NULL,
        quantity INTEGER NOT NULL,
        isCounted INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS market_lines_of_order ON market_order_lines ("order");
    `);
    // SQLite accepts a new NOT NULL column only with a default, which rows already in the table
    // then show.
    core.db.addColumn("market_order_lines", "price INTEGER NOT NULL DEFAULT 0");
    core.db.addColumn("market_order_lines", "download TEXT");
    core.db.changeColumn("market_orders", "shop INTEGER REFERENCES shops ON DELETE SET NULL");
    core.db.addColumn("market_orders", "shopName TEXT NOT NULL DEFAULT ''");
    // While the shop exists, `shopName` stays empty and `describe` reads the name from the shop.
    // The trigger saves the name at the last moment. It has to run before the delete, because
    // afterwards `shop` is null and the condition would find no orders.
    core.db.exec(`
      CREATE TRIGGER IF NOT EXISTS orders_keep_name_of_shop BEFORE DELETE ON shops BEGIN
        UPDATE market_orders SET shopName = OLD.record ->> 'name' WHERE shop = OLD.id;
      END;
    `);

    // Keys inside the `details` JSON that hold the buyer's contact data and free text. They must
    // match the field names that `readOrder` returns.
    const words = ["buyerName", "buyerPhone", "buyerEmail", "buyerNote", "deliveryAddress", "deliveryNote"];
    core.accounts.eraseWith("buyer", "market_orders", "details", words);

    // Ties deeds that start with "order" to this class. `end` is the only place where an order
    // becomes completed or cancelled.
    core.deals.register("order", {
      reminder: "tomorrow",
      isDelivered: (id) => this.#isDelivered(this.find(id)),
      end: (id, end) => this.#end(id, end),
      lead: {
        payer: (orderId) => ({ type: "market_order", ...leadTo("OrderDetails", { orderId }) }),
        earner: () => ({ type: "market_order", ...leadTo("SellerOrders") }),
      },
    });
    // Opens deals at startup for unfinished orders that have none. The prefix in the query must
    // equal the one in `deedOf`, or orders that already have a deal would be picked again. Orders
    // without a buyer are left out, as a deal needs a payer.
    const older = core.db.all<StoredOrder>(
      `${selectOrders} WHERE status NOT IN ('completed', 'cancelled') AND buyer NOT NULL
       AND 'order:' || market_orders.id NOT IN (SELECT deed FROM deals)`,
    );
    for (const order of older) core.deals.open(this.#describeDeal(order));
  }

  /** Whether the goods were sent, or a file handed out. */
  #isDelivered(order: StoredOrder): boolean {
    // An order that contains only files counts as delivered as soon as it is paid, because
    // `findDownloads` hands them out then.
    const isOnItsWay = order.status === "shipped" || order.status === "delivered";
    return isOnItsWay || this.describe(order, true).downloads.length > 0;
  }

  /**
   * An order paid outside the app gets a deal too, with an amount of 0 and no deadline, so that
   * both kinds end the same way.
   */
  #describeDeal(order: StoredOrder): Deal {
    const { id, buyer, seller } = order;
    return {
      deed: deedOf(id),
      payer: buyer as number,
      earner: seller as number,
      amount: heldFor(order),
      description: "Order {about}",
      about: numberOf(id),
      latest: this.#findLatestDay(order),
    };
  }

  /** The deadline for the next step: three days to confirm, then two weeks for each step. */
  #findLatestDay(order: StoredOrder): number | undefined {
    // Counted from now, not from the order's creation, so each step starts a new period: 3 days
    // for a new order, 14 after it is confirmed. Without held QMX there is no deadline.
    const days = order.status === "new" ? 3 : 14;
    return heldFor(order) > 0 ? this.core.clock.now() + days * day : undefined;
  }

  /**
   * Checks the request, reserves the stock, stores the order and opens its deal. `at` sets another
   * time of creation. The seller's push isn't sent here; callers use `tellSeller` for that.
   */
  place(
    buyer: number,
    { shopId, items, ...details }: MarketOrderRequest,
    at = this.core.clock.now(),
  ): StoredOrder {
    const { accounts, db, deals } = this.core;
    const shop = this.shops.get(shopId, accounts.get(buyer));
    if (shop.owner === buyer) throw new Refusal(400, "This is your own shop");
    if (items.length === 0) throw new Refusal(400, "Please choose at least one product");
    return db.transact(() => {
      // Stock is reserved item by item. If a later item or check refuses the order, the exception
      // rolls back the whole transaction, including the units already reserved.
      const lines = items.map((item) => this.#take(shopId, item));
      // An address is required only if something has to be sent, so an order made up of files
      // passes without one.
      const isSent = details.deliveryType === "delivery" && lines.some(({ download }) => !download);
      if (isSent && !details.deliveryAddress) throw new Refusal(400, "Please enter the delivery address");
      // The set leaves one entry per currency. Two RUB lines give RUB and no others; a RUB and a
      // USD line leave USD in `others`, and the order is refused, because it has one total in one
      // currency.
      const [currency = "RUB", ...others] = new Set(lines.map((line) => line.currency));
      if (others.length > 0) throw new Refusal(400, "These products can't be ordered together");
      // In hundredths, like the prices: 2 units at 199.90 make 19990 * 2 = 39980.
      const total = lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
      const { id } = db.insert("market_orders", {
        buyer,
        shop: shopId,
        total,
        currency,
        details: JSON.stringify(details),
        createdAt: at,
      });
      // The currency belongs to the order and has no column in the lines, so it is removed here.
      for (const { currency: _, ...line } of lines) db.insert("market_order_lines", { order: id, ...line });
      const order = this.find(id);
      // `heldFor` needs the stored order, hence the check after the insert. Throwing still undoes
      // the insert and the reservations.
      if (heldFor(order) > 0 && currency !== "RUB")
        throw new Refusal(400, "Only prices in RUB can be paid in QMX");
      deals.open(this.#describeDeal(order), at);
      this.#showChange(order);
      return order;
    });
  }

  /** Validates an order without placing it. */
  validate({ shopId, items }: Pick<MarketOrderRequest, "shopId" | "items">) {
    // `#take` can only check by really reserving, so the transaction is always left by an
    // exception. This object marks the planned one; any other error is a real refusal and is
    // passed on.
    const undo = new Error();
    this.shops.get(shopId, { ID: 0 });
    try {
      this.core.db.transact(() => {
        for (const item of items) this.#take(shopId, item);
        throw undo;
      });
    } catch (error) {
      if (error !== undo) throw error;
    }
  }

  /** Reserves the units of one item and returns its price per unit. */
  #take(shopId: number, { productId, variantId, quantity }: MarketOrderRequest["items"][number]) {
    const { db } = this.core;
    const product = this.products.find(productId);
    // The client names shop and products separately, so each product must be shown to belong to
    // the shop that receives the order.
    if (product.shop !== shopId) throw new Refusal(400, "These products can't be ordered together");
    const { name, basePrice, salePrice, currency, trackStock, digitalUrl } = JSON.parse(product.record);
    const variants = this.products.variantsOf(productId);
    const variant = variants.find(({ id }) => id === variantId);
    if (variantId && !variant) throw new Refusal(404, "This product is no longer available");
    // A product with variants can't be ordered as such, since stock and price may depend on the
    // variant.
    if (!variant && variants.length > 0)
      throw new Refusal(400, "Please choose a variant of “{name}” on its page", { values: { name } });
    const own: { price?: number; salePrice?: number } = variant ? JSON.parse(variant.record) : {};
    if (trackStock) {
      // The WHERE clause checks and reserves in one step, and no changed row means too few units.
      // For a variant only `reserved` grows: with stock 5 and 3 reserved, 2 more fit but 3 don't.
      // A product without variants loses the units from `stock` at once.
      const { changes } = variant
        ? db.run(
            "UPDATE product_variants SET reserved = reserved + ?1 WHERE id = ?2 AND stock - reserved >= ?1",
            quantity,
            variant.id,
          )
        : db.run("UPDATE products SET stock = stock - ?1 WHERE id = ?2 AND stock >= ?1", quantity, productId);
      if (changes === 0)
        throw new Refusal(409, "There is not enough of “{name}” any more", { values: { name } });
    }
    // The price is the first one that isn't empty or 0: the variant's sale price, its own price,
    // the product's sale price, the base price. A variant at 120 thus costs 12000 hundredths even
    // if the product is on sale for 80. Rounding is needed because 19.99 * 100 is slightly below
    // 1999 in floating point.
    const line: Line = {
      product: productId,
      variant: variant?.id ?? null,
      name: nameLine(name, variant),
      quantity,
      price: Math.round((own.salePrice || own.price || salePrice || basePrice) * 100),
      isCounted: trackStock,
      download: digitalUrl || null,
    };
    return { ...line, currency };
  }

  find(id: number): StoredOrder {
    const order = this.core.db.get<StoredOrder>(`${selectOrders} WHERE market_orders.id = ?`, id);
    if (!order) throw new Refusal(404, "This order is not there");
    return order;
  }

  /** Throws unless the user has one of the roles in this order. */
  check(id: number, user: number, who: ("buyer" | "seller")[]): StoredOrder {
    // Strangers get the same answer as for an order that doesn't exist, so they can't find out
    // which ids are taken.
    const order = this.find(id);
    if (!who.some((role) => order[role] === user)) throw new Refusal(404, "This order is not there");
    return order;
  }

  /** A buyer who already has the download can't get a refund, unless the seller cancels. */
  cancel(order: StoredOrder, user: number) {
    // `describe` is asked as for the buyer, because otherwise it returns no downloads at all.
    if (order.buyer === user && this.describe(order, true).downloads.length > 0)
      throw new Refusal(409, "The order can't go that way any more");
    this.move(order, "cancelled", { by: user });
  }

  /**
   * Takes the order to the next status if the seller's transitions allow it. `by` is the one who
   * acts, by default the seller, and `at` sets another time for the step.
   */
  move(
    order: StoredOrder,
    status: MarketOrderStatus,
    { by = order.seller ?? undefined, at }: { by?: number; at?: number } = {},
  ) {
    const { db, deals } = this.core;
    if (!SELLER_STATUS_TRANSITIONS[order.status].includes(status))
      throw new Refusal(409, "The order can't go that way any more");
    const deed = deedOf(order.id);
    // Final statuses aren't written here. Ending the deal settles the payment, and `#end` then
    // changes status and stock.
    if (status === "completed") return deals.end(deed, "delivered", { by, at });
    if (status === "cancelled") return deals.end(deed, "called off", { by, at });
    db.transact(() => {
      db.run("UPDATE market_orders SET status = ? WHERE id = ?", status, order.id);
      // `order` still holds the old status, so the new one is put in before the deadline is worked
      // out. Otherwise a new order that gets confirmed would be given 3 days instead of 14.
      deals.setLatest(deed, this.#findLatestDay({ ...order, status }));
      this.#showChange(order);
    });
    // Not reached if the transaction throws, so a failed step sends no push. Steps with a given
    // time are silent as well.
    if (!at) this.#notifyBuyer(order, status);
  }

  /**
   * Called when the deal ends, by whatever route. Every end other than "delivered" cancels the
   * order and returns its stock.
   */
  #end(id: number, end: End) {
    const status: MarketOrderStatus = end === "delivered" ? "completed" : "cancelled";
    this.core.db.run("UPDATE market_orders SET status = ? WHERE id = ?", status, id);
    if (end === "delivered") this.#sell(id);
    else this.#putBack(id);
    this.#showChange(this.find(id));
  }

  /** Refreshes the order on the devices of buyer and seller. */
  #showChange({ buyer, seller }: StoredOrder) {
    const { live } = this.core;
    if (buyer) live.tellChange(buyer, "market", "orders");
    if (!seller) return;
    live.tellChange(seller, "market", "orders");
    live.tellChange(seller, "market", "ownShop");
  }

  /**
   * Sales grow for all lines, counted or not. Only variants still need their stock settled, as
   * `#take` has already lowered that of plain products. The seller may have reduced the stock
   * meanwhile: with stock 1 and 2 units sold, `max` stops at 0 instead of -1.
   */
  #sell(order: number) {
    const { db } = this.core;
    for (const { product, variant, quantity, isCounted } of this.#linesOf(order)) {
      db.run("UPDATE products SET sales = sales + ? WHERE id = ?", quantity, product);
      if (isCounted && variant)
        db.run(
          "UPDATE product_variants SET stock = max(stock - ?1, 0), reserved = reserved - ?1 WHERE id = ?2",
          quantity,
          variant,
        );
    }
  }

  /**
   * The reverse of `#take`: variants lose the reservation, plain products get their units back.
   * Uncounted lines are skipped, since adding them would create stock that was never taken.
   */
  #putBack(order: number) {
    const { db } = this.core;
    for (const { product, variant, quantity } of this.#linesOf(order).filter(({ isCounted }) => isCounted)) {
      if (variant)
        db.run("UPDATE product_variants SET reserved = reserved - ? WHERE id = ?", quantity, variant);
      else db.run("UPDATE products SET stock = stock + ? WHERE id = ?", quantity, product);
    }
  }

  /**
   * Image and link come from the product as it is now and are null once it is deleted; name, price
   * and `download` come from the line. SQLite returns `isCounted` as 0 or 1.
   */
  #linesOf(order: number): KnownLine[] {
    return this.core.db.all(
      `SELECT market_order_lines.*, record ->> 'mainImageUrl' AS imageUrl, record ->> 'digitalUrl' AS digitalUrl
       FROM market_order_lines LEFT JOIN products ON products.id = product WHERE "order" = ?`,
      order,
    );
  }

  /** The orders of a buyer or of a shop, newest first. */
  page(side: "buyer" | "shop", id: number, input: Input): MarketOrdersPage {
    // An empty status or source, or no channel, switches that filter off. `side` is used as a
    // column name in the SQL, so it must remain one of the two fixed words.
    const { items, counts } = this.core.db.page<StoredOrder>(
      input.page(),
      `${selectOrders} WHERE ${side} = ?1 AND (?2 = '' OR status = ?2)
       AND (?3 = '' OR details ->> 'source' = ?3) AND (?4 IS NULL OR details ->> 'sourceChannelId' = ?4)
       ORDER BY market_orders.id DESC`,
      id,
      input.text("status", 20),
      input.text("source", 50),
      input.optionalId("sourceChannelId"),
    );
    return { orders: items.map((order) => this.describe(order, side === "buyer")), ...counts };
  }

  /** Sellers also see the buyer, buyers their downloads. */
  describe(order: StoredOrder, isForBuyer: boolean): MarketOrder {
    const { accounts, clock, db } = this.core;
    const details: Details = JSON.parse(order.details);
    const lines = this.#linesOf(order.id);
    const buyer = order.buyer ? accounts.find(order.buyer) : undefined;
    // The shop's current name and logo are shown. Once the shop is deleted, the name saved by the
    // trigger takes over and the logo is empty.
    const shop = db.get<{ name: string; logoUrl: string | null }>(
      "SELECT record ->> 'name' AS name, record ->> 'logoUrl' AS logoUrl FROM shops WHERE id = ?",
      order.shop ?? 0,
    );
    return {
      ID: order.id,
      orderNumber: numberOf(order.id),
      CreatedAt: clock.stamp(order.createdAt),
      status: order.status,
      total: order.total / 100,
      currency: order.currency,
      itemsCount: lines.reduce((sum, { quantity }) => sum + quantity, 0),
      items: lines.map(({ name, quantity, price, imageUrl }) => {
        return { name, quantity, total: (price * quantity) / 100, imageUrl: imageUrl ?? "" };
      }),
      shopInfo: { name: shop?.name ?? order.shopName, logoUrl: shop?.logoUrl ?? "" },
      buyerInfo: buyer && {
        avatarUrl: buyer.avatarUrl ?? "",
        spiritualName: buyer.spiritualName ?? "",
        karmicName: buyer.karmicName ?? "",
      },
      buyerName: details.buyerName,
      buyerPhone: details.buyerPhone,
      deliveryType: details.deliveryType,
      deliveryAddress: details.deliveryAddress,
      deliveryNote: details.deliveryNote,
      buyerNote: details.buyerNote,
      paymentMethod: details.paymentMethod,
      downloads: isForBuyer ? findDownloads(order.status, lines) : [],
    };
  }

  tellSeller({ id, seller, total, currency }: StoredOrder) {
    const about = { number: numberOf(id), amount: total / 100, currency };
    this.core.pushes.send(seller as number, (say) => ({
      notification: {
        title: say("New order"),
        body: say("Order {number} for {amount} {currency}", about),
      },
      data: { type: "market_order", ...leadTo("SellerOrders") },
    }));
  }

  /**
   * Statuses without an entry in `news`, and orders whose buyer is gone, cause no push.
   */
  #notifyBuyer(order: StoredOrder, status: MarketOrderStatus) {
    const title = news[status];
    if (!order.buyer || !title) return;
    const number = numberOf(order.id);
    const shop = this.describe(order, false).shopInfo?.name ?? "";
    // After a block, the buyer doesn't get the shop's name: the seller could put a message into it.
    const isHeard = this.core.people.maySee(order.buyer, order.seller ?? 0);
    this.core.pushes.send(order.buyer, (say) => ({
      notification: {
        title: say(title),
        body: isHeard ? say("{shop}, order {number}", { shop, number }) : say("Order {number}", { number }),
      },
      data: { type: "market_order", ...leadTo("OrderDetails", { orderId: order.id }) },
    }));
  }
}

/**
 * Order 42 becomes SV-10042. The number is only for display; routes and deeds use the id.
 */
const numberOf = (order: number): string => `SV-${10_000 + order}`;
const deedOf = (order: number) => `order:${order}`;

/** The QMX held for an order. */
const heldFor = ({ total, details }: StoredOrder) =>
  (JSON.parse(details) as Details).paymentMethod === "qmx" ? total / 100 : 0;

/**
 * Buyers keep a paid file even if the product is deleted. If the order also contains goods, its files become
 * available when the goods are sent, because until then it can be refunded completely.
 */
function findDownloads(status: MarketOrderStatus, lines: KnownLine[]): MarketOrder["downloads"] {
  // The product's current link is preferred, so a file the seller has replaced reaches earlier
  // buyers too. The link from the order is used when the product is gone or has none.
  const files = lines.flatMap(({ name, digitalUrl, download }) =>
    download ? [{ name, url: digitalUrl || download }] : [],
  );
  // With a book and a PDF in one order, "paid" gives no downloads and "shipped" gives the PDF.
  // With only the PDF, "paid" is enough.
  const isHandedOut = sentStatuses.includes(status) || (status === "paid" && files.length === lines.length);
  return isHandedOut ? files : [];
}

/**
 * A variant without a name is shown by its SKU.
 */
const nameLine = (name: string, variant?: StoredVariant) =>
  variant ? `${name}, ${JSON.parse(variant.record).name || variant.sku}` : name;

/**
 * Reads an order from the client. Prices aren't part of it, and quantities above 10,000 are
 * lowered to that. An empty source becomes undefined, which `JSON.stringify` leaves out of the
 * stored details.
 */
export function readOrder(input: Input): MarketOrderRequest {
  const line = (name: string) => input.text(name, 300).trim();
  return {
    shopId: input.id("shopId"),
    items: input.list("items").map((item) => ({
      productId: item.id("productId"),
      variantId: item.optionalId("variantId"),
      quantity: Math.min(item.id("quantity"), 10_000),
    })),
    deliveryType: input.choice("deliveryType", ["delivery", "pickup"]),
    paymentMethod: input.choice("paymentMethod", ["external", "qmx"]),
    deliveryAddress: line("deliveryAddress"),
    deliveryNote: line("deliveryNote"),
    buyerName: input.requiredText("buyerName", 300).trim(),
    buyerPhone: line("buyerPhone"),
    buyerEmail: line("buyerEmail"),
    buyerNote: input.text("buyerNote", 2000).trim(),
    source: line("source") || undefined,
    sourcePostId: input.optionalId("sourcePostId"),
    sourceChannelId: input.optionalId("sourceChannelId"),
  };
}
