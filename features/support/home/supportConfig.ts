import { text } from "core/api/records";
import type { Language } from "core/language/languages";
import type { SupportConfig } from "core/support/supportRecords";
import { buildValue } from "platform/buildValues";

const chatLink = buildValue("SUPPORT_CHAT_URL") ?? "";

/** Defaults until the server has responded, and for values that it leaves out. */
const defaults: SupportConfig = {
  telegramBotUrl: chatLink,
  channelUrl: "",
  slaTextRu: "ИИ отвечает сразу, оператор в рабочее время отвечает в течение 4 часов.",
  slaTextEn: "AI replies instantly, operator response during business hours is within 4 hours.",
  slaTextHi: "एआई तुरंत जवाब देता है, कार्य समय में ऑपरेटर 4 घंटे के भीतर जवाब देता है।",
  channels: { inAppTicket: true },
};

export const completeConfig = (answer?: SupportConfig): SupportConfig => ({ ...defaults, ...answer });

/** Returns "" if there is no chat. */
export const getChatLink = ({ telegramBotUrl, channelUrl }: SupportConfig): string =>
  text(telegramBotUrl) || text(channelUrl) || chatLink;

export const takesTickets = ({ channels }: SupportConfig): boolean => channels?.inAppTicket === true;

/** Returns the expected reply time as a text. */
export function getReplyTime({ slaTextRu, slaTextEn, slaTextHi }: SupportConfig, language: Language): string {
  if (language === "ru") return text(slaTextRu);
  return (language === "hi" && text(slaTextHi)) || text(slaTextEn);
}
