/*
 * Registers the HTTP routes of the market and links it with the rest of the server: demo data, the
 * assistant's knowledge, the map and the check of orders in posts. The routes read their input,
 * look up the shop, product or order on behalf of the signed-in user, and leave most rules to the
 * shops, products, orders and reviews objects, which share one core and its database. Plans and
 * promotions are paid in the same transaction that stores them, so a refused payment changes
 * nothing. Shops are built first, then products, then orders, because the later ones take the
 * earlier ones as arguments.
 */
import { hasPlace } from "core/map/hasPlace";
import type { FastifyInstance } from "fastify";
import type { SellerStats, ShopPlanStatus } from "features/market";
import { orderStatuses } from "features/market/orders/orderStatuses";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Refusal } from "../core/refusal";
import { readOpinion } from "../core/reviews";
import { say } from "../core/texts";
import { productCategories, shopCategories } from "./categories";
import { openShops } from "./demoShops";
import { Orders, readOrder } from "./orders";
import { describeGoods } from "./passages";
import { Products, plans, readProduct } from "./products";
import { ProductReviews } from "./reviews";
import { average, readShop, Shops } from "./shops";

const day = 24 * 3_600_000;
/** In QMX, for one day at the top of the lists. */
const promotionPrice = 20;

export function market(api: FastifyInstance, core: Core) {
  const { accounts, clock, db, demo, knowledge, uploads, wallet } = core;
  const shops = new Shops(core);
  const products = new Products(core, shops);
  const orders = new Orders(core, shops, products);
  const reviews = new ProductReviews(core, products);
  core.secrets.push(
    "SELECT * FROM market_orders",
    "SELECT id, record FROM shops",
    "SELECT id, record FROM products",
  );

  // Checking an order this way reserves no stock: `validate` goes through the items and then rolls
  // everything back.
  core.postOffers.checkOrder = (order) => orders.validate(order);
  demo.set("market", (people) => openShops({ shops, products, orders, reviews }, people));
  knowledge.add("market", (reader) => describeGoods(core, reader));
  // The points are worked out per viewer. Shops without a place are dropped before the last step,
  // which relies on latitude and longitude being there.
  core.mapPoints.push((viewer) =>
    shops
      .findOpen(viewer)
      .map((shop) => shops.describe(shop))
      .filter(hasPlace)
      .map(({ ID: id, latitude, longitude, name: title, city, logoUrl: avatarUrl }) => {
        return { id, type: "shop", latitude, longitude, title, subtitle: city, avatarUrl, city };
      }),
  );

  // The three routes differ only in their path. The image may come in a field called photo or
  // file, and only its URL is returned; it has to be sent again with the shop or product to be
  // stored there.
  for (const path of ["/shops/upload-logo", "/shops/upload-cover", "/products/upload-photo"])
    api.post(path, async (request) => ({
      url: (await uploads.receive(request, ["photo", "file"], images, 10)).url,
    }));

  api.get("/shops", async ({ user, input, tradition }) => shops.list(user, input, tradition));
  api.get("/shops/categories", async () => shopCategories);

  // Fastify prefers a fixed segment to a parameter, so "my", "categories" or "plans" never reach
  // `/shops/:id` as an id, whatever the order of registration.
  api.get("/shops/my", async ({ user }) => ({ hasShop: true, shop: shops.describe(shops.ownOf(user)) }));

  api.get("/shops/can-create", async ({ user, language }) =>
    shops.findOf(user.ID)
      ? { canCreate: false, message: say(language, "You have a shop already") }
      : { canCreate: true },
  );

  api.get("/shops/:id", async ({ user, input }) => shops.describe(shops.get(input.id("id"), user)));
  api.get("/shops/:id/products", async ({ user, input, tradition }) => {
    const shop = shops.get(input.id("id"), user);
    return products.list(user, input, tradition, shop.id);
  });

  api.post("/shops", async ({ user, input }) => {
    // Read before the transaction starts, so that malformed input is refused without touching the
    // database.
    const shop = readShop(input);
    return db.transact(() => ({ ID: shops.open(user.ID, shop) }));
  });

  api.put("/shops/:id", async ({ user, input }) => {
    const shop = shops.get(input.id("id"), user);
    // `shops.get` looks up a shop for a viewer, who need not be its owner, so ownership is checked
    // separately before the update.
    if (shop.owner !== user.ID) throw new Refusal(403, "You can only do this for yourself");
    shops.update(shop.id, readShop(input));
    return { ok: true };
  });

  api.get("/shops/seller/stats", async ({ user }): Promise<SellerStats> => {
    const shop = shops.ownOf(user);
    // Views and products are counted in subqueries, because joining products to orders would
    // multiply the rows: 3 products and 4 orders would give 12. Without products, `coalesce` turns
    // the sum from NULL into 0.
    const sums = db.get<Omit<SellerStats, "averageRating">>(
      `SELECT (SELECT coalesce(sum(views), 0) FROM products WHERE shop = ?1) AS totalViews,
              (SELECT count(*) FROM products WHERE shop = ?1) AS totalProducts,
              count(*) AS totalOrders, count(*) FILTER (WHERE status = 'new') AS pendingOrders
       FROM market_orders WHERE shop = ?1`,
      shop.id,
    );
    // The cast holds because an aggregate query without GROUP BY returns exactly one row, even for
    // a shop without orders.
    return { ...(sums as NonNullable<typeof sums>), averageRating: average(shop) };
  });

  api.get("/shops/plans", async () => ({ plans: Object.keys(plans).map((code) => ({ code })) }));

  api.get("/shops/my/plan-status", async ({ user, language }): Promise<ShopPlanStatus> => {
    const shop = shops.ownOf(user);
    // The stored plan must be a key of `plans`, otherwise this destructuring throws. A limit of 0
    // means no limit; with a limit of 10, a shop with 9 products can add one more and a shop with
    // 10 can't.
    const { title, limit } = plans[shop.plan as keyof typeof plans];
    return {
      planCode: shop.plan,
      planTitle: say(language, title),
      productsLimit: limit,
      currentProducts: shop.productsCount,
      canCreateProducts: limit === 0 || shop.productsCount < limit,
    };
  });

  api.post("/shops/my/subscribe", async ({ user, input }) => {
    const plan = input.choice("planCode", ["basic", "pro_shop", "plus_shop"]);
    return db.transact(() => {
      // The shop is read inside the transaction, so the comparison, the payment and the new plan
      // all refer to the same state of the row.
      const shop = shops.ownOf(user);
      if (shop.plan === plan) throw new Refusal(409, "You have this plan already");
      const { title, price } = plans[plan];
      // The time keeps the deeds apart when a shop changes its plan and later comes back to an
      // earlier one.
      const deed = `plan:${shop.id}:${plan}:${clock.now()}`;
      wallet.spend(user.ID, { deed, amount: price, description: "Shop plan: {about}", about: title });
      db.run("UPDATE shops SET plan = ? WHERE id = ?", plan, shop.id);
      return { ok: true };
    });
  });

  // The codes are repeated in the `input.choice` calls of the geo-boost and promote routes; change
  // them together.
  api.get("/shops/promotion-tariffs", async () => ({
    tariffs: [
      { code: "product_24h", scope: "product", price: promotionPrice },
      { code: "shop_city_boost_24h", scope: "shop", price: promotionPrice },
    ],
  }));

  /** Extends the promotion by a day, from the end of the current one if there is one. */
  function promote(user: number, table: "shops" | "products", column: string, id: number, about: string) {
    // Table and column become part of the SQL text, since placeholders can't stand for names.
    // Callers must pass fixed names, never input, and must open the transaction themselves so that
    // payment and extension succeed or fail together.
    const until = db.get<{ until: number }>(
      `SELECT ${column} AS until FROM ${table} WHERE id = ?`,
      id,
    )?.until;
    // A promotion that is over, or was never bought, counts from now. If the current one has 5
    // hours left, the new end is 29 hours from now, so no paid time is lost.
    const next = Math.max(until ?? 0, clock.now()) + day;
    // The new end is part of the deed. As it moves on by at least a day with each purchase, a
    // second purchase for the same shop or product gets a different deed.
    const deed = `promotion:${table}:${id}:${next}`;
    wallet.spend(user, { deed, amount: promotionPrice, description: "Promotion: {about}", about });
    db.run(`UPDATE ${table} SET ${column} = ? WHERE id = ?`, next, id);
    return { ok: true };
  }

  api.post("/shops/:id/geo-boost", async ({ user, input }) => {
    const shop = shops.get(input.id("id"), user);
    if (shop.owner !== user.ID) throw new Refusal(403, "You can only do this for yourself");
    // The result isn't needed, as there is one tariff for shops; the call only checks what the
    // client sent.
    input.choice("tariffCode", ["shop_city_boost_24h"]);
    const { name } = shops.describe(shop);
    return db.transact(() => promote(user.ID, "shops", "boostedUntil", shop.id, name));
  });

  api.get("/products", async ({ user, input, tradition }) => products.list(user, input, tradition));
  api.get("/products/categories", async () => productCategories);
  api.get("/products/my", async ({ user, input }) => products.listOwn(user, input));
  api.get("/products/:id", async ({ user, input }) => products.show(input.id("id"), user));

  api.post("/products", async ({ user, input }) => {
    const product = readProduct(input);
    return { ID: products.add(shops.ownOf(user), product) };
  });

  api.put("/products/:id", async ({ user, input }) => {
    const { id } = products.findOwn(input.id("id"), user);
    products.update(id, readProduct(input));
    return { ok: true };
  });

  api.delete("/products/:id", async ({ user, input }) => {
    // Order lines hold the product's id without a foreign key, along with its name, price and
    // download, so existing orders outlive the product.
    db.run("DELETE FROM products WHERE id = ?", products.findOwn(input.id("id"), user).id);
    return { ok: true };
  });

  api.put("/products/:id/stock", async ({ user, input }) => {
    const { id } = products.findOwn(input.id("id"), user);
    // The number means different things in the two tables. A variant's stock still includes units
    // reserved by open orders, while a product's own stock has them taken off already. The
    // condition on the product keeps a variant of another product from being changed.
    const variant = input.optionalId("variantId");
    const stock = input.count("stock");
    if (variant)
      db.run("UPDATE product_variants SET stock = ? WHERE id = ? AND product = ?", stock, variant, id);
    else db.run("UPDATE products SET stock = ? WHERE id = ?", stock, id);
    return { ok: true };
  });

  api.post("/products/:id/promote", async ({ user, input }) => {
    const product = products.findOwn(input.id("id"), user);
    input.choice("tariffCode", ["product_24h"]);
    const { name } = JSON.parse(product.record);
    return db.transact(() => promote(user.ID, "products", "promotedUntil", product.id, name));
  });

  api.post("/products/:id/favorite", async ({ user, input }) => {
    const { id } = products.get(input.id("id"), user);
    // Works as a switch: the delete itself tells whether the product was a favorite. If a row went
    // away, the answer is false; if none did, one is inserted and the answer is true.
    const gone =
      db.run("DELETE FROM product_favorites WHERE user = ? AND product = ?", user.ID, id).changes > 0;
    if (!gone) db.insert("product_favorites", { user: user.ID, product: id });
    return { isFavorite: !gone };
  });

  api.get("/products/:id/reviews", async ({ user, input }) =>
    reviews.page(products.get(input.id("id"), user).id, user.ID, input),
  );

  api.post("/products/:id/reviews", async ({ user, input }) => {
    // The opinion is read first, so the transaction covers only the product lookup and the writing
    // of the review.
    const opinion = readOpinion(input);
    return db.transact(() => {
      reviews.write(products.get(input.id("id"), user).id, user.ID, opinion);
      return { ok: true };
    });
  });

  api.post("/orders", async ({ user, input }) => {
    // The request carries no prices; `orders.place` takes them from the stored products.
    const request = readOrder(input);
    return db.transact(() => {
      const order = orders.place(user.ID, request);
      orders.tellSeller(order);
      // `describe` turns the stored hundredths into currency units, so a stored total of 39980 is
      // returned as 399.8.
      const { orderNumber, total } = orders.describe(order, true);
      return { orderId: order.id, orderNumber, total };
    });
  });

  api.get("/orders/my", async ({ user, input }) => orders.page("buyer", user.ID, input));
  api.get("/orders/seller", async ({ user, input }) => orders.page("shop", shops.ownOf(user).id, input));

  api.get("/orders/:id", async ({ user, input }) => {
    const order = orders.check(input.id("id"), user.ID, ["buyer", "seller"]);
    // The second argument decides whether downloads are included, so a seller who opens the order
    // doesn't get them.
    return orders.describe(order, order.buyer === user.ID);
  });

  api.post("/orders/:id/cancel", async ({ user, input }) => {
    // Both sides may cancel, but `cancel` applies a stricter rule to the buyer, which is why the
    // user is passed along.
    orders.cancel(orders.check(input.id("id"), user.ID, ["buyer", "seller"]), user.ID);
    return { ok: true };
  });

  api.put("/orders/:id/status", async ({ user, input }) => {
    // Only the seller moves an order forward; which steps are possible from the current status is
    // decided in `move`.
    const order = orders.check(input.id("id"), user.ID, ["seller"]);
    orders.move(order, input.choice("status", orderStatuses));
    return { ok: true };
  });

  api.get("/orders/:id/contact-buyer", async ({ user, input }) => {
    const { id, buyer } = orders.check(input.id("id"), user.ID, ["seller"]);
    const person = accounts.get(buyer ?? 0);
    // The name is the one entered with the order, which can differ from the names in the buyer's
    // account.
    return { buyerId: person.ID, buyerName: orders.describe(orders.find(id), false).buyerName };
  });
}
