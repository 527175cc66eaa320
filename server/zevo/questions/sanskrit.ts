/*
 * Holds the questions about the meaning and origin of Sanskrit words, as data without logic of its
 * own. The list is spread last into `questions`, and from there its entries are found by slug,
 * checked and described like those of the other lists. Each text is a tuple in the order English,
 * Russian, Hindi, from which `read` picks by position, so swapping two translations would compile
 * and still show the wrong language. All entries share one category, but the everyday list uses it
 * too, so the category alone doesn't tell which list a question came from.
 */
import type { Question } from "./questions";

export const sanskrit: Question[] = [
  {
    slug: "namaste",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: ["What does “namaste” mean?", "Что значит «намасте»?", "“नमस्ते” का अर्थ क्या है?"],
    options: [
      ["I bow to you", "Кланяюсь тебе", "आपको प्रणाम"],
      ["Good morning", "Доброе утро", "शुभ प्रभात"],
      ["Come in", "Входи", "भीतर आइए"],
      ["Be healthy", "Будь здоров", "स्वस्थ रहिए"],
    ],
    explanation: [
      "Namas is a bow, te is “to you”.",
      "Намас — поклон, те — «тебе».",
      "नमस् यानी प्रणाम, ते यानी आपको।",
    ],
  },
  {
    slug: "ahimsa",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: ["What is ahimsa?", "Что такое ахимса?", "अहिंसा क्या है?"],
    options: [
      ["Harming nobody", "Никому не вредить", "किसी को कष्ट न देना"],
      ["Keeping silent", "Хранить молчание", "मौन रहना"],
      ["Eating little", "Мало есть", "कम खाना"],
      ["Rising early", "Рано вставать", "जल्दी उठना"],
    ],
    explanation: [
      "In deed, word and thought. It stands first among the yamas of yoga.",
      "Делом, словом и мыслью. Среди ям йоги она стоит первой.",
      "कर्म, वचन और विचार से। योग के यमों में यह पहली है।",
    ],
  },
  {
    slug: "guru",
    category: "sanskrit_challenge",
    difficulty: "sattva",
    prompt: [
      "“Guru” is a teacher. What else does the word mean?",
      "«Гуру» — учитель. А что ещё значит это слово?",
      "“गुरु” यानी शिक्षक। इस शब्द का और क्या अर्थ है?",
    ],
    options: [
      ["Heavy", "Тяжёлый", "भारी"],
      ["Bright", "Яркий", "चमकीला"],
      ["Quick", "Быстрый", "तेज़"],
      ["Distant", "Далёкий", "दूर का"],
    ],
    explanation: [
      "Heavy with knowledge. A light syllable in verse is laghu, a heavy one guru.",
      "Весомый от знания. В стихах лёгкий слог называется лагху, тяжёлый — гуру.",
      "ज्ञान से भारी। छंद में हल्का अक्षर लघु और भारी गुरु कहलाता है।",
    ],
  },
  {
    slug: "gopala",
    category: "sanskrit_challenge",
    difficulty: "rajas",
    prompt: ["What does the name Gopala mean?", "Что значит имя Гопал?", "गोपाल नाम का अर्थ क्या है?"],
    options: [
      ["Protector of cows", "Защитник коров", "गायों का रक्षक"],
      ["Player of the flute", "Играющий на флейте", "बाँसुरी बजाने वाला"],
      ["Lord of the heart", "Повелитель сердца", "हृदय का स्वामी"],
      ["Dark as a cloud", "Тёмный, как туча", "मेघ-सा श्याम"],
    ],
    explanation: [
      "Go is a cow, pala somebody who protects.",
      "Го — корова, пала — тот, кто защищает.",
      "गो यानी गाय, पाल यानी पालने वाला।",
    ],
  },
  {
    slug: "shanti",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: [
      "What does one wish by saying “shanti”?",
      "Чего желают, говоря «шанти»?",
      "“शांति” कहकर क्या कामना की जाती है?",
    ],
    options: [
      ["Peace", "Мира", "अमन की"],
      ["Wealth", "Богатства", "धन की"],
      ["Victory", "Победы", "विजय की"],
      ["Rain", "Дождя", "वर्षा की"],
    ],
    explanation: [
      "It is said three times: against troubles from within, from others and from nature.",
      "Его произносят трижды: от бед, что приходят изнутри, от других и от стихий.",
      "इसे तीन बार कहते हैं: अपने भीतर के, दूसरों से मिले और प्रकृति के कष्टों की शांति के लिए।",
    ],
  },
  {
    slug: "sat-chit-ananda",
    type: "ordering",
    category: "sanskrit_challenge",
    difficulty: "sattva",
    prompt: [
      "Put the meanings in the order of “sat-chit-ananda”",
      "Расставьте значения в порядке слов «сат-чит-ананда»",
      "अर्थों को “सत्-चित्-आनंद” के क्रम में रखें",
    ],
    options: [
      ["Being", "Бытие", "अस्तित्व"],
      ["Consciousness", "Сознание", "चेतना"],
      ["Bliss", "Блаженство", "परम सुख"],
    ],
    explanation: [
      "Three words for what never ends in the soul.",
      "Три слова о том, что в душе не кончается никогда.",
      "आत्मा में जो कभी समाप्त नहीं होता, उसके लिए तीन शब्द।",
    ],
  },
  {
    slug: "gita-name",
    category: "sanskrit_challenge",
    difficulty: "rajas",
    prompt: ["What does the word “gita” mean?", "Что значит слово «гита»?", "“गीता” शब्द का अर्थ क्या है?"],
    options: [
      ["Sung", "Спетая", "गाई हुई"],
      ["Secret", "Тайная", "गुप्त"],
      ["Ancient", "Древняя", "प्राचीन"],
      ["Given", "Данная", "दी हुई"],
    ],
    explanation: [
      "Bhagavad-gita is the song of the Lord.",
      "Бхагавад-гита — песнь Господа.",
      "भगवद्गीता यानी भगवान का गीत।",
    ],
  },
  {
    slug: "yoga",
    category: "sanskrit_challenge",
    difficulty: "rajas",
    prompt: [
      "From which word does “yoga” come?",
      "От какого слова происходит «йога»?",
      "“योग” किस धातु से बना है?",
    ],
    options: [
      ["To join", "Соединять", "जोड़ना"],
      ["To stretch", "Тянуться", "खिंचना"],
      ["To breathe", "Дышать", "साँस लेना"],
      ["To rest", "Отдыхать", "विश्राम करना"],
    ],
    explanation: [
      "The root is yuj; the English word “yoke” is its relative.",
      "Корень — юдж; русское «иго» ему родня.",
      "धातु है युज्, यानी जोड़ना।",
    ],
  },
  {
    slug: "upanishad",
    category: "sanskrit_challenge",
    difficulty: "sattva",
    prompt: [
      "What does “upanishad” say of the student?",
      "Что слово «упанишада» говорит об ученике?",
      "“उपनिषद्” शब्द शिष्य के बारे में क्या कहता है?",
    ],
    options: [
      ["He sits near the teacher", "Он сидит рядом с учителем", "वह गुरु के पास बैठता है"],
      ["He wanders in the forest", "Он странствует в лесу", "वह वन में घूमता है"],
      ["He writes at night", "Он пишет по ночам", "वह रात में लिखता है"],
      ["He sings at dawn", "Он поёт на рассвете", "वह भोर में गाता है"],
    ],
    explanation: [
      "Upa is near, ni is down, shad is to sit.",
      "Упа — рядом, ни — вниз, шад — сидеть.",
      "उप यानी पास, नि यानी नीचे, षद् यानी बैठना।",
    ],
  },
  {
    slug: "satsang",
    category: "sanskrit_challenge",
    difficulty: "tamas",
    prompt: ["What is a satsang?", "Что такое сатсанг?", "सत्संग क्या है?"],
    options: [
      ["Company of the truthful", "Общение с теми, кто ищет истину", "सत्य चाहने वालों का संग"],
      ["A meal without salt", "Еда без соли", "बिना नमक का भोजन"],
      ["A journey by river", "Путешествие по реке", "नदी की यात्रा"],
      ["A day of silence", "День молчания", "मौन का दिन"],
    ],
    explanation: [
      "Sat is truth, sanga company. Our rooms are a satsang, too.",
      "Сат — истина, санга — общение. Наши комнаты — тоже сатсанг.",
      "सत् यानी सत्य, संग यानी साथ। हमारे कमरे भी सत्संग हैं।",
    ],
  },
];
