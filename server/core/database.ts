import Libsql from "libsql";

export type Value = string | number | bigint | boolean | Buffer | null | undefined;
type Statement = Libsql.Statement<Value[]>;

export interface Part {
  limit: number;
  offset: number;
}

export interface Page<Row> {
  items: Row[];
  /** Sent along with the items. */
  counts: { page: number; totalPages: number; total: number };
}

/** SQLite with bound values and plain records. All calls are synchronous. */
export class Database {
  readonly #connection: Libsql.Database;
  readonly #statements = new Map<string, Statement>();
  /** Callbacks to run after the current transaction commits. */
  #afterwards?: (() => void)[];

  constructor(file: string) {
    this.#connection = new Libsql(file);
    this.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
  }

  exec(sql: string) {
    this.#connection.exec(sql);
  }

  /** Migration: adds a column that older databases lack: `addColumn("shops", "slug TEXT NOT NULL DEFAULT ''")`. */
  addColumn(table: string, column: string) {
    const [name] = column.split(" ");
    if (!this.get("SELECT 1 FROM pragma_table_info(?) WHERE name = ?", table, name))
      this.exec(`ALTER TABLE "${table}" ADD COLUMN ${column}`);
  }

  /** Migration: drops a column that only older databases have. */
  dropColumn(table: string, name: string) {
    if (this.get("SELECT 1 FROM pragma_table_info(?) WHERE name = ?", table, name))
      this.exec(`ALTER TABLE "${table}" DROP COLUMN ${name}`);
  }

  /** Migration: changes a column's definition: `changeColumn("orders", "shop INTEGER REFERENCES shops")`. */
  changeColumn(table: string, column: string) {
    const [name] = column.split(" ");
    const sql = "SELECT 1 FROM sqlite_master WHERE name = ? AND instr(sql, ?)";
    if (!this.get(sql, table, `${column},`))
      this.exec(`ALTER TABLE "${table}" ALTER COLUMN ${name} TO ${column}`);
  }

  get<Row>(sql: string, ...values: Value[]): Row | undefined {
    const row = this.#prepare(sql, "get").get(...values.map(toSqlite)) as
      | (Row & { _metadata?: unknown })
      | undefined;
    // The driver adds its timing to the record.
    if (row) delete row._metadata;
    return row;
  }

  all<Row>(sql: string, ...values: Value[]): Row[] {
    return this.#prepare(sql, "all").all(...values.map(toSqlite)) as Row[];
  }

  /** One page of a query's rows for `input.page()`, with the counts for pagination. */
  page<Row>(part: Part, sql: string, ...values: Value[]): Page<Row> {
    const { limit, offset } = part;
    const total =
      this.get<{ total: number }>(`SELECT count(*) AS total FROM (${sql})`, ...values)?.total ?? 0;
    return {
      items: this.all<Row>(`${sql} LIMIT ? OFFSET ?`, ...values, limit, offset),
      counts: { page: offset / limit + 1, totalPages: Math.ceil(total / limit), total },
    };
  }

  run(sql: string, ...values: Value[]): { changes: number; id: number } {
    const { changes, lastInsertRowid } = this.#prepare(sql, "run").run(...values.map(toSqlite));
    return { changes, id: Number(lastInsertRowid) };
  }

  /**
   * Inserts a row: `db.insert("orders", { buyer, total })`. Field names go into the SQL unescaped, so they must never
   * come from a request. Undefined fields get the column's default.
   */
  insert(table: string, record: Record<string, Value>): { id: number } {
    const fields = Object.entries(record).filter(([, value]) => value !== undefined);
    const columns = fields.map(([name]) => `"${name}"`).join(", ");
    const marks = fields.map(() => "?").join(", ");
    const values = fields.map(([, value]) => value);
    return this.run(`INSERT INTO ${table} (${columns}) VALUES (${marks})`, ...values);
  }

  /**
   * For writes that must not fail the request, such as "last seen" or view counts. Outside a transaction, errors (a
   * full disk, say) are only logged.
   */
  note(sql: string, ...values: Value[]): { changes: number } {
    try {
      return this.run(sql, ...values);
    } catch (error) {
      if (this.#afterwards) throw error;
      console.error("A minor write failed:", sql, error);
      return { changes: 0 };
    }
  }

  /** Runs `work` in a transaction. Can be nested. */
  transact<Result>(work: () => Result): Result {
    const outer = this.#afterwards;
    const afterwards: (() => void)[] = [];
    const [begin, keep, undo] = outer
      ? ["SAVEPOINT part", "RELEASE part", "ROLLBACK TO part; RELEASE part"]
      : ["BEGIN IMMEDIATE", "COMMIT", "ROLLBACK"];
    this.exec(begin);
    this.#afterwards = afterwards;
    let result: Result;
    try {
      result = work();
      this.exec(keep);
    } catch (error) {
      this.#undo(undo);
      throw error;
    } finally {
      this.#afterwards = outer;
    }
    for (const act of afterwards) this.afterCommit(act);
    return result;
  }

  /**
   * For side effects that can't be rolled back, such as notifications or changes outside the database. Runs after the
   * current transaction commits, never if it fails; without a transaction at once.
   */
  afterCommit(act: () => void) {
    if (this.#afterwards) {
      this.#afterwards.push(act);
      return;
    }
    try {
      act();
    } catch (error) {
      console.error("A callback after the commit failed:", error);
    }
  }

  /** Empties all tables and restarts ids at 1. */
  clear() {
    const tables = this.all<{ name: string }>(
      "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'",
    );
    this.exec("PRAGMA foreign_keys = OFF");
    for (const { name } of tables) this.exec(`DELETE FROM "${name}"`);
    this.exec("DELETE FROM sqlite_sequence; PRAGMA foreign_keys = ON");
  }

  close() {
    this.#connection.close();
  }

  /** When the disk is full, SQLite has already rolled back. */
  #undo(sql: string) {
    if (this.#connection.inTransaction) this.exec(sql);
  }

  /** A statement per method: after `all`, the driver's `get` on the same statement returns stale values. */
  #prepare(sql: string, way: "get" | "all" | "run"): Statement {
    const key = `${way} ${sql}`;
    const statement = this.#statements.get(key) ?? this.#connection.prepare<Value[]>(sql);
    this.#statements.set(key, statement);
    return statement;
  }
}

/** The driver crashes the process on booleans, and stores 7 as 7.0 unless it is a bigint. */
function toSqlite(value: Value): Value {
  if (typeof value === "boolean") return value ? 1n : 0n;
  return Number.isSafeInteger(value) ? BigInt(value as number) : value;
}
