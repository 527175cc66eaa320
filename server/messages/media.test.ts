/*
 * Exercises the media routes over HTTP against one running server: single-request uploads, the
 * three steps of a video circle, and paid transcription. Vera sends and Anna receives in all the
 * tests. They share the uploads folder and Vera's wallet, so folder and balance are compared with
 * a state noted beforehand instead of fixed values.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;
let anna: number;
beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
  anna = signIn(server, "anna").user.ID;
});
afterAll(() => server.close());

const readSample = (name: string) => readFileSync(path.join(__dirname, "../seeds/pictures", name));
const bowl = readSample("chat-bowl.wav");
/**
 * Just the start of an MP4 file, with a box size, "ftyp" and the brand "mp42", then 2000 zero
 * bytes. It has the signature of a video but nothing to play.
 */
const video = Buffer.concat([Buffer.from("\0\0\0\x18ftypmp42"), Buffer.alloc(2000)]);
const fileOf = (url: string) => path.join(server.core.folder, url);

/** The file comes before the fields, as in the app. */
async function send(file: Buffer, name: string, fields: Record<string, string>) {
  const form = new FormData();
  form.append("file", new File([new Uint8Array(file)], name));
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  const headers = { Authorization: `Bearer ${vera.tokens.accessToken}` };
  const answer = await fetch(`${server.url}/api/messages/media`, { method: "POST", body: form, headers });
  return { status: answer.status, body: await answer.json() };
}

// The name voice_1.m4a comes with WAV bytes and photo.heic with PNG bytes: the expected MIME type
// follows the content, while the name is kept as sent. The bytes of plan.xlsx only show a ZIP
// archive, so they alone can't tell that it is a spreadsheet.
test.each([
  ["audio", "voice_1.m4a", bowl, "audio/wav"],
  ["image", "photo.heic", readSample("chat-river.png"), "image/png"],
  ["document", "Рецепт.pdf", readSample("chat-recipe.pdf"), "application/pdf"],
  ["document", "plan.xlsx", Buffer.from("PK\x03\x04 and so on"), /spreadsheetml.sheet$/],
])("a file of type %s becomes a message: %s", async (type, name, file, mimeType) => {
  const { body } = await send(file, name, { type, duration: "6", recipientId: String(anna) });
  expect(body).toMatchObject({ type, fileName: name, fileSize: file.length, duration: 6, recipientId: anna });
  expect(body.mimeType).toMatch(mimeType);
  expect(readFileSync(fileOf(body.content))).toEqual(file);
  // Deleting the message has to delete its file as well.
  await vera.call("DELETE", `/messages/${body.ID}`);
  expect(existsSync(fileOf(body.content))).toBe(false);
});

test("a rejected file isn't kept", async () => {
  // Other files may already be in the folder, so the listing is compared with itself and not with
  // an empty one.
  const before = readdirSync(fileOf("/uploads"));
  const recipientId = String(anna);
  expect((await send(bowl, "bowl.png", { type: "image", recipientId })).status).toBe(415);
  // "text" has no list of accepted formats in the route, so even a valid WAV file is refused.
  expect((await send(bowl, "bowl.wav", { type: "text", recipientId })).status).toBe(415);
  // This request and the next pass the format check and fail only after the form has been
  // received, so they depend on the route removing the file again.
  expect((await send(bowl, "bowl.wav", { type: "audio", recipientId: "999" })).status).toBe(404);
  expect((await send(bowl, "bowl.wav", { type: "audio", recipientId, senderId: recipientId })).status).toBe(
    403,
  );
  expect(readdirSync(fileOf("/uploads"))).toEqual(before);
});

test("a video circle is reserved, uploaded and sent", async () => {
  const circle = { recipientId: anna, type: "video_circle", fileName: "circle.mp4", mimeType: "video/mp4" };
  const announce = (durationSec: number) =>
    vera.post("/messages/media/presign", { ...circle, fileSize: video.length, durationSec });
  // One second above the limit of 60.
  expect((await announce(61)).status).toBe(400);
  const { uploadUrl, finalUrl } = (await announce(12)).body;
  // Keeps only the path, so that the upload reaches this test server whatever origin the answer
  // names.
  const address = server.url + new URL(uploadUrl).pathname;
  const finalize = () =>
    vera.post("/messages/media/finalize", { ...circle, content: finalUrl, duration: 12 });
  // The refusal comes after the reservation was deleted inside the transaction. The rollback must
  // restore it, or the uploads below would get 404.
  expect((await finalize()).status).toBe(400); // not uploaded yet

  const put = (body: Buffer, url = address) =>
    fetch(url, { method: "PUT", body: new Uint8Array(body), headers: { "Content-Type": "video/mp4" } });
  // The header says video/mp4 but the bytes are WAV. The failed attempt leaves the reservation
  // usable for the real video.
  expect((await put(bowl)).status).toBe(415);
  expect((await put(video, address.replace(/[^/]+$/, "other.mp4"))).status).toBe(404);
  expect((await put(video)).status).toBe(200);
  expect((await finalize()).body).toMatchObject({ type: "video_circle", content: finalUrl, duration: 12 });
  expect((await finalize()).status).toBe(400); // it was already sent
});

/** A WAV file with ten bytes a second. */
function createSilence(seconds: number): Buffer {
  // A header of 44 bytes. The dots hold the places of the numbers written below, all
  // little-endian.
  const head = Buffer.from("RIFF....WAVEfmt ....................data....");
  // This size leaves out the first eight bytes, so it is the remaining 36 of the header plus the
  // samples: 136 for ten seconds.
  head.writeUInt32LE(36 + 10 * seconds, 4);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20); // PCM
  head.writeUInt16LE(1, 22); // mono
  head.writeUInt32LE(10, 24);
  // Bytes per second equal samples per second, because each mono sample takes one byte.
  head.writeUInt32LE(10, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.writeUInt32LE(10 * seconds, 40);
  // Samples of 8 bits are unsigned, so silence is the midpoint 128, not 0.
  return Buffer.concat([head, Buffer.alloc(10 * seconds, 128)]);
}

test("a transcription is charged once", async () => {
  const { wallet } = server.core;
  const record = async (seconds: number) => {
    const fields = { type: "audio", duration: "1", recipientId: String(anna) }; // the client's duration is ignored
    return (await send(createSilence(seconds), "talk.wav", fields)).body.ID;
  };
  const long = await record(700); // 12 minutes, of which 10 are free each week
  const quote = (await vera.get(`/messages/${long}/transcribe/quote`)).body;
  // 700 seconds are 11 minutes 40 seconds, rounded up to 12. Ten free minutes leave two, at 2 Qmx
  // each. This needs Vera's free minutes to be untouched until here.
  expect(quote).toMatchObject({
    messageId: long,
    billing: { audioMinutes: 12, paidMinutes: 2, chargedQmx: 4 },
  });

  const { balance } = wallet.balance(vera.user.ID);
  const transcribe = (id: number) => vera.post(`/messages/${id}/transcribe`, {});
  const first = (await transcribe(long)).body;
  expect(first).toMatchObject({
    billing: quote.billing,
    transcript: { text: expect.stringContaining("sample") },
  });
  expect((await transcribe(long)).body).toMatchObject({
    billing: { chargedQmx: 0 },
    transcript: first.transcript,
  });
  // Two requests were made, but the balance fell by 4 and not by 8.
  expect(wallet.balance(vera.user.ID).balance).toBe(balance - 4);
  // The word occurs in the transcript in small letters, so this covers both searching transcripts
  // and ignoring case.
  const found = await vera.get(`/messages/search?peerUserId=${anna}&q=SAMPLE`);
  expect(found.body.items).toMatchObject([{ ID: long }]);

  const both = [vera, signIn(server, "anna")];
  const voice = await record(700);
  // Both people in the conversation ask at once. 700 seconds cost something even with all ten free
  // minutes left, so a single positive amount proves that only one of them paid.
  const answers = await Promise.all(both.map((person) => person.post(`/messages/${voice}/transcribe`, {})));
  const paid = answers.map(({ body }) => body.billing.chargedQmx);
  expect(paid.filter((charged) => charged > 0)).toHaveLength(1);

  // 10,000 minutes, yet only about 6 MB at ten bytes a second, which stays below the upload limit.
  // The free minutes are used up, hence the full 20,000 Qmx in the quote.
  const endless = await record(600_000);
  expect((await transcribe(endless)).status).toBe(402);
  expect((await vera.get(`/messages/${endless}/transcribe/quote`)).body.billing.chargedQmx).toBe(20_000);
});
