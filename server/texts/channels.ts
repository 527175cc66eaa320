/*
 * Supplies Russian and Hindi versions of the messages about channels, their posts, showcases and
 * broadcasts. Most entries are fixed refusals or requests, while the last three announce something
 * by its title. An English sentence serves as the key, so rewording one makes a new key, and code
 * that names the old one has to change with it.
 */
import type { Translations } from "../core/texts";

/**
 * The first string of a pair is Russian and the second Hindi; the compiler sees two strings either
 * way, so a swapped pair has to be noticed by reading. Times are part of the wording, not slots:
 * the 24 hours for changing a post, and the hour and 10 minutes before a beginning, stand in the
 * key and in both translations. Both languages put {title} after a colon, as in “Уже началось:
 * {title}”, so the verb need not agree with the gender of whatever title is filled in.
 */
export const channelsTexts = {
  "This channel is no longer available": ["Этого канала больше нет", "यह चैनल अब नहीं है"],
  "This channel is open to its followers only": [
    "Этот канал открыт только для подписчиков",
    "यह चैनल केवल इसके सब्सक्राइबर के लिए खुला है",
  ],
  "You may not do this in this channel": [
    "В этом канале у вас нет такого права",
    "इस चैनल में आपको इसकी अनुमति नहीं है",
  ],
  "This time zone is unknown": ["Такой часовой пояс неизвестен", "यह समय क्षेत्र अज्ञात है"],
  "Nobody is called that here": ["Здесь никого так не зовут", "यहाँ इस नाम का कोई नहीं है"],
  "This person is not in the team any more": [
    "Этого человека больше нет в команде",
    "यह व्यक्ति अब टीम में नहीं है",
  ],
  "This post is no longer available": ["Этого поста больше нет", "यह पोस्ट अब नहीं है"],
  "This time has passed. Please choose a later one.": [
    "Это время уже прошло. Выберите, пожалуйста, более позднее.",
    "यह समय बीत चुका है। कृपया बाद का समय चुनें।",
  ],
  "A published post can be changed for 24 hours": [
    "Опубликованный пост можно менять в течение 24 часов",
    "प्रकाशित पोस्ट 24 घंटे तक बदली जा सकती है",
  ],
  "Post contains invalid order data": ["В посте неверные данные заказа", "पोस्ट में ऑर्डर का डेटा अमान्य है"],
  "Post contains invalid service data": ["В посте неверные данные услуги", "पोस्ट में सेवा का डेटा अमान्य है"],
  "This showcase is no longer available": ["Этой витрины больше нет", "यह शोकेस अब नहीं है"],
  "This broadcast is no longer available": ["Этого эфира больше нет", "यह प्रसारण अब नहीं है"],
  "This channel has a broadcast already": ["В этом канале уже есть эфир", "इस चैनल में प्रसारण पहले से है"],
  "The broadcast has not begun yet, or is over": [
    "Эфир ещё не начался или уже закончился",
    "प्रसारण अभी शुरू नहीं हुआ या समाप्त हो चुका है",
  ],
  "Please follow the channel to watch": [
    "Подпишитесь на канал, чтобы смотреть",
    "देखने के लिए कृपया चैनल को फ़ॉलो करें",
  ],
  "You can't take part in this broadcast": [
    "Участвовать в этом эфире вы не можете",
    "आप इस प्रसारण में भाग नहीं ले सकते",
  ],
  "This stop is no longer available": ["Этой точки маршрута больше нет", "यह जगह अब मार्ग में नहीं है"],
  "Nobody has written about this preacher yet": [
    "Об этом проповеднике ещё ничего не написано",
    "इस प्रचारक के बारे में अभी कुछ नहीं लिखा गया है",
  ],
  "{title} begins in an hour": ["Через час начнётся: {title}", "एक घंटे में शुरू: {title}"],
  "{title} begins in 10 minutes": ["Через 10 минут начнётся: {title}", "10 मिनट में शुरू: {title}"],
  "{title} has begun": ["Уже началось: {title}", "शुरू हो गया: {title}"],
} satisfies Translations;
