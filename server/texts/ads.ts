/*
 * Holds the Russian and Hindi wording for messages about ads, keyed by the English sentence.
 */
import type { Translations } from "../core/texts";

/**
 * Each pair is Russian first, then Hindi. The minimum of 20 characters is written into the key and
 * both translations, so a new minimum means changing all three.
 */
export const adsTexts = {
  "This ad is no longer available": ["Этого объявления больше нет", "यह विज्ञापन अब नहीं है"],
  "This ad is your own": ["Это ваше объявление", "यह आपका अपना विज्ञापन है"],
  "Title too short": ["Слишком короткий заголовок", "शीर्षक बहुत छोटा है"],
  "Description too short (min 20 chars)": [
    "Слишком короткое описание (нужно не меньше 20 символов)",
    "विवरण बहुत छोटा है (कम से कम 20 अक्षर)",
  ],
  "Festival end time must be after start time": [
    "Окончание фестиваля должно быть позже начала",
    "उत्सव की समाप्ति उसके प्रारंभ के बाद होनी चाहिए",
  ],
} satisfies Translations;
