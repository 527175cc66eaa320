/*
 * Connects the general reviews, whose subject is a text such as product:42, with the products and
 * shops they rate. Database triggers carry each inserted or deleted review over to the totals, so
 * the methods here never touch those themselves.
 */
import type { ProductReviewsPage } from "features/market";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Products } from "./products";

/** Keeps the average ratings of product and shop up to date, also when a deleted account takes its review along. */
export class ProductReviews {
  constructor(
    readonly core: Core,
    readonly products: Products,
  ) {
    // Inserting adds the NEW row's rating, deleting subtracts the OLD one's.
    for (const [event, review, sign] of [
      ["INSERT", "NEW", "+"],
      ["DELETE", "OLD", "-"],
    ]) {
      // Ratings are kept as a sum: a 5 and a 4 give 9 with a count of 2, hence 4.5.
      const change = `SET ratings = ratings ${sign} ${review}.rating, reviewsCount = reviewsCount ${sign} 1`;
      // For product:42 the prefix has 8 characters, so substr starts at the ninth and gives 42.
      const product = `CAST(substr(${review}.subject, length('product:') + 1) AS INTEGER)`;
      // An existing trigger is kept as it is, so changed SQL has no effect on a database that
      // already has it.
      core.db.exec(`
        CREATE TRIGGER IF NOT EXISTS product_ratings_follow_${event} AFTER ${event} ON reviews
        WHEN ${review}.subject GLOB 'product:*' BEGIN
          UPDATE products ${change} WHERE id = ${product};
          UPDATE shops ${change} WHERE id = (SELECT shop FROM products WHERE id = ${product});
        END;
      `);
    }
  }

  page(product: number, viewer: number, input: Input): ProductReviewsPage {
    const { clock, reviews } = this.core;
    const { items, counts } = reviews.list(`product:${product}`, viewer, input.page(10));
    return {
      reviews: items.map(({ id, author, rating, comment, createdAt }) => ({
        ID: id,
        user: { name: nameOf(author) },
        rating,
        title: "",
        comment,
        isVerifiedPurchase: this.#hasBought(product, author.ID),
        CreatedAt: clock.stamp(createdAt),
      })),
      total: counts.total,
    };
  }

  write(productId: number, author: number, opinion: { rating: number; comment: string }, at?: number) {
    const { db, reviews } = this.core;
    const { shop } = this.products.find(productId);
    if (db.get("SELECT 1 FROM shops WHERE id = ? AND owner = ?", shop, author))
      throw new Refusal(403, "You can't review your own products");
    reviews.add(`product:${productId}`, author, opinion, at);
  }

  /**
   * Only completed orders count as a purchase.
   */
  #hasBought(product: number, buyer: number): boolean {
    return !!this.core.db.get(
      `SELECT 1 FROM market_orders JOIN market_order_lines ON "order" = market_orders.id
       WHERE buyer = ? AND status = 'completed' AND market_order_lines.product = ?`,
      buyer,
      product,
    );
  }
}
