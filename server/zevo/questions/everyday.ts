import type { Question } from "./questions";

/** Questions about everyday life in the community, some with a picture. */
export const everyday: Question[] = [
  {
    slug: "mala-beads",
    picture: "market-mala.png",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "How many beads does one count on such a mala?",
      "Сколько бусин перебирают на таких чётках?",
      "ऐसी माला पर कितने मनके गिने जाते हैं?",
    ],
    options: [
      ["108", "108", "108"],
      ["64", "64", "64"],
      ["12", "12", "12"],
      ["216", "216", "216"],
    ],
    explanation: [
      "The large bead isn't counted: there one turns around.",
      "Большую бусину не считают: у неё поворачивают обратно.",
      "बड़ा मनका नहीं गिना जाता: वहाँ से लौटते हैं।",
    ],
  },
  {
    slug: "flute-and-feather",
    picture: "media-flute.png",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: ["Whose signs are these?", "Чьи это знаки?", "ये किसके चिह्न हैं?"],
    options: [
      ["Krishna's", "Кришны", "कृष्ण के"],
      ["Shiva's", "Шивы", "शिव के"],
      ["Rama's", "Рамы", "राम के"],
      ["Ganesha's", "Ганеши", "गणेश के"],
    ],
    explanation: [
      "A flute at his lips and a peacock feather in his hair.",
      "Флейта у губ и павлинье перо в волосах.",
      "होंठों पर बाँसुरी और केशों में मोरपंख।",
    ],
  },
  {
    slug: "kirtan-drum",
    picture: "media-drum.png",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "What is this drum called that leads a kirtan?",
      "Как называется барабан, который ведёт киртан?",
      "कीर्तन में बजने वाले इस ढोल को क्या कहते हैं?",
    ],
    options: [
      ["Mridanga", "Мриданга", "मृदंग"],
      ["Tabla", "Табла", "तबला"],
      ["Damaru", "Дамару", "डमरू"],
      ["Nagara", "Нагара", "नगाड़ा"],
    ],
    explanation: [
      "Its name tells what it is made of: mrid is clay, anga a body.",
      "Имя говорит, из чего он сделан: мрид — глина, анга — тело.",
      "नाम ही बताता है कि यह किससे बना है: मृद् यानी मिट्टी, अंग यानी शरीर।",
    ],
  },
  {
    slug: "row-of-lamps",
    picture: "media-lamps.png",
    category: "itihasa_gyan",
    difficulty: "tamas",
    prompt: [
      "For which festival do such lamps stand before every house?",
      "В какой праздник такие лампады стоят у каждого дома?",
      "किस पर्व पर हर घर के सामने ऐसे दीप जलते हैं?",
    ],
    options: [
      ["Diwali", "Дивали", "दीवाली"],
      ["Holi", "Холи", "होली"],
      ["Janmashtami", "Джанмаштами", "जन्माष्टमी"],
      ["Ratha Yatra", "Ратха-ятра", "रथ यात्रा"],
    ],
    explanation: [
      "They lit the way home for Rama when his exile was over.",
      "Они освещали Раме путь домой, когда закончилось изгнание.",
      "वनवास के बाद राम के घर लौटने का मार्ग इन्हीं से जगमगाया।",
    ],
  },
  {
    slug: "temple-lamp",
    picture: "market-lamp.png",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "In which rite is a lamp waved before the altar?",
      "Во время какого обряда лампой водят перед алтарём?",
      "किस विधि में वेदी के सामने दीप घुमाया जाता है?",
    ],
    options: [
      ["Arati", "Арати", "आरती"],
      ["Japa", "Джапа", "जप"],
      ["Vrata", "Врата", "व्रत"],
      ["Darshan", "Даршан", "दर्शन"],
    ],
    explanation: [
      "Afterwards everybody touches the flame's warmth and brings it to their forehead.",
      "Потом каждый касается тепла огня и подносит его ко лбу.",
      "उसके बाद सब लौ की ऊष्मा को छूकर माथे से लगाते हैं।",
    ],
  },
  {
    slug: "sacred-fire",
    picture: "service-fire.png",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: [
      "What is the rite called in which offerings go into a sacred fire?",
      "Как называется обряд, в котором дары отдают священному огню?",
      "जिस अनुष्ठान में पवित्र अग्नि में आहुति दी जाती है, उसे क्या कहते हैं?",
    ],
    options: [
      ["Yajna", "Ягья", "यज्ञ"],
      ["Kirtan", "Киртан", "कीर्तन"],
      ["Satsang", "Сатсанг", "सत्संग"],
      ["Parikrama", "Парикрама", "परिक्रमा"],
    ],
    explanation: [
      "The Gita counts more of them: breath, study and a good deed can be a yajna, too.",
      "Гита называет и другие: ягьей могут быть дыхание, учёба и доброе дело.",
      "गीता और भी यज्ञ गिनाती है: श्वास, अध्ययन और सत्कर्म भी।",
    ],
  },
  {
    slug: "ekadashi",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: [
      "Which day of the moon's fortnight is Ekadashi?",
      "Какой день лунной половины месяца — экадаши?",
      "चंद्र पक्ष का कौन-सा दिन एकादशी है?",
    ],
    options: [
      ["The 11th", "11-й", "11वाँ"],
      ["The 8th", "8-й", "8वाँ"],
      ["The 1st", "1-й", "पहला"],
      ["The 15th", "15-й", "15वाँ"],
    ],
    explanation: [
      "Eka is one, dasha is ten. Many people eat no grains on that day.",
      "Эка — один, даша — десять. Многие в этот день не едят зерновых.",
      "एक और दश, यानी ग्यारह। इस दिन बहुत लोग अन्न नहीं खाते।",
    ],
  },
  {
    slug: "prasad",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: ["What is prasad?", "Что такое прасад?", "प्रसाद क्या है?"],
    options: [
      ["Food that was offered first", "Еда, сначала поднесённая Богу", "पहले भगवान को अर्पित भोजन"],
      ["A fast of one day", "Пост на один день", "एक दिन का उपवास"],
      ["A song at dawn", "Песня на рассвете", "भोर का गीत"],
      ["A walk around a temple", "Обход вокруг храма", "मंदिर की परिक्रमा"],
    ],
    explanation: [
      "The word means grace. It is shared with whoever comes.",
      "Это слово значит «милость». Им делятся с каждым, кто пришёл.",
      "इस शब्द का अर्थ है कृपा। यह हर आने वाले के साथ बाँटा जाता है।",
    ],
  },
  {
    slug: "tulasi",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "Which leaves lie on the food that is offered to Krishna?",
      "Чьи листья кладут на еду, которую подносят Кришне?",
      "कृष्ण को अर्पित भोजन पर किसके पत्ते रखे जाते हैं?",
    ],
    options: [
      ["Tulasi", "Туласи", "तुलसी"],
      ["Mint", "Мяты", "पुदीना"],
      ["Neem", "Нима", "नीम"],
      ["Banyan", "Баньяна", "बरगद"],
    ],
    explanation: [
      "In many homes she has a place in the yard, and a lamp each evening.",
      "Во многих домах у неё есть место во дворе и лампада каждый вечер.",
      "कई घरों में आँगन में उनका स्थान है और हर शाम एक दीप।",
    ],
  },
  {
    slug: "brahma-muhurta",
    category: "sanskrit_challenge",
    difficulty: "sattva",
    prompt: [
      "When is brahma-muhurta, the best time for practice?",
      "Когда наступает брахма-мухурта, лучшее время для практики?",
      "साधना का सर्वोत्तम समय ब्रह्ममुहूर्त कब होता है?",
    ],
    options: [
      ["Before sunrise", "Перед восходом", "सूर्योदय से पहले"],
      ["At noon", "В полдень", "दोपहर में"],
      ["At sunset", "На закате", "सूर्यास्त पर"],
      ["At midnight", "В полночь", "आधी रात को"],
    ],
    explanation: [
      "It begins 96 minutes before the sun rises and lasts for 48.",
      "Она начинается за 96 минут до восхода солнца и длится 48.",
      "यह सूर्योदय से 96 मिनट पहले शुरू होकर 48 मिनट रहता है।",
    ],
  },
];
