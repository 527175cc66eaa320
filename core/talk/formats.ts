import { getFormat } from "core/language/formats";
import type { Language } from "core/language/languages";

const units: Record<Language, string[]> = {
  en: ["B", "KB", "MB", "GB"],
  ru: ["Б", "КБ", "МБ", "ГБ"],
  hi: ["बाइट", "केबी", "एमबी", "जीबी"],
};
const seconds: Record<Language, string> = { en: "s", ru: " с", hi: " से॰" };

/** 1536 becomes "1.5 KB". */
export function formatFileSize(bytes: number, language: Language): string {
  const names = units[language];
  if (!(bytes > 0)) return `0 ${names[0]}`;
  const step = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), names.length - 1);
  return `${getFormat(language).decimal(bytes / 1024 ** step)} ${names[step]}`;
}

/** 45 seconds become "45s", 75 become "1:15". */
export const formatDuration = (length: number, language: Language): string =>
  length < 60 ? `${length}${seconds[language]}` : formatTime(length);

/** Format of media players: "0:07", "75:00". */
export function formatTime(seconds: number): string {
  const whole = Math.floor(seconds) || 0;
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}
