/*
 * Checks how a server answer, complete or not, combines with the defaults into a chat link, ticket
 * support and a reply time.
 */
import type { SupportConfig } from "core/support/supportRecords";
import { buildValue } from "platform/buildValues";
import { completeConfig, getChatLink, getReplyTime, takesTickets } from "./supportConfig";

// Jest hoists this call above the imports. That matters because supportConfig reads the address
// once, while its module loads.
jest.mock("platform/buildValues", () => ({ buildValue: () => "https://chat.test" }));
const defaultLink = buildValue("SUPPORT_CHAT_URL") ?? "";

// A missing field takes the default but an empty one replaces it. So a channel alone loses to the
// default bot link, and wins once telegramBotUrl is "". The channels are replaced as a whole, so {
// telegram: true } no longer contains inAppTicket.
test.each<[string, SupportConfig | undefined, string, boolean]>([
  ["no answer", undefined, defaultLink, true],
  ["another channel only", { channelUrl: "https://c.test" }, defaultLink, true],
  ["no bot", { telegramBotUrl: "", channelUrl: "https://c.test" }, "https://c.test", true],
  ["neither", { telegramBotUrl: "", channelUrl: "" }, defaultLink, true],
  ["channels without tickets", { channels: { telegram: true } }, defaultLink, false],
  ["broken channels", { channels: null } as unknown as SupportConfig, defaultLink, false],
])("with %s, the support can still be reached", (_, answer, link, hasTickets) => {
  const config = completeConfig(answer);
  expect(getChatLink(config)).toBe(link);
  expect(takesTickets(config)).toBe(hasTickets);
});

test("shows the reply time in the user's language, and in English if the Hindi text is missing", () => {
  const config = completeConfig({ slaTextRu: "", slaTextEn: "Soon", slaTextHi: "" });
  // Only Hindi falls back to English; an empty Russian text stays empty.
  expect([getReplyTime(config, "ru"), getReplyTime(config, "hi")]).toEqual(["", "Soon"]);
  // Without an answer, the default Hindi text is used.
  expect(getReplyTime(completeConfig(), "hi")).toMatch(/घंटे/);
});
