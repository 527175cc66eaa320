/*
 * Renders `MessageContent` within its real providers, in Russian, and checks what a reader would
 * see. One table pairs kinds of messages with expected texts. Further tests cover links, sounds
 * within a text, and difficult Markdown, which must keep its letters and digits and be drawn
 * within a time limit. `show` builds each message from defaults, so a test names only what matters
 * to it.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { UserProvider } from "core/session/UserProvider";
import { SettingsProvider } from "core/settings/SettingsProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { dialog } from "core/ui/dialog";
import { openLink } from "platform/links";
import type { BubbleColors } from "../look/chatLook";
import { MessageContent } from "./MessageContent";

// Keeps links from really opening and records which addresses would have been opened.
jest.mock("platform/links", () => ({ openLink: jest.fn() }));
/**
 * Resolves at once, as no one is there to close the dialog.
 */
const alert = jest.spyOn(dialog, "alert").mockResolvedValue();
jest.spyOn(log, "warn").mockReturnValue();

// The expected texts are Russian, so the language must be set before the first render.
beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});
afterAll(() => queryClient.clear());

/**
 * Built from local time, so it reads 14:05 in whatever time zone the tests run.
 */
const at = new Date(2027, 0, 5, 14, 5).toISOString();

async function show(message: Partial<DisplayMessage>) {
  const shown: DisplayMessage = { id: "7", sender: "user", text: "", createdAt: at, ...message };
  await render(
    <QueryClientProvider client={queryClient}>
      <UserProvider>
        <SettingsProvider>
          <MessageContent message={shown} colors={{} as BubbleColors} isDark />
        </SettingsProvider>
      </UserProvider>
    </QueryClientProvider>,
  );
}

/**
 * The text repeats the address, as opposed to the contact card below, which has no text and
 * therefore also shows the time.
 */
const medium = (type: string, more: Partial<DisplayMessage> = {}): Partial<DisplayMessage> => {
  const address = "/uploads/thing";
  return { type, content: address, text: address, ...more };
};
/**
 * The empty names before and the missing city test the fallbacks: the title becomes "Анна" and the
 * place just "Россия".
 */
const contact = { id: 9, spiritualName: "", karmicName: "Анна", nickname: "", city: "", country: "Россия" };

test.each<[what: string, message: Partial<DisplayMessage>, shown: (string | RegExp)[]]>([
  ["a text on its way", { text: "Привет", status: "sending" }, [/^Привет/, "14:05 ·"]],
  ["a text that was read", { text: "Привет", status: "seen" }, ["14:05 ✓✓"]],
  ["a text that did not arrive", { text: "Привет", status: "failed" }, ["14:05 !"]],
  ["another person's text", { text: "Привет", sender: "other", status: "seen" }, ["14:05"]],
  ["a document", medium("document", { fileName: "README", fileSize: 1536 }), ["README", "1,5 КБ", "README"]],
  ["a nameless one", medium("file"), ["Документ", "Файл", "ФАЙЛ"]],
  ["a sound called a file", medium("file", { fileName: "lecture.MP3" }), ["В текст"]],
  ["a video circle", medium("video_circle", { duration: 75 }), ["Видеокружок", "Длительность: 1:15"]],
  [
    "one that is gone",
    medium("Video_Circle", { mapData: { mediaStatus: "EXPIRED" } }),
    ["Кружок удален", "Срок хранения истек"],
  ],
  ["a contact card", { type: "contact_card", mapData: { contact } }, ["Анна", "Россия", "14:05"]],
  ["a picture without an address", { type: "image", text: "Картина" }, [/^Картина/]],
  ["what is still going out", { ...medium("image"), status: "sending" }, ["Загрузка..."]],
])("%s", async (_, message, shown) => {
  await show(message);
  // The set drops repeated expectations, such as "README" as both title and mark. A text may occur
  // several times on the screen, so one match is enough.
  for (const text of new Set(shown)) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
});

test("renders Markdown, and opens only safe links", async () => {
  await show({
    text: "# План\nРис\n\n1. Рис\n2. **Манка**\n\n[сюда](https://a.example) [туда](intent://b) <b>да</b>",
  });
  expect(screen.getByRole("header", { name: "План" })).toBeTruthy();
  expect(screen.getByText("2.")).toBeTruthy();
  expect(screen.getByText("Манка")).toBeTruthy();
  expect(screen.getByText(/<b>да<\/b>/)).toBeTruthy();
  // The refused link has to be pressed first: after the other one, `openLink` would already have
  // been called.
  await fireEvent.press(screen.getByText("туда"));
  expect(openLink).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ message: "Не удалось открыть ссылку" }));
  await fireEvent.press(screen.getByText("сюда"));
  expect(openLink).toHaveBeenCalledWith("https://a.example");
});

test.each([
  ["an answer that looks like a footnote", "[ок]: да\n[ок]: нет"],
  ["products", "5*6*7 = 210, 2 * 3 * 4, 5~6~7, 2**3**4"],
  ["typed list numbers", "1. рис\n2. манка\n5. мёд\n\n7) [ ] соль"],
  ["an address that is none", "[5](6) и ![7](8) [9](/10 11)"],
  ["more cells than columns", "| a | b |\n|---|---|\n| 1 | 2 | 3 |"],
  ["a word beside a fence", "```привет\nмир\n```"],
  ["1,300 brackets", `${">".repeat(1300)} раз`],
  ["3,000 beginnings of a list", `${"1. ".repeat(3000)}раз`],
  ["thousands of stars", `${"*_a".repeat(7000)} раз`],
  ["stars within stars", `${"*a ".repeat(1500)}${" b*".repeat(1500)} раз`],
  ["thousands of headings", "# a\n".repeat(2500)],
])("keeps every letter and digit of %s", async (_, text) => {
  // Measures processor time in microseconds, so the limit below is 2 seconds. Time spent waiting
  // doesn't count.
  const before = process.cpuUsage();
  // The explicit undefined replaces the default date, as the digits of a time would otherwise mix
  // with those being compared.
  await show({ text, createdAt: undefined });
  expect(process.cpuUsage(before).user).toBeLessThan(2_000_000);
  // Drops signs and spaces, which Markdown may use up: "2 * 3 * 4" becomes "234" on both sides.
  const letters = (words: string) => words.replace(/[^\p{L}\p{N}]/gu, "");
  expect(letters(readDrawn(screen.toJSON()))).toBe(letters(text));
});

test("shows a player for each sound within a text", async () => {
  const sound = '<AUDIO controls src="https://a.example/om.mp3"></audio>';
  await show({ text: `${sound}Слушайте ${sound}  ` });
  expect(screen.getAllByText("14:05")).toHaveLength(2); // after the empty first piece, and after the words
  expect(screen.queryByText(/audio/i)).toBeNull();
});

/** Joins all text of a rendered tree. */
function readDrawn(drawn: unknown): string {
  if (typeof drawn === "string") return drawn;
  if (Array.isArray(drawn)) return drawn.map(readDrawn).join("");
  // Elements without children, and null, continue with an empty list, which joins to "" and ends
  // the recursion.
  return readDrawn((drawn as { children?: unknown[] } | null)?.children ?? []);
}
