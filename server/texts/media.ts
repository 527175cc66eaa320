/*
 * Gives the Russian and Hindi wording for playlists, video circles and their promotion, and for
 * who may publish in a channel. The pairs join the server's common table in index.ts, so a key
 * used here must not get another meaning in another topic.
 */
import type { Translations } from "../core/texts";

/**
 * These texts have no placeholders. A key has to match the text in the code to the letter, so the
 * comma in “This video circle is over, so nobody would see it” counts too.
 */
export const mediaTexts = {
  "This is not in the media library any more": [
    "Этого больше нет в медиатеке",
    "यह अब मीडिया लाइब्रेरी में नहीं है",
  ],
  "This playlist is no longer available": ["Этого плейлиста больше нет", "यह प्लेलिस्ट अब नहीं है"],
  "This video circle is no longer available": ["Этого видеокружка больше нет", "यह वीडियो सर्कल अब नहीं है"],
  "This video circle is over, so nobody would see it": [
    "Этот видеокружок уже закончился, его никто не увидит",
    "यह वीडियो सर्कल समाप्त हो चुका है, इसे कोई नहीं देखेगा",
  ],
  "This video circle ends before another promotion would": [
    "Видеокружок закончится раньше, чем ещё одно продвижение",
    "यह वीडियो सर्कल एक और प्रमोशन से पहले समाप्त हो जाएगा",
  ],
  "Only the channel's team can publish here": [
    "Публиковать здесь может только команда канала",
    "यहाँ केवल चैनल की टीम प्रकाशित कर सकती है",
  ],
  "This promotion is not offered now": ["Это продвижение сейчас недоступно", "यह प्रमोशन अभी उपलब्ध नहीं है"],
  "Promotion of a video circle": ["Продвижение видеокружка", "वीडियो सर्कल का प्रमोशन"],
  "Your video circle is published": ["Ваш видеокружок опубликован", "आपका वीडियो सर्कल प्रकाशित हो गया"],
  "People can see it now": ["Теперь его видят другие", "अब लोग इसे देख सकते हैं"],
} satisfies Translations;
