/*
 * Checks paging, inserting and repeated queries against real SQLite. Each test has its own
 * database in memory, so ids start at 1.
 */
import { Database } from "./database";
import { Input } from "./input";

test("a long list is split into pages with total counts", () => {
  const db = new Database(":memory:");
  db.exec("CREATE TABLE goods (id INTEGER PRIMARY KEY, shop INTEGER)");
  // Shop 1 owns ids 1, 2, 4, 5 and 6, so two per page give three pages: 6 and 5, 4 and 2, then 1.
  for (const shop of [1, 1, 2, 1, 1, 1]) db.insert("goods", { shop });
  const read = (page: number | string) => {
    const part = new Input({ page, limit: "2" }).page();
    const { items, counts } = db.page<{ id: number }>(
      part,
      "SELECT id FROM goods WHERE shop = ? ORDER BY id DESC",
      1,
    );
    return [items.map(({ id }) => id), counts];
  };
  const counts = { totalPages: 3, total: 5 };
  expect(read("")).toEqual([[6, 5], { page: 1, ...counts }]);
  expect(read("3")).toEqual([[1], { page: 3, ...counts }]);
  expect(read(4)).toEqual([[], { page: 4, ...counts }]);
  db.close();
});

test("insert writes each value to its column and leaves the rest to the table's defaults", () => {
  const db = new Database(":memory:");
  db.exec(
    `CREATE TABLE lines (id INTEGER PRIMARY KEY, "order" INTEGER, name TEXT DEFAULT 'tea', isPaid INTEGER)`,
  );
  db.insert("lines", { name: "rice", order: 7, isPaid: true });
  // Null is written as NULL, while the undefined name is left out of the statement and becomes
  // 'tea'.
  const { id } = db.insert("lines", { isPaid: null, name: undefined, order: 8 });
  expect(id).toBe(2);
  expect(db.all("SELECT * FROM lines")).toEqual([
    { id: 1, order: 7, name: "rice", isPaid: 1 },
    { id: 2, order: 8, name: "tea", isPaid: null },
  ]);
  db.close();
});

test("the same query works with get, all and get again", () => {
  const db = new Database(":memory:");
  const sql = "SELECT ? AS value";
  // The third call reuses the statement of the first, after `all` has run the same SQL in between.
  expect([db.get(sql, 1), db.all(sql, 2), db.get(sql, 3)]).toEqual([
    { value: 1 },
    [{ value: 2 }],
    { value: 3 },
  ]);
  db.close();
});
