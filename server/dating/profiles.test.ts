/*
 * Calls the profile, link and gallery routes as signed-in visitors and compares status codes and
 * bodies with what the owner should get. One server is started for the whole run, so whatever a
 * test saves is still there for the tests after it. Each test therefore works with people or data
 * whose earlier state doesn't matter to its checks.
 */
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("the dating editor and the profile editor change the same record, which only its owner can read", async () => {
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const own = `/dating/profile/${vera.user.ID}`;
  const sent = {
    city: "Vrindavan, Mathura, Uttar Pradesh, India",
    latitude: 27.58,
    longitude: 77.7,
    birthPlaceLink: "Kazan, Russia",
    loveLanguages: ["quality_time", "acts_of_service"],
    intentions: "family,seva",
  };
  const { status, body } = await vera.call("PUT", own, sent);
  expect(status).toBe(200);
  // The place is cut at the commas: the first part becomes the city and the last the country, so
  // Mathura and Uttar Pradesh are dropped.
  const place = { city: "Vrindavan", country: "India", latitude: 27.58 };
  expect(body).toMatchObject({ ...place, ID: vera.user.ID, karmicName: "Вера Соколова", role: "devotee" });
  expect((await vera.get("/contacts/me")).body).toEqual(body);
  // Reading joins city and country again, which gives "Vrindavan, India" and not the long text
  // that was sent.
  const read = { city: "Vrindavan, India", birthPlaceLink: "Kazan, Russia", age: expect.any(Number) };
  expect((await vera.get(own)).body).toMatchObject(read);

  for (const part of ["", "/publication-status", "/approvals"])
    expect((await grace.get(own + part)).status).toBe(403);
  expect((await grace.call("PUT", own, { bio: "x" })).status).toBe(403);
  expect((await grace.post(`${own}/submit`, {})).status).toBe(403);
  expect((await grace.post(`${own}/approvals/request`, { approverIds: [] })).status).toBe(403);
});

test("links missing from the list are deleted, the others keep their ids, and another user's ids have no effect", async () => {
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  // Returns the links as a new GET reads them, ordered by id, so the checks see what was stored
  // and not an echo of the request.
  const save = async ({ call, get, user }: typeof vera, socialLinks: object[]) => {
    await call("PUT", `/dating/profile/${user.ID}`, { socialLinks });
    return (await get(`/dating/profile/${user.ID}`)).body.datingSocialLinks;
  };
  const link = (name: string) => ({ platform: "vk", url: `vk.com/${name}`, visible: true });
  const [one, other] = await save(vera, [link("one"), link("other")]);
  expect(await save(vera, [{ ...other, url: "vk.com/new" }])).toEqual([{ ...other, url: "vk.com/new" }]);
  // Neither id is among Grace's own links: one is still Vera's and the other has just been
  // deleted. Both entries are stored as new links.
  const [taken] = await save(grace, [
    { ...other, ...link("grace") },
    { ...one, ...link("grace") },
  ]);
  expect(taken.id).not.toBe(other.id);
  expect(await save(vera, [other])).toEqual([other]);
});

test("a gallery has one main photo, and only its owner can change it", async () => {
  const [maria, anna] = [signIn(server, "maria"), signIn(server, "anna")];
  const own = `/media/${maria.user.ID}`;
  const upload = async (person: typeof maria, content = "GIF89a") => {
    const form = new FormData();
    // The file name stays the same for both contents, so the 415 below depends on the bytes:
    // "GIF89a" is a GIF signature, "no picture" is not.
    form.append("photo", new File([content], "photo.gif"));
    return (await person.post(`/media/upload/${maria.user.ID}`, form)).status;
  };
  const list = async (): Promise<{ ID: number; isProfile: boolean }[]> => (await maria.get(own)).body;
  const main = async () => (await list()).map(({ isProfile }) => isProfile);

  expect([await upload(maria), await upload(maria), await upload(maria)]).toEqual([200, 200, 200]);
  expect([await upload(anna), await upload(maria, "no picture")]).toEqual([403, 415]);
  expect(await main()).toEqual([true, false, false]);
  const [first, , last] = await list();
  expect((await anna.post(`/media/${last?.ID}/set-profile`, {})).status).toBe(404);
  expect((await anna.call("DELETE", `/media/${last?.ID}`)).status).toBe(404);
  await maria.post(`/media/${last?.ID}/set-profile`, {});
  expect(await main()).toEqual([false, false, true]);
  await maria.call("DELETE", `/media/${last?.ID}`);
  // Deleting the main photo passes the role to the first one left.
  expect(await main()).toEqual([true, false]);
  expect((await maria.call("DELETE", `/media/${first?.ID}`)).status).toBe(200);
  expect(await main()).toEqual([true]);
});
