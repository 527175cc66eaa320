import { randomUUID } from "node:crypto";
import { createWriteStream, existsSync, readdirSync, rmSync, statSync } from "node:fs";
import { mkdir, open, rename, rm } from "node:fs/promises";
import type { IncomingMessage } from "node:http";
import path from "node:path";
import type { Readable } from "node:stream";
import { pipeline } from "node:stream/promises";
import { findPlace } from "core/files/videoPlace";
import type { FastifyRequest } from "fastify";
import lengths from "../../core/lengths.json";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { type FileType, recognise, videos } from "./fileTypes";
import { Input } from "./input";
import { Refusal } from "./refusal";

const minute = 60_000;
const day = 24 * 60 * minute;

/** File names contain a UUID. */
const findIds = (text: string): string[] => text.match(/[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/g) ?? [];

/** In bytes: a character has up to four in UTF-8. */
const largestField = 4 * lengths.text;

interface Upload {
  /** The path below the server's address. */
  url: string;
  contentType: string;
}

interface NamedUpload extends Upload {
  /** The original file name. */
  name: string;
  /** In bytes. */
  size: number;
}

/** Uploaded files. The type is detected by the first bytes, never taken from the client. */
export class Uploads {
  constructor(
    readonly folder: string,
    readonly db: Database,
    clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS uploads (url TEXT PRIMARY KEY, owner INTEGER NOT NULL) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS uploads_of_owner ON uploads (owner);
    `);
    const sweep = () => {
      this.#removeUnnamed(clock.now() - day);
      clock.plan(clock.now() + day, sweep);
    };
    clock.plan(clock.now() + minute, sweep);
    // Older servers stored videos with their location metadata.
    clock.plan(clock.now() + minute, () => this.#removeLocations());
  }

  /**
   * Receives the file from one part of a multipart request. `part` can list several names, because the app's screens
   * use different ones.
   */
  async receive(
    request: FastifyRequest,
    part: string | string[],
    types: FileType[],
    megabytes: number,
  ): Promise<Upload> {
    const { file } = await this.receiveForm(request, part, () => types, megabytes);
    return { url: file.url, contentType: file.contentType };
  }

  /** Like `receive`, but also reads the other fields, which may follow the file and determine the allowed types. */
  receiveForm(
    request: FastifyRequest,
    part: string | string[],
    findTypes: (input: Input) => FileType[],
    megabytes: number,
  ): Promise<{ file: NamedUpload; input: Input }> {
    return this.#arrive(request.raw, async (arriving) => {
      if (!request.isMultipart()) throw new Refusal(400, "Please choose a file");
      const fields: Record<string, unknown> = {};
      let name: string | undefined;
      // `store` limits the file size, as for uploads without a form.
      const limits = { files: 1, fileSize: Number.POSITIVE_INFINITY, fields: 50, fieldSize: largestField };
      for await (const next of request.parts({ limits })) {
        if (next.type === "field") {
          if (next.valueTruncated) throw new Refusal(413, "This is too large to send");
          fields[next.fieldname] = next.value;
          continue;
        }
        if (![part].flat().includes(next.fieldname)) throw new Refusal(400, "Please choose a file");
        name = next.filename;
        await store(next.file, arriving, megabytes);
      }
      if (name === undefined) throw new Refusal(400, "Please choose a file");
      const input = new Input(fields);
      const { type, size } = await inspect(arriving, findTypes(input), name);
      await removeLocation(arriving, type);
      const url = `/uploads/${randomUUID()}.${type.extension}`;
      await rename(arriving, this.#pathOf(url));
      if (request.caller) this.#keep(url, request.caller.ID);
      return { file: { url, contentType: type.contentType, name, size }, input };
    });
  }

  /** Receives a raw file for a URL that was reserved for the user. */
  put(
    request: FastifyRequest,
    { url, user }: { url: string; user: number },
    types: FileType[],
    megabytes: number,
  ): Promise<void> {
    return this.#arrive(request.raw, async (arriving) => {
      await store(request.raw, arriving, megabytes);
      await removeLocation(arriving, (await inspect(arriving, types)).type);
      await rename(arriving, this.#pathOf(url));
      this.#keep(url, user);
    });
  }

  has(url: string): boolean {
    return existsSync(this.#pathOf(url));
  }

  /**
   * The duration of a recording in seconds. The client's figure can't be trusted, and browsers omit it from the file
   * header.
   */
  async measure(url: string): Promise<number> {
    const mediabunny = await import("mediabunny"); // loading takes a tenth of a second
    const source = new mediabunny.FilePathSource(this.#pathOf(url));
    const recording = new mediabunny.Input({ source, formats: mediabunny.ALL_FORMATS });
    try {
      return await recording.computeDuration();
    } catch {
      throw new Refusal(400, "This recording can't be read");
    } finally {
      recording.dispose();
    }
  }

  /** Deletes a file that is no longer shown. Files of other users stay, even when a record of this user names them. */
  async remove(url: string | undefined, owner: number) {
    const { changes } = this.db.run("DELETE FROM uploads WHERE url = ? AND owner = ?", url, owner);
    if (url && changes > 0) await rm(this.#pathOf(url), { force: true });
  }

  /** For a deleted account. Keeps files that other users' records contain, such as purchases. */
  async removeAllOf(owner: number) {
    const owned = this.db.all<{ url: string }>("SELECT url FROM uploads WHERE owner = ?", owner);
    for (const url of this.#findUnnamed(owned.map(({ url }) => url))) await this.remove(url, owner);
  }

  /** Removes files without a record: never used, or left over from a deleted record. */
  #removeUnnamed(until: number) {
    const isOld = (file: string) => statSync(path.join(this.folder, file)).mtimeMs < until;
    for (const file of this.#findUnnamed(this.#listSent().filter(isOld))) {
      rmSync(path.join(this.folder, file));
      this.db.run("DELETE FROM uploads WHERE url = ?", `/uploads/${file}`);
    }
  }

  /** Files whose ids appear in no column of any table, not even within a longer text. */
  #findUnnamed(files: string[]): string[] {
    if (files.length === 0) return [];
    const columns = this.db.all<{ table: string; column: string }>(
      `SELECT tables.name AS "table", columns.name AS "column"
       FROM sqlite_master AS tables, pragma_table_info(tables.name) AS columns
       WHERE tables.type = 'table' AND tables.name NOT IN ('uploads', 'expected_uploads')`,
    );
    const texts = columns.flatMap(({ table, column }) =>
      this.db.all<{ text: string }>(
        `SELECT "${column}" AS text FROM "${table}" WHERE "${column}" LIKE '%-____-____-____-____________%'`,
      ),
    );
    const named = new Set(texts.flatMap(({ text }) => findIds(text)));
    return files.filter((file) => !findIds(file).some((id) => named.has(id)));
  }

  async #removeLocations() {
    for (const file of this.#listSent()) {
      const type = videos.find(({ extension }) => file.endsWith(`.${extension}`));
      if (type) await removeLocation(path.join(this.folder, file), type);
    }
  }

  /** Without the demo community's pictures, whose names contain no UUID. */
  #listSent(): string[] {
    const files = existsSync(this.folder) ? readdirSync(this.folder) : [];
    return files.filter((file) => findIds(file).length > 0);
  }

  #keep(url: string, owner: number) {
    this.db.run("INSERT OR REPLACE INTO uploads (url, owner) VALUES (?, ?)", url, owner);
  }

  #pathOf(url: string): string {
    return path.join(this.folder, path.basename(url));
  }

  /**
   * Provides a temporary file, which is always removed. Failures caused by the client become a 400 instead of a 500.
   */
  async #arrive<Result>(
    request: IncomingMessage,
    receive: (place: string) => Promise<Result>,
  ): Promise<Result> {
    const place = path.join(this.folder, `${randomUUID()}.part`);
    await mkdir(this.folder, { recursive: true });
    try {
      return await receive(place);
    } catch (error) {
      // Unread data would block the next request on this connection.
      request.unpipe();
      request.resume();
      // A malformed or interrupted form is the client's fault, a full disk is not.
      const isKnown = error instanceof Refusal || (error as NodeJS.ErrnoException).syscall;
      throw isKnown ? error : new Refusal(400, "The server could not read this request");
    } finally {
      await rm(place, { force: true });
    }
  }
}

async function store(content: Readable, place: string, megabytes: number): Promise<void> {
  let size = 0;
  const file = createWriteStream(place);
  const closed = new Promise<void>((resolve) => file.once("close", resolve));
  try {
    await pipeline(
      content.iterator({ destroyOnReturn: false }), // the connection is still needed for the response
      async function* (chunks) {
        for await (const chunk of chunks) {
          size += chunk.length;
          if (size > megabytes * 1024 * 1024)
            throw new Refusal(413, "The file is larger than {limit} MB", { values: { limit: megabytes } });
          yield chunk;
        }
      },
      file,
    );
  } finally {
    await closed; // a stream that fails at once may create the file only now
  }
}

/** Overwrites the location metadata of videos, which would reach everyone who gets the file. */
async function removeLocation(place: string, { contentType }: FileType): Promise<void> {
  if (!contentType.startsWith("video/")) return;
  const file = await open(place, "r+");
  try {
    const read = async (at: number, length: number) => {
      const { buffer, bytesRead } = await file.read(Buffer.alloc(length), 0, length, at);
      return buffer.subarray(0, bytesRead);
    };
    for (const { at, bytes } of await findPlace(read, (await file.stat()).size))
      await file.write(bytes, 0, bytes.length, at);
  } finally {
    await file.close();
  }
}

async function inspect(
  place: string,
  types: FileType[],
  name?: string,
): Promise<{ type: FileType; size: number }> {
  const file = await open(place);
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(32), 0, 32, 0);
    const type = recognise(buffer.subarray(0, bytesRead), types, name);
    if (!type) throw new Refusal(415, "This kind of file can't be sent here");
    return { type, size: (await file.stat()).size };
  } finally {
    await file.close();
  }
}
