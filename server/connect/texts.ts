import type { Translations } from "../core/texts";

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
