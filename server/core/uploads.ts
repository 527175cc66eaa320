import { randomUUID } from "node:crypto";
import { createWriteStream } from "node:fs";
import { mkdir, open, rename, rm } from "node:fs/promises";
import path from "node:path";
import { pipeline } from "node:stream/promises";
import type { MultipartFile } from "@fastify/multipart";
import type { FastifyRequest } from "fastify";
import { type FileType, recognise } from "./fileTypes";
import { Refusal } from "./refusal";

export interface Upload {
  /** The path below the server's address. */
  url: string;
  contentType: string;
}

/** Files that people send. What a file is, its first bytes tell: names and types from outside are not believed. */
export class Uploads {
  constructor(readonly folder: string) {}

  /** Takes the file in one part of a multipart call. */
  async receive(
    request: FastifyRequest,
    part: string,
    types: FileType[],
    megabytes: number,
  ): Promise<Upload> {
    if (!request.isMultipart()) throw new Refusal(400, "Please choose a file");
    const limits = { fileSize: megabytes * 1024 * 1024, files: 1 };
    const file = await request.file({ limits }).catch(blameSender);
    if (file?.fieldname !== part) throw new Refusal(400, "Please choose a file");

    const arriving = path.join(this.folder, `${randomUUID()}.part`);
    try {
      const type = await this.#store(file, arriving).catch(blameSender);
      if (file.file.truncated)
        throw new Refusal(413, "The file is larger than {limit} MB", { values: { limit: megabytes } });
      if (!type || !types.includes(type)) throw new Refusal(415, "This kind of file can't be sent here");
      const name = `${randomUUID()}.${type.extension}`;
      await rename(arriving, path.join(this.folder, name));
      return { url: `/uploads/${name}`, contentType: type.contentType };
    } finally {
      await rm(arriving, { force: true });
    }
  }

  /** Forgets a file that nobody shows any more. Addresses of other places are left alone. */
  async remove(url = "") {
    const [, name] = url.match(/^\/uploads\/([\w-]+\.\w+)$/) ?? [];
    if (name) await rm(path.join(this.folder, name), { force: true });
  }

  async #store({ file }: MultipartFile, to: string): Promise<FileType | undefined> {
    await mkdir(this.folder, { recursive: true });
    await pipeline(file, createWriteStream(to));
    const stored = await open(to);
    try {
      const { buffer, bytesRead } = await stored.read(Buffer.alloc(32), 0, 32, 0);
      return recognise(buffer.subarray(0, bytesRead));
    } finally {
      await stored.close();
    }
  }
}

/** A form that can't be read or breaks off is no fault of the server, a full disk is. */
function blameSender(error: NodeJS.ErrnoException): never {
  throw error.syscall ? error : new Refusal(400, "The server could not read this request");
}
