import type { ProductReviewsPage } from "features/market";
import { nameOf, toUser } from "../core/accounts";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Products } from "./products";

interface Row {
  id: number;
  author: number;
  profile: string;
  rating: number;
  comment: string;
  isBuyer: number;
  createdAt: number;
}

/** One of each person for each product. The averages of product and shop follow at once. */
export class Reviews {
  constructor(
    readonly core: Core,
    readonly products: Products,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS product_reviews (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        product INTEGER NOT NULL REFERENCES products ON DELETE CASCADE,
        author INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        rating INTEGER NOT NULL,
        comment TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        UNIQUE (product, author)
      );
    `);
  }

  page(product: number, input: Input): ProductReviewsPage {
    const { clock, db } = this.core;
    const { limit, offset } = input.page(10);
    const rows = db.all<Row>(
      `SELECT product_reviews.*, profile, EXISTS (
         SELECT 1 FROM market_orders JOIN market_order_lines ON "order" = market_orders.id
         WHERE buyer = author AND status = 'completed' AND market_order_lines.product = ?1
       ) AS isBuyer
       FROM product_reviews JOIN users ON users.id = author WHERE product = ?1
       ORDER BY product_reviews.id DESC LIMIT ?2 OFFSET ?3`,
      product,
      limit,
      offset,
    );
    return {
      reviews: rows.map(({ id, author, profile, rating, comment, isBuyer, createdAt }) => ({
        ID: id,
        user: { name: nameOf(toUser({ id: author, profile })) },
        rating,
        title: "",
        comment,
        isVerifiedPurchase: isBuyer === 1,
        CreatedAt: clock.stamp(createdAt),
      })),
      total: this.products.find(product).reviewsCount,
    };
  }

  write(productId: number, author: number, rating: number, comment: string, at = this.core.clock.now()) {
    const { db } = this.core;
    const { shop } = this.products.find(productId);
    if (db.get("SELECT 1 FROM shops WHERE id = ? AND owner = ?", shop, author))
      throw new Refusal(403, "Others have to judge your own products");
    db.transact(() => {
      const { changes } = db.run(
        "INSERT OR IGNORE INTO product_reviews (product, author, rating, comment, createdAt) VALUES (?, ?, ?, ?, ?)",
        productId,
        author,
        rating,
        comment,
        at,
      );
      if (changes === 0) throw new Refusal(409, "You have written about this product already");
      for (const [table, id] of [
        ["products", productId],
        ["shops", shop],
      ] as const)
        db.run(
          `UPDATE ${table} SET ratings = ratings + ?, reviewsCount = reviewsCount + 1 WHERE id = ?`,
          rating,
          id,
        );
    });
  }
}
