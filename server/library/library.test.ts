/*
 * Checks the conversion to Devanagari directly, and the library routes through a running server
 * with a signed-in visitor. The server starts once for all tests here, and since they only read,
 * their order doesn't matter.
 */
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";
import { toDevanagari } from "./devanagari";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

// The cases cover hyphens that vanish, a final consonant joined to the next word, a space dropped
// before an apostrophe, and a line break that stays and leaves a silent sign on the consonant
// before it.
test.each([
  ["dharma-kṣetre kuru-kṣetre samavetā yuyutsavaḥ", "धर्मक्षेत्रे कुरुक्षेत्रे समवेता युयुत्सवः"],
  ["karmaṇy evādhikāras te mā phaleṣu", "कर्मण्येवाधिकारस्ते मा फलेषु"],
  ["saṅgo 'stv akarmaṇi", "सङ्गोऽस्त्वकर्मणि"],
  ["bhrātṝn\nauṃ", "भ्रातॄन्\nऔं"],
])("%s is converted to %s", (latin, indian) => {
  expect(toDevanagari(latin)).toBe(indian);
});

test("each verse can be read in the languages it was translated into", async () => {
  const { get } = signIn(server, "vera");
  for (const { code } of (await get("/library/books")).body) {
    const chapters = (await get(`/library/books/${code}/chapters`)).body;
    for (const language of ["ru", "en"]) {
      const read = chapters.map(async ({ canto, chapter }: Record<string, number>) => {
        const query = `bookCode=${code}&canto=${canto}&chapter=${chapter}&language=${language}`;
        return (await get(`/library/verses?${query}`)).body;
      });
      // Promise.all keeps the order of the chapters, so the flat list must equal the export
      // exactly.
      const verses = (await Promise.all(read)).flat();
      expect(verses).toEqual((await get(`/library/books/${code}/export?language=${language}`)).body);
      // A Russian text needs at least one Cyrillic letter, an English one must have none.
      const script = language === "ru" ? /\p{Script=Cyrillic}/u : /^[^\p{Script=Cyrillic}]+$/u;
      for (const verse of verses) {
        expect(verse).toMatchObject({ language, translation: expect.stringMatching(script) });
        expect(verse.devanagari).toMatch(/^[\p{Script=Devanagari}\s]+$/u);
      }
    }
  }
});

// Without a canto the first chapter with that number is taken, so "sb" gives 11 verses and needs
// canto=2 for the other 8. Unknown books, chapters and languages give an empty list, not an error.
test.each([
  ["bg&chapter=1", 47],
  ["bg&chapter=2&language=ru", 72],
  ["bg&chapter=12&canto=0&language=en", 20],
  ["bg&chapter=15&language=en", 19], // verses 3 and 4 are combined
  ["bg&chapter=15&language=ru", 0],
  ["bg&chapter=2&language=hi", 0],
  ["bg&chapter=3", 0],
  ["sb&chapter=1", 11],
  ["sb&chapter=1&canto=2", 8],
  ["sb&chapter=1&canto=3", 0],
  ["none&chapter=1", 0],
])("%s has %d verses", async (query, count) => {
  const { status, body } = await signIn(server, "vera").get(`/library/verses?bookCode=${query}`);
  expect([status, body.length]).toEqual([200, count]);
});
