import type { Passage } from "../../core/knowledge";

/** What stands in the community's news, until these have pages of their own. */
export const notices: Record<"news", Passage[]> = {
  news: [
    {
      id: "ekadashi-dinner",
      title: {
        en: "Ekadashi dinner in Bengaluru",
        ru: "Ужин на экадаши в Бенгалуру",
        hi: "बेंगलुरु में एकादशी का प्रसाद",
      },
      text: {
        en: "Priya Sakhi invites friends to a dinner without grains on the coming Ekadashi. Doors open at six in the evening, kirtan begins at seven.",
        ru: "В ближайший экадаши Прия Сакхи зовёт друзей на ужин без зерновых. Двери открыты с шести вечера, киртан начнётся в семь.",
        hi: "आने वाली एकादशी पर प्रिया सखी मित्रों को बिना अनाज के भोजन पर बुलाती हैं। शाम छह बजे से स्वागत है, कीर्तन सात बजे शुरू होगा।",
      },
    },
    {
      id: "moscow-kitchen",
      title: {
        en: "The Sunday kitchen in Moscow looks for hands",
        ru: "Воскресной кухне в Москве нужны руки",
        hi: "मॉस्को की रविवार रसोई को सहायक चाहिए",
      },
      text: {
        en: "Every Sunday the Moscow yatra cooks for a hundred guests. Vera Sokolova is glad of anybody who can peel vegetables, wash pots or simply smile at the door.",
        ru: "Каждое воскресенье московская ятра готовит на сто гостей. Вера Соколова рада всем, кто может почистить овощи, помыть котлы или просто улыбнуться у входа.",
        hi: "हर रविवार मॉस्को की यात्रा सौ अतिथियों के लिए भोजन पकाती है। वेरा सोकोलोवा हर उस व्यक्ति से खुश हैं जो सब्ज़ी काट सके, बर्तन धो सके या दरवाज़े पर मुस्कुरा सके।",
      },
    },
    {
      id: "yamuna-morning",
      title: {
        en: "A clean morning on the Yamuna",
        ru: "Чистое утро на Ямуне",
        hi: "यमुना पर स्वच्छ सुबह",
      },
      text: {
        en: "On Saturday forty people cleaned the ghat in Vrindavan and carried away thirty sacks of rubbish. The next cleaning is in two weeks, gloves are there for everybody.",
        ru: "В субботу сорок человек убрали гхат во Вриндаване и вынесли тридцать мешков мусора. Следующая уборка через две недели, перчаток хватит на всех.",
        hi: "शनिवार को चालीस लोगों ने वृंदावन का घाट साफ़ किया और तीस बोरे कचरा उठाया। अगली सफ़ाई दो सप्ताह बाद है, दस्ताने सबके लिए हैं।",
      },
    },
  ],
};
