import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";
import { toDevanagari } from "./devanagari";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test.each([
  ["dharma-kṣetre kuru-kṣetre samavetā yuyutsavaḥ", "धर्मक्षेत्रे कुरुक्षेत्रे समवेता युयुत्सवः"],
  ["karmaṇy evādhikāras te mā phaleṣu", "कर्मण्येवाधिकारस्ते मा फलेषु"],
  ["saṅgo 'stv akarmaṇi", "सङ्गोऽस्त्वकर्मणि"],
  ["bhrātṝn\nauṃ", "भ्रातॄन्\nऔं"],
])("%s is written as %s", (latin, indian) => {
  expect(toDevanagari(latin)).toBe(indian);
});

test("each verse can be read in Russian and English, and none in languages that the library lacks", async () => {
  const { get } = signIn(server, "vera");
  const read = async (query: string) => (await get(`/library/verses?bookCode=bg&${query}`)).body;
  const chapters = (await get("/library/books/bg/chapters")).body;
  expect(chapters).toEqual([1, 2, 12].map((chapter) => ({ canto: 0, chapter })));
  for (const { chapter } of chapters) {
    for (const [language, script] of [
      ["ru", /\p{Script=Cyrillic}/u],
      ["en", /[a-z]/],
    ] as const) {
      const verses = await read(`chapter=${chapter}&language=${language}`);
      expect(verses).toHaveLength({ 1: 47, 2: 72, 12: 20 }[chapter as number] as number);
      verses.forEach((verse: Record<string, string>, index: number) => {
        expect(verse).toMatchObject({ verse: String(index + 1), translation: expect.stringMatching(script) });
        expect(verse.devanagari).toMatch(/^[\p{Script=Devanagari}\s]+$/u);
      });
    }
  }
  expect(await read("chapter=2&language=hi")).toEqual([]);
  expect(await read("chapter=2")).toHaveLength(72);
  expect(await read("chapter=3")).toEqual([]);
  expect((await get("/library/books/none/chapters")).body).toEqual([]);
});
