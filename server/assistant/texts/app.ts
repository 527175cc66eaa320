import type { Passage } from "../../core/knowledge";

/** A short introduction to the app for new users. */
export const app: Passage[] = [
  {
    id: "qmx",
    kind: "article",
    title: { en: "What is QMX?", ru: "Что такое QMX?", hi: "QMX क्या है?" },
    text: {
      en: "QMX are the community's own units. They aren't for sale: people get them for their services and goods, or as thanks. For each friend who joins in with your invitation you get bonus QMX. How many you have stands in your wallet.",
      ru: "QMX — внутренние единицы сообщества. Они не продаются: их получают за свои услуги и товары или в благодарность. За каждого друга, который начнёт пользоваться приложением по вашему приглашению, приходят бонусные QMX. Сколько их у вас, видно в кошельке.",
      hi: "QMX समुदाय की अपनी इकाइयाँ हैं। वे बिकती नहीं: लोग उन्हें अपनी सेवाओं और सामान के बदले या आभार में पाते हैं। जो मित्र आपके निमंत्रण से जुड़कर ऐप का उपयोग शुरू करता है, उसके लिए बोनस QMX मिलते हैं। आपके पास कितने हैं, यह वॉलेट में दिखता है।",
    },
    names: ["Qumari", "баллы", "монеты", "coins", "points"],
  },
  {
    id: "wallet",
    kind: "article",
    title: { en: "Where is my wallet?", ru: "Где мой кошелёк?", hi: "मेरा वॉलेट कहाँ है?" },
    text: {
      en: "Your wallet opens with the round button at the top of the portal that shows your QMX. It holds your balance and all that came and went.",
      ru: "Кошелёк открывает круглая кнопка с вашими QMX вверху портала. В нём баланс и всё, что пришло и ушло.",
      hi: "पोर्टल के ऊपर आपके QMX दिखाने वाला गोल बटन वॉलेट खोलता है। उसमें आपका बैलेंस है और जो आया-गया, वह सब।",
    },
    names: ["баланс", "balance", "деньги", "money"],
  },
  {
    id: "messages",
    kind: "article",
    title: { en: "Where are my messages?", ru: "Где мои сообщения?", hi: "मेरे संदेश कहाँ हैं?" },
    text: {
      en: "What people write to you is in “Chat”, in the portal's folder “Communication”. The number on it says how many messages wait for you.",
      ru: "Всё, что вам пишут, лежит в «Чате», в папке портала «Общение». Число на нём говорит, сколько сообщений вас ждёт.",
      hi: "लोग आपको जो लिखते हैं, वह पोर्टल के «बातचीत» फ़ोल्डर में «चैट» में है। उस पर लिखी संख्या बताती है कि कितने संदेश आपकी प्रतीक्षा में हैं।",
    },
    names: ["чат", "переписка", "письма", "chats", "चैट"],
  },
  {
    id: "invite",
    kind: "article",
    title: { en: "How to invite a friend", ru: "Как пригласить друга", hi: "मित्र को कैसे आमंत्रित करें" },
    text: {
      en: "Press the gift at the top of the portal and send your friend the link that stands there. A gift of 50 QMX waits for them, and you get 100 bonus QMX once they have joined in.",
      ru: "Нажмите на подарок вверху портала и отправьте другу ссылку, которая там есть. Его ждёт подарок в 50 QMX, а вы получите 100 бонусных QMX, когда он начнёт пользоваться приложением.",
      hi: "पोर्टल के ऊपर उपहार का बटन दबाइए और वहाँ दिया लिंक मित्र को भेजिए। उनके लिए 50 QMX का उपहार है, और जब वे ऐप का उपयोग शुरू करेंगे, आपको 100 बोनस QMX मिलेंगे।",
    },
    names: ["приглашение", "invitation", "निमंत्रण"],
  },
];
