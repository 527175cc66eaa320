/*
 * Supplies the Bhagavad-gita part of the quiz as plain data, with stories, verses and figures from
 * the text asked in English, Russian and Hindi. The array is spread first into `questions`, which
 * also feeds the slug lookup behind `getQuestion`. An answer then travels as text: `findOptions`
 * turns it into indexes in the order written here, and `isRight` compares those with the expected
 * ones. The order of options is therefore the answer key, and no other field marks what is right.
 * The import is type-only and vanishes at runtime, so `questions.ts` can load this array without a
 * circular import.
 */
import type { Question } from "./questions";

/**
 * Every slug here starts with "gita-", which is what `isAboutGita` tests; a question without the
 * prefix would drop out of that count, whatever its category. Slugs must also be unique across all
 * the lists, since the lookup map keeps only the last of two equal ones. Moving an option changes
 * the answer: in "gita-chapters", "18" gives [0] and is right, while "108" gives [3] and is wrong.
 * "gita-anger" is an ordering question and expects [0, 1, 2, 3], so swapping attachment and desire
 * gives [0, 2, 1, 3] and fails at the second place.
 */
export const gita: Question[] = [
  {
    slug: "gita-speaker",
    category: "shastra_vidya",
    difficulty: "tamas",
    prompt: [
      "Who speaks the Bhagavad-gita to Arjuna?",
      "Кто рассказывает Арджуне Бхагавад-гиту?",
      "अर्जुन को भगवद्गीता कौन सुनाते हैं?",
    ],
    options: [
      ["Krishna", "Кришна", "कृष्ण"],
      ["Bhishma", "Бхишма", "भीष्म"],
      ["Vyasa", "Вьяса", "व्यास"],
      ["Hanuman", "Хануман", "हनुमान"],
    ],
    explanation: [
      "Krishna drove Arjuna's chariot and answered his questions between the two armies.",
      "Кришна правил колесницей Арджуны и отвечал на его вопросы между двумя армиями.",
      "कृष्ण अर्जुन के सारथी थे और दोनों सेनाओं के बीच उन्होंने उनके प्रश्नों के उत्तर दिए।",
    ],
  },
  {
    slug: "gita-chapters",
    category: "shastra_vidya",
    difficulty: "tamas",
    prompt: [
      "How many chapters does the Bhagavad-gita have?",
      "Сколько глав в Бхагавад-гите?",
      "भगवद्गीता में कितने अध्याय हैं?",
    ],
    options: [
      ["18", "18", "18"],
      ["12", "12", "12"],
      ["24", "24", "24"],
      ["108", "108", "108"],
    ],
    explanation: [
      "They hold 700 verses. The battle lasted eighteen days, too.",
      "В них 700 стихов. Битва тоже длилась восемнадцать дней.",
      "इनमें 700 श्लोक हैं। युद्ध भी अठारह दिन चला था।",
    ],
  },
  {
    slug: "gita-field",
    category: "itihasa_gyan",
    difficulty: "tamas",
    prompt: [
      "On which field is the Bhagavad-gita spoken?",
      "На каком поле была рассказана Бхагавад-гита?",
      "भगवद्गीता किस क्षेत्र में कही गई?",
    ],
    options: [
      ["Kurukshetra", "Курукшетра", "कुरुक्षेत्र"],
      ["Panchavati", "Панчавати", "पंचवटी"],
      ["Vrindavan", "Вриндаван", "वृंदावन"],
      ["Chitrakuta", "Читракута", "चित्रकूट"],
    ],
    explanation: [
      "The first verse calls it dharma-kshetra, the field of dharma.",
      "Первый стих называет его дхармакшетрой, полем дхармы.",
      "पहला श्लोक इसे धर्मक्षेत्र कहता है।",
    ],
  },
  {
    slug: "gita-first-words",
    category: "shastra_vidya",
    difficulty: "rajas",
    prompt: [
      "Whose question opens the Bhagavad-gita?",
      "Чей вопрос открывает Бхагавад-гиту?",
      "भगवद्गीता किसके प्रश्न से शुरू होती है?",
    ],
    options: [
      ["Dhritarashtra's", "Дхритараштры", "धृतराष्ट्र के"],
      ["Arjuna's", "Арджуны", "अर्जुन के"],
      ["Duryodhana's", "Дурьодханы", "दुर्योधन के"],
      ["Krishna's", "Кришны", "कृष्ण के"],
    ],
    explanation: [
      "The blind king asks what his sons and the sons of Pandu did on the field.",
      "Слепой царь спрашивает, что сделали на поле его сыновья и сыновья Панду.",
      "अंधे राजा पूछते हैं कि मैदान में उनके और पांडु के पुत्रों ने क्या किया।",
    ],
  },
  {
    slug: "gita-narrator",
    category: "itihasa_gyan",
    difficulty: "rajas",
    prompt: [
      "Who tells the blind king what happens on the battlefield?",
      "Кто рассказывает слепому царю, что происходит на поле битвы?",
      "अंधे राजा को युद्धभूमि का हाल कौन सुनाते हैं?",
    ],
    options: [
      ["Sanjaya", "Санджая", "संजय"],
      ["Vidura", "Видура", "विदुर"],
      ["Drona", "Дрона", "द्रोण"],
      ["Kripa", "Крипа", "कृप"],
    ],
    explanation: [
      "By the grace of Vyasa Sanjaya saw and heard it all from the palace.",
      "По милости Вьясы Санджая видел и слышал всё прямо из дворца.",
      "व्यास की कृपा से संजय महल से ही सब देख और सुन रहे थे।",
    ],
  },
  {
    slug: "gita-clothes",
    category: "shastra_vidya",
    difficulty: "tamas",
    prompt: [
      "To what does Krishna compare the soul's way into a new body?",
      "С чем Кришна сравнивает переход души в новое тело?",
      "आत्मा के नए शरीर में जाने की तुलना कृष्ण किससे करते हैं?",
    ],
    options: [
      ["Changing worn-out clothes", "Со сменой старой одежды", "पुराने वस्त्र बदलने से"],
      ["A river reaching the sea", "С рекой, впадающей в море", "नदी के सागर में मिलने से"],
      ["A bird leaving its cage", "С птицей, покинувшей клетку", "पिंजरे से उड़ते पक्षी से"],
      ["One lamp lighting another", "С лампой, зажжённой от другой", "दीप से दीप जलने से"],
    ],
    explanation: [
      "Verse 2.22: as one puts on new garments, the soul takes a new body.",
      "Стих 2.22: как человек надевает новую одежду, так душа принимает новое тело.",
      "श्लोक 2.22: जैसे मनुष्य नए वस्त्र पहनता है, वैसे ही आत्मा नया शरीर लेती है।",
    ],
  },
  {
    slug: "gita-leaf-flower",
    category: "bhakti_ras",
    difficulty: "tamas",
    prompt: [
      "What does Krishna accept when it is offered with love?",
      "Что Кришна принимает, если это поднесено с любовью?",
      "प्रेम से अर्पित क्या कृष्ण स्वीकार करते हैं?",
    ],
    options: [
      ["A leaf, a flower, fruit or water", "Лист, цветок, плод или воду", "पत्र, पुष्प, फल या जल"],
      ["Only gold and jewels", "Только золото и драгоценности", "केवल सोना और रत्न"],
      ["Only great sacrifices", "Только большие жертвоприношения", "केवल बड़े यज्ञ"],
      ["Only a thousand cows", "Только тысячу коров", "केवल एक हज़ार गायें"],
    ],
    explanation: [
      "Verse 9.26: it is the love that he accepts.",
      "Стих 9.26: он принимает саму любовь.",
      "श्लोक 9.26: वे प्रेम को ही स्वीकार करते हैं।",
    ],
  },
  {
    slug: "gita-gunas",
    type: "ordering",
    category: "shastra_vidya",
    difficulty: "rajas",
    prompt: [
      "Put the three gunas in order, from the clearest to the darkest",
      "Расставьте три гуны от самой светлой к самой тёмной",
      "तीनों गुणों को सबसे उज्ज्वल से सबसे अंधकारमय के क्रम में रखें",
    ],
    options: [
      ["Sattva", "Саттва", "सत्त्व"],
      ["Rajas", "Раджас", "रजस्"],
      ["Tamas", "Тамас", "तमस्"],
    ],
    explanation: [
      "Clarity, passion and inertia: chapter 14 tells how each of them binds.",
      "Ясность, страсть и косность: глава 14 рассказывает, как связывает каждая из них.",
      "स्पष्टता, आवेग और जड़ता: अध्याय 14 बताता है कि हर गुण कैसे बाँधता है।",
    ],
  },
  {
    slug: "gita-anger",
    type: "ordering",
    category: "shastra_vidya",
    difficulty: "sattva",
    prompt: [
      "How does a person fall? Put the steps in order",
      "Как человек падает? Расставьте ступени по порядку",
      "मनुष्य का पतन कैसे होता है? चरणों को क्रम में रखें",
    ],
    options: [
      ["Dwelling on pleasures", "Мысли об удовольствиях", "विषयों का चिंतन"],
      ["Attachment", "Привязанность", "आसक्ति"],
      ["Desire", "Желание", "कामना"],
      ["Anger", "Гнев", "क्रोध"],
    ],
    explanation: [
      "Verses 2.62 and 2.63. After anger come delusion and loss of memory.",
      "Стихи 2.62 и 2.63. За гневом приходят заблуждение и потеря памяти.",
      "श्लोक 2.62 और 2.63। क्रोध के बाद मोह और स्मृति का नाश आता है।",
    ],
  },
  {
    slug: "gita-fruits",
    category: "shastra_vidya",
    difficulty: "tamas",
    prompt: [
      "Krishna says: you have a right to your work. To what have you none?",
      "Человек вправе действовать. А на что, говорит Кришна, у него права нет?",
      "कृष्ण कहते हैं: कर्म पर तुम्हारा अधिकार है। पर किस पर नहीं?",
    ],
    options: [
      ["To its fruits", "На плоды своих дел", "उसके फलों पर"],
      ["To rest", "На отдых", "विश्राम पर"],
      ["To questions", "На вопросы", "प्रश्नों पर"],
      ["To friendship", "На дружбу", "मित्रता पर"],
    ],
    explanation: [
      "Verse 2.47, the heart of karma-yoga. Nor should one love doing nothing.",
      "Стих 2.47, сердце карма-йоги. Любить бездействие тоже не стоит.",
      "श्लोक 2.47, कर्मयोग का हृदय। अकर्म में भी आसक्ति न हो।",
    ],
  },
  {
    slug: "gita-lotus-leaf",
    category: "bhakti_ras",
    difficulty: "rajas",
    prompt: [
      "What in water is like a person who acts without attachment?",
      "С чем в воде Кришна сравнивает того, кто действует без привязанности?",
      "कृष्ण अनासक्त होकर कर्म करने वाले की तुलना जल में किससे करते हैं?",
    ],
    options: [
      ["A lotus leaf", "С листом лотоса", "कमल के पत्ते से"],
      ["A pearl", "С жемчужиной", "मोती से"],
      ["A fish", "С рыбой", "मछली से"],
      ["A boat", "С лодкой", "नाव से"],
    ],
    explanation: [
      "Verse 5.10: water rolls off it and leaves no trace.",
      "Стих 5.10: вода скатывается с него, не оставляя следа.",
      "श्लोक 5.10: जल उस पर टिकता नहीं और कोई निशान नहीं छोड़ता।",
    ],
  },
  {
    slug: "gita-mind",
    category: "shastra_vidya",
    difficulty: "rajas",
    prompt: [
      "What does Arjuna find as hard to hold as the mind?",
      "Что, по словам Арджуны, удержать так же трудно, как ум?",
      "अर्जुन के अनुसार मन की तरह और किसे रोकना कठिन है?",
    ],
    options: [
      ["The wind", "Ветер", "वायु"],
      ["An elephant", "Слона", "हाथी"],
      ["The ocean", "Океан", "समुद्र"],
      ["An arrow", "Стрелу", "बाण"],
    ],
    explanation: [
      "Verse 6.34. Krishna agrees, and answers: practice and detachment hold it.",
      "Стих 6.34. Кришна соглашается и отвечает: его держат практика и отрешённость.",
      "श्लोक 6.34। कृष्ण मानते हैं और कहते हैं: अभ्यास और वैराग्य से वह वश में आता है।",
    ],
  },
  {
    slug: "gita-conch",
    category: "itihasa_gyan",
    difficulty: "sattva",
    prompt: [
      "What is Krishna's conch shell called?",
      "Как называется раковина Кришны?",
      "कृष्ण के शंख का नाम क्या है?",
    ],
    options: [
      ["Panchajanya", "Панчаджанья", "पाञ्चजन्य"],
      ["Devadatta", "Девадатта", "देवदत्त"],
      ["Paundra", "Паундра", "पौण्ड्र"],
      ["Anantavijaya", "Анантавиджая", "अनन्तविजय"],
    ],
    explanation: [
      "The other three were blown by Arjuna, Bhima and Yudhishthira.",
      "В три остальные трубили Арджуна, Бхима и Юдхиштхира.",
      "बाकी तीन अर्जुन, भीम और युधिष्ठिर ने बजाए थे।",
    ],
  },
  {
    slug: "gita-bow",
    category: "itihasa_gyan",
    difficulty: "rajas",
    prompt: [
      "Which bow slips from Arjuna's hand before the battle?",
      "Какой лук выскальзывает из рук Арджуны перед битвой?",
      "युद्ध से पहले अर्जुन के हाथ से कौन-सा धनुष फिसलता है?",
    ],
    options: [
      ["Gandiva", "Гандива", "गाण्डीव"],
      ["Pinaka", "Пинака", "पिनाक"],
      ["Sharnga", "Шарнга", "शार्ङ्ग"],
      ["Kodanda", "Коданда", "कोदण्ड"],
    ],
    explanation: [
      "Pinaka is Shiva's bow, Sharnga Vishnu's and Kodanda Rama's.",
      "Пинака — лук Шивы, Шарнга — Вишну, Коданда — Рамы.",
      "पिनाक शिव का, शार्ङ्ग विष्णु का और कोदण्ड राम का धनुष है।",
    ],
  },
  {
    slug: "gita-universal-form",
    category: "shastra_vidya",
    difficulty: "sattva",
    prompt: [
      "In which chapter does Arjuna see the universal form?",
      "В какой главе Арджуна видит вселенскую форму?",
      "अर्जुन किस अध्याय में विश्वरूप देखते हैं?",
    ],
    options: [
      ["In the 11th", "В 11-й", "11वें में"],
      ["In the 2nd", "Во 2-й", "2रे में"],
      ["In the 7th", "В 7-й", "7वें में"],
      ["In the 18th", "В 18-й", "18वें में"],
    ],
    explanation: [
      "Krishna lends him divine eyes for it, and Arjuna soon asks for the friend he knows.",
      "Кришна даёт ему для этого божественное зрение, и вскоре Арджуна просит вернуть облик друга.",
      "कृष्ण उन्हें दिव्य दृष्टि देते हैं, और अर्जुन जल्द ही परिचित मित्र रूप माँगते हैं।",
    ],
  },
  {
    slug: "gita-trees",
    category: "shastra_vidya",
    difficulty: "sattva",
    prompt: [
      "“Of trees I am…” Which one does Krishna name?",
      "«Из деревьев Я…» Какое называет Кришна?",
      "“वृक्षों में मैं हूँ…” कृष्ण किसका नाम लेते हैं?",
    ],
    options: [
      ["The ashvattha", "Ашваттха", "अश्वत्थ"],
      ["The mango", "Манго", "आम"],
      ["The neem", "Ним", "नीम"],
      ["The sandalwood", "Сандал", "चंदन"],
    ],
    explanation: [
      "Verse 10.26: the sacred fig, or peepal.",
      "Стих 10.26: священный фикус, или пипал.",
      "श्लोक 10.26: पवित्र पीपल।",
    ],
  },
];
