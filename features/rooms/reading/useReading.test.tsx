/*
 * Runs `useReading` on the app's query cache, with the room service mocked and the library's
 * answers replaced. The room lies in the cache under the key of `roomQuery(7, 3)`, where the tests
 * change it and check the result of each turn. The last tests leave out the hook and fetch
 * `versesQuery` directly, to check the order of languages and the handling of failures.
 */
import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { queryClient } from "core/query/queryClient";
import { lastRead, libraryService, type ScriptureVerse } from "features/library";
import { readRoom } from "../Room";
import { roomQuery } from "../roomQueries";
import { type RoomPosition, roomService } from "../roomService";
import { versesQuery } from "./scriptureQueries";
import { useReading } from "./useReading";

// The same 7 has to appear in `roomQuery` and `lastRead` below, or the tests would look at another
// user's entries.
jest.mock("core/session/UserProvider", () => ({ useUserId: () => 7 }));
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));
jest.mock("../roomService", () => ({ roomService: { getRoom: jest.fn(), turnPage: jest.fn() } }));
jest
  .spyOn(libraryService, "getChapters")
  .mockResolvedValue([2, 3].map((chapter) => ({ canto: 0, chapter, chapter_title: "" })));
const getVerses = jest.spyOn(libraryService, "getVerses");

// Notifies observers within the step that changed the cache.
notifyManager.setScheduler(queueMicrotask);

/**
 * Holds only the fields needed here. The translation is filled in with the number.
 */
const verse = (number: string) => ({ verse: number, translation: number }) as ScriptureVerse;
const room = readRoom({ ID: 3, bookCode: "BG", currentChapter: 2, currentVerse: 1 } as never);
const { queryKey } = roomQuery(7, 3);
const place = (currentVerse: number): RoomPosition => ({ currentChapter: 2, currentVerse });

beforeEach(() => {
  // Clearing comes before seeding. The default chapter has three entries for four verses, as 2 and
  // 3 are joined.
  queryClient.clear();
  queryClient.setQueryData(queryKey, room);
  getVerses.mockReset().mockResolvedValue(["1", "2-3", "4"].map(verse));
});
afterAll(() => queryClient.clear());

/**
 * Waits for the verse, as moving before the chapter is loaded would test another state. `shown` is
 * the verse as the book writes it, such as "2-3".
 */
async function openReading(shown = "1") {
  const { result } = await renderHook(() => useReading(queryClient.getQueryData(queryKey) ?? room), {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.verse?.verse).toBe(shown));
  return result;
}

test("turns the page at once, keeps it turned despite errors, and sends the turns in order", async () => {
  // Each turn stays unanswered until the test rejects it, so the test decides when a turn ends.
  const answers: (() => void)[] = [];
  jest
    .mocked(roomService.turnPage)
    .mockImplementation(() => new Promise((_, reject) => answers.push(() => reject(new Error("no")))));
  // Replaced at once by the promise's own `resolve`, which lets the test answer `getRoom` late.
  let answerRoom = (_: typeof room) => {};
  jest.mocked(roomService.getRoom).mockReturnValue(new Promise((resolve) => (answerRoom = resolve)));
  const reading = await openReading();
  // Starts loading the room before the page is turned. `staleTime: 0` forces a request although
  // the room is cached, and the catch allows for the fetch being cancelled.
  const opening = queryClient.fetchQuery({ ...roomQuery(7, 3), staleTime: 0 }).catch(() => {});

  await act(async () => {
    await reading.current.moveTo(place(2));
    await reading.current.moveTo(place(4));
  });
  expect(queryClient.getQueryData(queryKey)).toMatchObject(place(4));
  // The cache already shows verse 4, but its turn isn't sent before the one to verse 2 has ended.
  expect(jest.mocked(roomService.turnPage).mock.calls).toEqual([[3, place(2)]]);
  // Two steps, because the second answer exists only after the first failure has let the next turn
  // go out.
  await act(async () => answers[0]?.());
  await act(async () => answers[1]?.());
  expect(jest.mocked(roomService.turnPage).mock.calls).toEqual([
    [3, place(2)],
    [3, place(4)],
  ]);
  // The late answer still has verse 1 and must not turn the page back.
  await act(async () => {
    answerRoom(room);
    await opening;
  });
  expect(queryClient.getQueryData(queryKey)).toMatchObject(place(4));
  expect(await lastRead("BG", 7).get()).toEqual({ chapter: 2, verse: 2 });
});

test("a step starts from the room's latest position", async () => {
  // The reset removes the calls and the unanswered promises of the previous test, which
  // `beforeEach` doesn't touch.
  const turnPage = jest.mocked(roomService.turnPage).mockReset().mockResolvedValue();
  const reading = await openReading();
  // Without the chapters, there would be no way forward from the last verse.
  await waitFor(() => expect(reading.current.chapters).toEqual([2, 3]));
  // Verse 4 ends chapter 2, so the step leads to 3.1. From the first position, 2.1, it would have
  // led to 2.2.
  await act(async () => void queryClient.setQueryData(queryKey, { ...room, ...place(4) }));
  await act(async () => reading.current.move({ unit: "verse", direction: 1 }));
  expect(turnPage.mock.calls).toEqual([[3, { currentChapter: 3, currentVerse: 1 }]]);
});

test("shows two joined verses as one, and steps past both", async () => {
  queryClient.setQueryData(queryKey, { ...room, ...place(3) });
  const reading = await openReading("2-3");
  expect(reading.current).toMatchObject({ shownVerse: 2, previous: place(1), next: place(4) });
});

test.each([
  ["ru", { en: ["1"], "": ["2"] }, ["ru", "en"], "1"],
  ["ru", { "": ["2"] }, ["ru", "en", ""], "2"],
  ["en", { ru: ["1"] }, ["en", ""], undefined],
])("finds scripture in %s among %j", async (language, stored, asked, found) => {
  // A language that isn't stored answers with an empty list, not with an error. In the last case
  // even "" finds nothing, so the result is empty.
  getVerses.mockImplementation(async (_, __, wanted = "") =>
    ((stored as Record<string, string[]>)[wanted] ?? []).map(verse),
  );
  const verses = await queryClient.fetchQuery(versesQuery("BG", 1, language));
  expect(getVerses.mock.calls).toEqual(asked.map((wanted) => ["bg", 1, wanted]));
  expect(verses[0]?.verse).toBe(found);
});

test("skips a language that fails, but doesn't take a failure for an empty chapter", async () => {
  getVerses.mockRejectedValueOnce(new Error("late")).mockResolvedValueOnce([verse("1")]);
  expect(await queryClient.fetchQuery(versesQuery("bg", 1, "ru"))).toHaveLength(1);
  // Here "ru" fails and the others are empty, so the failure must come through. Chapter 5 avoids
  // the entry cached for chapter 1, and a retry would meet only empty answers and succeed.
  getVerses.mockReset().mockRejectedValueOnce(new Error("late")).mockResolvedValue([]);
  await expect(queryClient.fetchQuery({ ...versesQuery("bg", 5, "ru"), retry: false })).rejects.toThrow(
    "late",
  );
});
