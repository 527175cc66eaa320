/*
 * Holds a fixed set of quiz questions about Krishna, Vishnu and their devotees, as plain data with
 * no logic. Each entry has a slug, a category, a difficulty, a prompt, four options and an
 * explanation, with every text given in three languages. Two entries ask for an ordering and the
 * others for a single choice. The Question[] annotation lets the compiler check the shape of each
 * entry, but not whether the facts or translations are right.
 */
import type { Question } from "./questions";

/**
 * Texts are told apart by position alone: English, Russian, Hindi. No field marks the right
 * answer; in each single-choice entry the option that fits the question stands first, as with
 * Seven for Govardhan, so moving the options loses that. Entries with type "ordering" list their
 * options in the correct sequence, such as Fish, Tortoise, Boar, Man-lion, which the explanation
 * repeats. The others leave type out. The category is set for each entry and isn't implied by the
 * list: the questions on Parikshit and the avatars use shastra_vidya. Slugs are distinct within
 * the list, and a new entry should keep them so.
 */
export const bhakti: Question[] = [
  {
    slug: "govardhan-days",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "For how many days did Krishna hold up Govardhan hill?",
      "Сколько дней Кришна держал холм Говардхан?",
      "कृष्ण ने गोवर्धन पर्वत कितने दिन उठाए रखा?",
    ],
    options: [
      ["Seven", "Семь", "सात"],
      ["Three", "Три", "तीन"],
      ["Twelve", "Двенадцать", "बारह"],
      ["Forty", "Сорок", "चालीस"],
    ],
    explanation: [
      "On the little finger of his left hand, until Indra's rain had ceased.",
      "На мизинце левой руки, пока не прекратился дождь Индры.",
      "बाएँ हाथ की कनिष्ठा पर, जब तक इंद्र की वर्षा न थमी।",
    ],
  },
  {
    slug: "sudama-gift",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "What did poor Sudama bring to his friend Krishna?",
      "Что бедный Судама принёс своему другу Кришне?",
      "निर्धन सुदामा अपने मित्र कृष्ण के लिए क्या लाए?",
    ],
    options: [
      ["Flattened rice", "Плющеный рис", "पोहा"],
      ["Butter", "Масло", "मक्खन"],
      ["A garland", "Гирлянду", "माला"],
      ["A flute", "Флейту", "बाँसुरी"],
    ],
    explanation: [
      "He was too shy to ask for anything, and found a palace when he came home.",
      "Он постеснялся о чём-то просить, а вернувшись домой, нашёл дворец.",
      "वे संकोच में कुछ माँग न सके, और घर लौटकर महल पाया।",
    ],
  },
  {
    slug: "prahlada",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "In which form did Vishnu come out of the pillar for Prahlada?",
      "В каком облике Вишну вышел из колонны ради Прахлады?",
      "प्रह्लाद के लिए विष्णु किस रूप में खंभे से प्रकट हुए?",
    ],
    options: [
      ["Narasimha", "Нарасимха", "नरसिंह"],
      ["Varaha", "Вараха", "वराह"],
      ["Vamana", "Вамана", "वामन"],
      ["Kurma", "Курма", "कूर्म"],
    ],
    explanation: [
      "Half man, half lion, at dusk and on a threshold: neither inside nor outside.",
      "Полулев-получеловек, в сумерках и на пороге: ни внутри, ни снаружи.",
      "आधे मनुष्य, आधे सिंह; संध्या में और देहरी पर: न भीतर, न बाहर।",
    ],
  },
  {
    slug: "dhruva",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "Little Dhruva was given a place in the sky. What is he there?",
      "Мальчик Дхрува получил место на небе. Чем он стал для людей?",
      "बालक ध्रुव को आकाश में स्थान मिला। वहाँ वे क्या हैं?",
    ],
    options: [
      ["The pole star", "Полярной звездой", "उत्तर का अचल तारा"],
      ["The new moon", "Молодым месяцем", "नया चाँद"],
      ["The Milky Way", "Млечным Путём", "आकाशगंगा"],
      ["The morning star", "Утренней звездой", "भोर का तारा"],
    ],
    explanation: [
      "The boy who was sent from his father's lap got a place that never moves.",
      "Мальчик, которого согнали с колен отца, получил место, что никогда не движется.",
      "पिता की गोद से हटाए गए बालक को अचल स्थान मिला।",
    ],
  },
  {
    slug: "gajendra",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "Who had caught the elephant Gajendra by the leg?",
      "Кто схватил слона Гаджендру за ногу?",
      "हाथी गजेंद्र का पैर किसने पकड़ लिया था?",
    ],
    options: [
      ["A crocodile", "Крокодил", "मगर ने"],
      ["A snake", "Змей", "साँप ने"],
      ["A tiger", "Тигр", "बाघ ने"],
      ["A hunter", "Охотник", "शिकारी ने"],
    ],
    explanation: [
      "When his strength had gone, he held up a lotus and called on Vishnu.",
      "Когда силы ушли, он поднял лотос и позвал Вишну.",
      "शक्ति चुक जाने पर उन्होंने कमल उठाकर विष्णु को पुकारा।",
    ],
  },
  {
    slug: "parikshit",
    category: "shastra_vidya",
    difficulty: "sattva",
    prompt: [
      "For how many days did King Parikshit listen to the Bhagavatam?",
      "Сколько дней царь Парикшит слушал Бхагаватам?",
      "राजा परीक्षित ने कितने दिन भागवत सुनी?",
    ],
    options: [
      ["Seven", "Семь", "सात"],
      ["Eighteen", "Восемнадцать", "अठारह"],
      ["Three", "Три", "तीन"],
      ["Forty", "Сорок", "चालीस"],
    ],
    explanation: [
      "He knew that no more were left to him, and spent them all with Shukadeva.",
      "Он знал, что больше ему не осталось, и провёл их все с Шукадевой.",
      "वे जानते थे कि इतने ही दिन शेष हैं, और सब शुकदेव के साथ बिताए।",
    ],
  },
  {
    slug: "ways-of-bhakti",
    type: "ordering",
    category: "bhakti_ras",
    difficulty: "sattva",
    prompt: [
      "Put the first ways of bhakti in Prahlada's order",
      "Расставьте первые виды бхакти так, как их назвал Прахлада",
      "भक्ति के पहले अंगों को प्रह्लाद के क्रम में रखें",
    ],
    options: [
      ["Hearing", "Слушать", "श्रवण"],
      ["Chanting", "Воспевать", "कीर्तन"],
      ["Remembering", "Помнить", "स्मरण"],
      ["Serving", "Служить", "पाद-सेवन"],
    ],
    explanation: [
      "There are nine. The last one is to give oneself.",
      "Всего их девять. Последний — отдать себя.",
      "कुल नौ हैं। अंतिम है आत्मनिवेदन।",
    ],
  },
  {
    slug: "universe-in-mouth",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "What did Yashoda see in little Krishna's mouth?",
      "Что Яшода увидела во рту маленького Кришны?",
      "यशोदा ने नन्हे कृष्ण के मुख में क्या देखा?",
    ],
    options: [
      ["The whole universe", "Всю вселенную", "पूरा ब्रह्मांड"],
      ["Stolen butter", "Украденное масло", "चुराया हुआ मक्खन"],
      ["A pearl", "Жемчужину", "एक मोती"],
      ["A lotus", "Лотос", "एक कमल"],
    ],
    explanation: [
      "His friends had told her that he ate earth.",
      "Друзья пожаловались ей, что он ел землю.",
      "सखाओं ने शिकायत की थी कि उन्होंने मिट्टी खाई है।",
    ],
  },
  {
    slug: "avatars",
    type: "ordering",
    category: "shastra_vidya",
    difficulty: "sattva",
    prompt: [
      "Put the first avatars of Vishnu in order",
      "Расставьте первые аватары Вишну по порядку",
      "विष्णु के पहले अवतारों को क्रम में रखें",
    ],
    options: [
      ["Fish", "Рыба", "मत्स्य"],
      ["Tortoise", "Черепаха", "कूर्म"],
      ["Boar", "Вепрь", "वराह"],
      ["Man-lion", "Человеколев", "नरसिंह"],
    ],
    explanation: [
      "Matsya, Kurma, Varaha and Narasimha begin the list of ten.",
      "Матсья, Курма, Вараха и Нарасимха открывают список из десяти.",
      "मत्स्य, कूर्म, वराह और नरसिंह से दशावतार की सूची शुरू होती है।",
    ],
  },
  {
    slug: "krishna-birthplace",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: ["In which city was Krishna born?", "В каком городе родился Кришна?", "कृष्ण का जन्म किस नगर में हुआ?"],
    options: [
      ["Mathura", "Матхура", "मथुरा"],
      ["Dwarka", "Дварака", "द्वारका"],
      ["Ayodhya", "Айодхья", "अयोध्या"],
      ["Hastinapur", "Хастинапур", "हस्तिनापुर"],
    ],
    explanation: [
      "In a prison cell. The same night his father carried him over the Yamuna to Gokul.",
      "В темнице. Той же ночью отец перенёс его через Ямуну в Гокулу.",
      "कारागार में। उसी रात पिता उन्हें यमुना पार गोकुल ले गए।",
    ],
  },
  {
    slug: "vrindavan-river",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "Which river flows past Vrindavan?",
      "Какая река течёт мимо Вриндавана?",
      "वृंदावन किस नदी के तट पर है?",
    ],
    options: [
      ["Yamuna", "Ямуна", "यमुना"],
      ["Sarayu", "Сараю", "सरयू"],
      ["Godavari", "Годавари", "गोदावरी"],
      ["Narmada", "Нармада", "नर्मदा"],
    ],
    explanation: [
      "The Sarayu flows past Ayodhya, the Godavari past Panchavati.",
      "Сараю течёт мимо Айодхьи, Годавари — мимо Панчавати.",
      "अयोध्या सरयू के तट पर है और पंचवटी गोदावरी के।",
    ],
  },
  {
    slug: "chaitanya-birthplace",
    category: "bhakti_ras",
    difficulty: "sattva",
    prompt: ["Where was Sri Chaitanya born?", "Где родился Шри Чайтанья?", "श्री चैतन्य का जन्म कहाँ हुआ?"],
    options: [
      ["In Navadvip", "В Навадвипе", "नवद्वीप में"],
      ["In Puri", "В Пури", "पुरी में"],
      ["In Varanasi", "В Варанаси", "वाराणसी में"],
      ["In Udupi", "В Удупи", "उडुपी में"],
    ],
    explanation: [
      "On a full moon, while the whole town was chanting in the river.",
      "В полнолуние, когда весь город пел святые имена, стоя в реке.",
      "पूर्णिमा की रात, जब सारा नगर नदी में हरिनाम गा रहा था।",
    ],
  },
];
