/*
 * Checks what a press on a source card shows and opens. Texts are the real translations, while the
 * service, dialogs and navigation are mocked; each test sets the outcome of loading the details
 * and then looks at which of the mocks was called.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import * as navigation from "core/navigation/open";
import * as addresses from "core/openAddress";
import { dialog } from "core/ui/dialog";
import { ragService } from "../asking/ragService";
import { handleSourcePress } from "./openSource";

const open = jest.spyOn(navigation, "open").mockReturnValue();
const openAddress = jest.spyOn(addresses, "openAddress");
const getSource = jest.spyOn(ragService, "getSourceById");
const alert = jest.spyOn(dialog, "alert").mockResolvedValue();
/**
 * Answers as if the user agreed to open the source.
 */
const confirm = jest.spyOn(dialog, "confirm").mockResolvedValue(true);

const card = { id: "a", domain: "library", title: "Card", snippet: "In short" };
const details = { title: "", content: "", sourceUrl: "" };

beforeAll(async () => {
  await textsReady();
  // The tests compare English texts, so the language is fixed once the texts are ready.
  await changeLanguage("en");
});
beforeEach(() => {
  // Clears the recorded calls but keeps the mocked answers, so confirm still gives true.
  jest.clearAllMocks();
  jest.spyOn(log, "failure").mockReturnValue();
  openAddress.mockResolvedValue(true);
});

test("shows a source with its domain, shortens a long text, and opens it in the app", async () => {
  // With 701 characters, the text is just one over the limit.
  getSource.mockResolvedValue({ ...details, content: "x".repeat(701), sourceUrl: "/news/4" });
  await handleSourcePress(card);
  expect(confirm.mock.calls[0]?.[0]).toMatchObject({
    title: "Card",
    message: `Domain: Library\n\n${"x".repeat(700)}...`,
  });
  expect(open).toHaveBeenCalledWith("NewsDetail", { newsId: 4, origin: "ai_chat", returnTo: "chat" });
});

test("falls back to the card's own link or text when the details can't be loaded", async () => {
  getSource.mockRejectedValue(new Error());
  await handleSourcePress({ ...card, sourceUrl: "selvara.example/page" });
  expect(openAddress).toHaveBeenCalledWith("https://selvara.example/page");
  expect(alert).not.toHaveBeenCalled();
  await handleSourcePress(card);
  expect(alert).toHaveBeenCalledWith({ title: "Card", message: "In short" });
});

test.each(["javascript://x", "/library/", "mailto:a@selvara.example"])(
  "%s opens nothing and shows an error",
  async (sourceUrl) => {
    // The mock would report success for any address, so the real function has to judge these. It
    // isn't mocked again, so tests added below would use the real one too.
    openAddress.mockRestore();
    getSource.mockResolvedValue({ ...details, sourceUrl });
    await handleSourcePress(card);
    expect(open).not.toHaveBeenCalled();
    expect(alert).toHaveBeenCalledWith({ title: "Error", message: "Source details are unavailable" });
  },
);
