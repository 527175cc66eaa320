import Libsql from "libsql";

export type Value = string | number | bigint | boolean | Buffer | null | undefined;
type Statement = Libsql.Statement<Value[]>;

export interface Part {
  limit: number;
  offset: number;
}

export interface Page<Row> {
  items: Row[];
  /** To be sent beside the items. */
  counts: { page: number; totalPages: number; total: number };
}

/** SQLite behind a few calls that take bound values and give plain records. All work is synchronous. */
export class Database {
  readonly #connection: Libsql.Database;
  readonly #statements = new Map<string, Statement>();
  /** What waits for the end of the transaction that is going on. */
  #afterwards?: (() => void)[];

  constructor(file: string) {
    this.#connection = new Libsql(file);
    this.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
  }

  exec(sql: string) {
    this.#connection.exec(sql);
  }

  /** A migration, for a table that older data know without it: `addColumn("shops", "slug TEXT NOT NULL DEFAULT ''")`. */
  addColumn(table: string, column: string) {
    const [name] = column.split(" ");
    if (!this.get("SELECT 1 FROM pragma_table_info(?) WHERE name = ?", table, name))
      this.exec(`ALTER TABLE "${table}" ADD COLUMN ${column}`);
  }

  /** For a column that only older data know. */
  dropColumn(table: string, name: string) {
    if (this.get("SELECT 1 FROM pragma_table_info(?) WHERE name = ?", table, name))
      this.exec(`ALTER TABLE "${table}" DROP COLUMN ${name}`);
  }

  /** For a column that older data know with other rules: `changeColumn("orders", "shop INTEGER REFERENCES shops")`. */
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

  /** One page of what a query finds, as `input.page()` asks for it, with what lists need to go on. */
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
   * A new row: `db.insert("orders", { buyer, total })`. The names of the fields go into the SQL as they are, so they come
   * from our own code, never from a request. Undefined fields are left to the table's defaults.
   */
  insert(table: string, record: Record<string, Value>): { id: number } {
    const fields = Object.entries(record).filter(([, value]) => value !== undefined);
    const columns = fields.map(([name]) => `"${name}"`).join(", ");
    const marks = fields.map(() => "?").join(", ");
    const values = fields.map(([, value]) => value);
    return this.run(`INSERT INTO ${table} (${columns}) VALUES (${marks})`, ...values);
  }

  /**
   * For what is good to know and no reason to refuse anybody: who was here, how many have looked. A full disk stops it.
   */
  note(sql: string, ...values: Value[]): { changes: number } {
    try {
      return this.run(sql, ...values);
    } catch (error) {
      if (this.#afterwards) throw error;
      console.error("This could not be written down:", sql, error);
      return { changes: 0 };
    }
  }

  /** All of the work is kept, or nothing of it, also when it is a part of another transaction. */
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
   * For what can't be taken back: telling people, or remembering it outside the database. Inside a transaction it waits
   * until the work is kept, and never happens if the work fails.
   */
  afterCommit(act: () => void) {
    if (this.#afterwards) {
      this.#afterwards.push(act);
      return;
    }
    try {
      act();
    } catch (error) {
      console.error("The deed is done, but what follows it failed:", error);
    }
  }

  /** Empties every table and counts ids from 1 again. */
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

  /** On a full disk SQLite has already undone everything. */
  #undo(sql: string) {
    if (this.#connection.inTransaction) this.exec(sql);
  }

  /** One for each way: after `all` the driver answers a `get` of the same statement with the values from before. */
  #prepare(sql: string, way: "get" | "all" | "run"): Statement {
    const key = `${way} ${sql}`;
    const statement = this.#statements.get(key) ?? this.#connection.prepare<Value[]>(sql);
    this.#statements.set(key, statement);
    return statement;
  }
}

/** The driver ends the whole process at a boolean, and stores 7 as 7.0 unless it comes as a bigint. */
function toSqlite(value: Value): Value {
  if (typeof value === "boolean") return value ? 1n : 0n;
  return Number.isSafeInteger(value) ? BigInt(value as number) : value;
}
