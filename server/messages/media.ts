/*
 * Receives files and passes each on to sender.send as a message. The single-request route has the
 * file stored before it checks the other fields, and removes it if anything then fails. A video
 * circle is held together by a row in expected_uploads: presign inserts it, the PUT route requires
 * it and finalize deletes it, so one reservation yields at most one message.
 */
import { randomUUID } from "node:crypto";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { FastifyInstance } from "fastify";
import type { MediaPresignAnswer } from "features/chat";
import { open, refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { documents, type FileType, images, sounds, videos } from "../core/fileTypes";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { originOf } from "../web";
import type { MessageSender } from "./messageSender";

const fileTypes: Record<string, FileType[]> = { image: images, audio: sounds, document: documents };
const longestCircle = 60;
const megabytes = 64;

/** Sending files. Photos, voice messages and documents take one request, video circles three. */
export function media(api: FastifyInstance, core: Core, sender: MessageSender) {
  const { db, uploads } = core;
  db.exec(`
    CREATE TABLE IF NOT EXISTS expected_uploads (
      url TEXT PRIMARY KEY,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE
    ) WITHOUT ROWID;
  `);

  api.post("/messages/media", async (request, reply): Promise<ChatMessage> => {
    const { user } = request;
    // A function, because the type is itself a field of the form and unknown until that is read. A
    // type without an entry gives an empty list, so no format is accepted.
    const findTypes = (input: Input) => fileTypes[input.text("type")] ?? [];
    const { file, input } = await uploads.receiveForm(request, "file", findTypes, megabytes);
    try {
      refuseOthers(user, input, "senderId");
      const message = {
        senderId: user.ID,
        recipientId: input.id("recipientId"),
        type: input.text("type"),
        content: file.url,
        fileName: file.name,
        fileSize: file.size,
        mimeType: file.contentType,
        duration: input.number("duration"),
      };
      // send runs synchronously, so a refused recipient still ends up in the catch block.
      return sender.send(reply, message);
    } catch (error) {
      // No message refers to the file at this point, so nothing else would delete it. The error is
      // thrown again to keep its status for the client.
      await uploads.remove(file.url, user.ID);
      throw error;
    }
  });

  // The raw video, neither JSON nor a form.
  api.addContentTypeParser(/^video\//, (_, payload, done) => done(null, payload));

  api.post("/messages/media/presign", async (request): Promise<MediaPresignAnswer> => {
    const { user, input } = request;
    input.choice("type", ["video_circle"]);
    // sender.send repeats this check in finalize; here it spares the user an upload that couldn't
    // be sent.
    sender.check(user.ID, input.id("recipientId"));
    checkCircle(input.requiredNumber("durationSec"), input.requiredNumber("fileSize"));
    // An unknown MIME type falls back to the first video format. The choice affects only the
    // extension of the address.
    const type = videos.find(({ contentType }) => contentType === input.text("mimeType")) ?? videos[0];
    const finalUrl = `/uploads/${randomUUID()}.${type?.extension}`;
    db.insert("expected_uploads", { url: finalUrl, user: user.ID });
    return { uploadUrl: `${originOf(request)}/api/messages/media${finalUrl}`, finalUrl };
  });

  // Works like a presigned URL of a storage service: the unguessable address is the permission.
  api.put("/messages/media/uploads/:name", open, async (request) => {
    // Rebuilds the address that presign stored: the name "a.mp4" is looked up as "/uploads/a.mp4".
    const expected = db.get<{ url: string; user: number }>(
      "SELECT url, user FROM expected_uploads WHERE url = ?",
      `/uploads/${request.input.text("name")}`,
    );
    if (!expected) throw new Refusal(404, "The server does not know this address");
    await uploads.put(request, expected, videos, megabytes);
    return { ok: true };
  });

  api.post("/messages/media/finalize", async ({ user, input }, reply): Promise<ChatMessage> => {
    input.choice("type", ["video_circle"]);
    const content = input.upload("content");
    const duration = input.requiredNumber("duration");
    // Only the duration matters here; 0 bytes passes the size check.
    checkCircle(duration, 0);
    // Deleting the reservation and sending belong together: if the upload is missing or send
    // throws, the row comes back and the client can try again.
    return db.transact(() => {
      // changes is 0 if the address is unknown, belongs to another user or was already finalized.
      const { changes } = db.run("DELETE FROM expected_uploads WHERE url = ? AND user = ?", content, user.ID);
      if (!changes || !uploads.has(content)) throw new Refusal(400, "Please choose a file");
      return sender.send(reply, {
        senderId: user.ID,
        recipientId: input.id("recipientId"),
        type: "video_circle",
        content,
        fileName: input.text("fileName", 300),
        fileSize: input.number("fileSize"),
        mimeType: input.text("mimeType", 100),
        duration,
      });
    });
  });
}

function checkCircle(seconds: number, bytes: number) {
  // Exactly 60 seconds pass, while 0 and 61 are refused. The size limit is inclusive too.
  if (seconds <= 0 || seconds > longestCircle)
    throw new Refusal(400, "A video message lasts up to 60 seconds");
  if (bytes > megabytes * 1024 * 1024)
    throw new Refusal(413, "The file is larger than {limit} MB", { values: { limit: megabytes } });
}
