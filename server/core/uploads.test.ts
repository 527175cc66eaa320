/*
 * Tests uploads from end to end: forms go over HTTP to a running server, then the tests look at
 * both the answers and the files in its folder. All tests share this server and the user Vera, so
 * files of earlier tests may still be there. Checks of the folder therefore compare it with a
 * listing taken before, or look for particular names. Two tests also move the server's clock
 * forward to set off its clean-up work.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { Agent, request } from "node:http";
import path from "node:path";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
});
afterAll(() => server.close());

const picture = readFileSync(path.join(__dirname, "../seeds/pictures/portrait-anna.png"));
/**
 * The leading slash of a URL does no harm: path.join treats it as a separator, so "/uploads/a.png"
 * ends up inside the server's folder, where path.resolve would start again from the root.
 */
const fileOf = (url: string) => path.join(server.core.folder, url);

/** Sends a form as a phone does, as raw bytes over a real connection. */
async function sendForm(part: string, content: Buffer, type = "image/png") {
  const form = new FormData();
  form.append("note", "before the file");
  // The name points out of the folder and has a misleading extension; the stored name must take
  // over neither.
  form.append(part, new File([new Uint8Array(content)], "../../evil.html", { type }));
  const headers = { Authorization: `Bearer ${vera.tokens.accessToken}` };
  // fetch adds the Content-Type with the form's boundary by itself. Setting it by hand would lose
  // the boundary.
  const answer = await fetch(`${server.url}/api/upload-avatar`, { method: "POST", body: form, headers });
  return { status: answer.status, body: await answer.json() };
}

test("a new avatar replaces the previous one", async () => {
  // Declared as HTML, but the checks below expect a PNG, so the type has to come from the content.
  const first = await sendForm("avatar", picture, "text/html");
  expect(first.body.avatarUrl).toMatch(/^\/uploads\/[\w-]+\.png$/);
  const shown = await fetch(server.url + first.body.avatarUrl);
  expect(shown.headers.get("content-type")).toBe("image/png");
  expect(Buffer.from(await shown.arrayBuffer())).toEqual(picture);

  const second = await sendForm("avatar", picture);
  expect((await vera.get(`/users/${vera.user.ID}`)).body.avatarUrl).toBe(second.body.avatarUrl);
  expect(existsSync(fileOf(first.body.avatarUrl))).toBe(false);
});

test("form fields can be as long as their route allows, and no longer", async () => {
  const send = async (fields: [name: string, text: string][]) => {
    const form = new FormData();
    for (const [name, text] of fields) form.append(name, text);
    form.append("file", new File([new Uint8Array(picture)], "a.png"));
    return (await fetch(`${server.url}/api/support/uploads`, { method: "POST", body: form })).status;
  };
  // Each of these characters takes three bytes in UTF-8, so this text has 30,000 bytes.
  expect(await send([["text", "ॐ".repeat(10_000)]])).toBe(200);
  expect(await send([["text", "x".repeat(1_000_000)]])).toBe(413);
  expect(await send(Array.from({ length: 900 }, (_, index) => [`field${index}`, "x"]))).toBe(400);
});

test("a connection stays usable after a rejected upload", async () => {
  // With a single socket that is kept alive, the next request goes over the same connection as the
  // rejected upload, unless that was closed.
  const agent = new Agent({ keepAlive: true, maxSockets: 1 });
  const send = (method: string, address: string, body?: Buffer) =>
    new Promise<number | undefined>((resolve, reject) => {
      const headers = {
        Authorization: `Bearer ${vera.tokens.accessToken}`,
        ...(body && { "Content-Type": "multipart/form-data; boundary=x", "Content-Length": body.length }),
      };
      const call = request(server.url + address, { agent, method, headers }, (answer) => {
        // The body has to be read even though nobody needs it: without resume() there is no "end"
        // event, and the socket is not free for the next request.
        answer.resume().on("end", () => resolve(answer.statusCode));
      });
      call.on("error", reject).end(body);
    });
  const form = (part: string) =>
    Buffer.concat([
      Buffer.from(`--x\r\nContent-Disposition: form-data; name="${part}"; filename="a"\r\n\r\n`),
      Buffer.alloc(12_000_000),
      Buffer.from("\r\n--x--\r\n"),
    ]);
  // Both files exceed the limit, but the second has the wrong part name, which decides its status.
  for (const [part, status] of [["avatar", 413] as const, ["other", 400] as const]) {
    expect(await send("POST", "/api/upload-avatar", form(part))).toBe(status);
    expect(await send("GET", "/api/friends")).toBe(200);
  }
  agent.destroy();
});

test("rejects files that are no picture, too large or broken, and leaves nothing behind", async () => {
  const before = readdirSync(fileOf("/uploads"));
  const page = Buffer.from("<script>alert(1)</script>");
  expect((await sendForm("avatar", page)).status).toBe(415);
  expect((await sendForm("avatar", Buffer.alloc(0))).status).toBe(415);
  expect((await sendForm("other", picture)).status).toBe(400);
  // Begins as a valid picture, so only its size can be the reason for the refusal.
  expect(await sendForm("avatar", Buffer.concat([picture, Buffer.alloc(11_000_000)]))).toEqual({
    status: 413,
    body: { error: "The file is larger than 10 MB" },
  });

  // A form without a boundary, one that breaks off inside the file, and a body that is no form at
  // all.
  const forms = {
    "multipart/form-data": "no boundary",
    "multipart/form-data; boundary=x":
      '--x\r\nContent-Disposition: form-data; name="avatar"; filename="a"\r\n\r\nhalf',
    "application/json": "{}",
  };
  for (const [type, body] of Object.entries(forms)) {
    const answer = await vera.call("POST", "/upload-avatar", body, { "content-type": type });
    expect(answer).toEqual({ status: 400, body: { error: expect.any(String) } });
  }
  expect(readdirSync(fileOf("/uploads"))).toEqual(before);
});

test("deleting an account deletes its files, except those in other users' records", async () => {
  const rohan = signIn(server, "rohan");
  const send = async () => {
    const form = new FormData();
    form.append("photo", new File([new Uint8Array(picture)], "a.png"));
    return (await rohan.post("/shelter/upload", form)).body.url as string;
  };
  // Rohan uploads both files, but Vera's stay names the second one, which must therefore outlive
  // his account.
  const [own, shared] = [await send(), await send()];
  const hut = { title: "Hut", city: "Pune", pricePerNight: "1", photos: JSON.stringify([shared]) };
  expect((await vera.post("/shelter", hut)).status).toBe(200);
  await rohan.call("DELETE", "/account");
  expect([own, shared].map((url) => existsSync(fileOf(url)))).toEqual([false, true]);
});

test("removes the location from videos, including those uploaded long ago", async () => {
  const place = "\0\0\0\x1a\xa9xyz\0\x0e\x15\xc7+55.75+037.61/";
  // In latin1 each character becomes one byte. UTF-8 would turn \xa9 into two, and the lengths in
  // front of the boxes would no longer be right.
  const film = Buffer.from(`\0\0\0\x0cftypisom\0\0\0\x2amoov\0\0\0\x22udta${place}`, "latin1");
  const form = new FormData();
  for (const name of ["category", "matha"]) form.append(name, "yoga");
  form.append("video", new File([new Uint8Array(film)], "circle.mp4"));
  const { mediaUrl } = (await vera.post("/video-circles/upload", form)).body;
  const stored = () => readFileSync(fileOf(mediaUrl));
  // The same length shows that the location is overwritten in place, not cut out, so nothing else
  // in the file moves.
  expect(stored().length).toBe(film.length);
  expect(stored().includes("+55.75")).toBe(false);

  // Puts the untouched film back, like a file stored before locations were removed.
  writeFileSync(fileOf(mediaUrl), film);
  server.core.clock.advance(60_000);
  // The clean-up may finish some time after the clock has moved, so this waits in real time. If it
  // never happens, the test runs into its timeout.
  while (stored().includes("+55.75")) await new Promise((resolve) => setTimeout(resolve, 10));
});

test("deletes files that no record names after a day, and keeps all others", async () => {
  const send = async (address: string, part: string, fields: Record<string, string> = {}) => {
    const form = new FormData();
    for (const [name, text] of Object.entries(fields)) form.append(name, text);
    form.append(part, new File([part === "video" ? "\0\0\0 ftypisom" : new Uint8Array(picture)], "a"));
    return (await vera.post(address, form)).body;
  };
  const list = () => readdirSync(server.core.uploads.folder);
  // Uploaded, but never mentioned in a record, unlike the attachment and the photo below.
  const forgotten = path.basename((await send("/support/uploads", "file")).url);
  const attachmentUrl = (await send("/support/uploads", "file")).url;
  await vera.post("/support/tickets", { subject: "Help", attachmentUrl });
  const photo = (await send("/shelter/upload", "photo")).url;
  const photos = JSON.stringify([photo]);
  await vera.post("/shelter", { title: "Hut", city: "Pune", pricePerNight: "1", photos });
  const labels = { category: "yoga", matha: "ISKCON", city: "Pune", durationSec: "5" };
  const circle = await send("/video-circles/upload", "video", labels);
  expect(existsSync(fileOf(circle.mediaUrl))).toBe(true);
  await vera.call("DELETE", `/video-circles/${circle.id}`);
  // A deleted circle takes its file along at once, without waiting for the daily clean-up.
  expect(existsSync(fileOf(circle.mediaUrl))).toBe(false);

  const before = list();
  const { clock } = server.core;
  clock.advance(23 * 3_600_000);
  expect(list()).toEqual(before);
  // Now 48 hours after the uploads. Nothing is awaited before the next check, so the files must be
  // gone when advance returns.
  clock.advance(25 * 3_600_000);
  expect(list()).not.toContain(forgotten);
  const named = [attachmentUrl, photo, vera.user.avatarUrl, "portrait-anna.png"];
  expect(list()).toEqual(expect.arrayContaining(named.map((url) => path.basename(url))));
});
