/*
 * Holds the Russian and Hindi translations of the texts that Connect shows, keyed by the English
 * text itself. The refusals thrown by `Opportunities`, the notifications written by `Notices` and
 * the reasons listed by `match` use these keys word for word. The wording in the code and the key
 * here therefore have to change together, down to punctuation and the curly quotes.
 */
import type { Translations } from "../core/texts";

/**
 * Each pair holds Russian first and Hindi second, and swapping them would show readers the wrong
 * language. Placeholders such as {name}, {title} and {interest} are filled by name, so both
 * translations must keep them unchanged, though they may stand elsewhere in the sentence.
 * Community records store their type and verification as such English texts, so renaming a key
 * that a record uses also calls for changing the stored data. `satisfies` checks the shape of the
 * table but keeps its exact keys in the type, which a plain annotation with `Translations` could
 * widen.
 */
export const connectTexts = {
  "This opportunity is no longer available": ["Этого служения больше нет", "यह सेवा अब नहीं है"],
  "This community is no longer available": ["Этой общины больше нет", "यह समुदाय अब नहीं है"],
  "You look after this opportunity yourself": ["Вы сами ведёте это служение", "इस सेवा की देखरेख आप स्वयं करते हैं"],
  "Only its coordinator can do this": ["Это может только координатор", "यह केवल समन्वयक कर सकते हैं"],
  "Nobody more can join here for now": ["Сейчас сюда больше не набирают", "अभी यहाँ और लोग नहीं जुड़ सकते"],
  "You have applied already": ["Вы уже подали заявку", "आप पहले ही आवेदन कर चुके हैं"],
  "Feedback opens after you join": ["Отзыв откроется после участия", "भाग लेने के बाद ही राय दी जा सकती है"],
  "This has been decided already": ["Решение уже принято", "इस पर निर्णय हो चुका है"],
  "A participant": ["Участник", "एक प्रतिभागी"],
  "A participant felt unsafe": ["Участнику было небезопасно", "एक प्रतिभागी ने असुरक्षित महसूस किया"],
  "{name} would like to help": ["{name} хочет помочь", "{name} मदद करना चाहते हैं"],
  "Your service was approved": ["Ваше служение одобрено", "आपकी सेवा स्वीकृत हुई"],
  "People find “{title}” in Connect now": [
    "Теперь люди найдут «{title}» в Connect",
    "अब लोग “{title}” को Connect में देख सकते हैं",
  ],
  "Your service was not approved": ["Ваше служение не одобрено", "आपकी सेवा स्वीकृत नहीं हुई"],
  "The team has taken this service out of Connect": [
    "Команда убрала это служение из Connect",
    "टीम ने यह सेवा Connect से हटा दी है",
  ],
  "This service is called off, as its coordinator has left Selvara": [
    "Служение отменено: его координатор удалил свой аккаунт",
    "यह सेवा रद्द हो गई है, क्योंकि इसके समन्वयक ने Selvara छोड़ दिया है",
  ],
  "Your application is being reviewed": ["Вашу заявку рассматривают", "आपके आवेदन पर विचार हो रहा है"],
  "Your application was approved": ["Ваша заявка одобрена", "आपका आवेदन स्वीकृत हुआ"],
  "Your application was not approved": ["Ваша заявка не одобрена", "आपका आवेदन स्वीकृत नहीं हुआ"],
  "Your participation was recorded. How was it?": [
    "Ваше участие отмечено. Как всё прошло?",
    "आपकी भागीदारी दर्ज हुई। कैसा रहा?",
  ],
  "This service is completed. Thank you!": ["Служение завершено. Спасибо!", "सेवा पूरी हुई। धन्यवाद!"],

  "In your city": ["В вашем городе", "आपके शहर में"],
  "You can join from anywhere": ["Можно участвовать откуда угодно", "कहीं से भी जुड़ सकते हैं"],
  "Close to your heart: {interest}": ["Вам близко: {interest}", "आपके मन के करीब: {interest}"],
  "Newcomers are welcome": ["Рады новичкам", "नए लोगों का स्वागत है"],
  "A mentor is at your side": ["Рядом будет наставник", "मार्गदर्शक साथ रहेंगे"],
  "You won't be alone": ["Вы будете не одни", "आप अकेले नहीं होंगे"],
  "Quiet work": ["Тихая работа", "शांत काम"],
  "Your transport helps": ["Пригодится ваш транспорт", "आपका वाहन काम आएगा"],

  "Kitchen team": ["Команда кухни", "रसोई दल"],
  "Singing circle": ["Круг киртана", "कीर्तन मंडली"],
  "Care for animals": ["Забота о животных", "पशु सेवा"],
  "Care for the river": ["Забота о реке", "नदी की सेवा"],
  "Reading circle": ["Круг чтения", "पाठ मंडली"],
  "Checked by the team": ["Проверено командой", "टीम द्वारा जाँचा हुआ"],
  "New here": ["Недавно с нами", "नया समुदाय"],
} satisfies Translations;
