/*
 * Holds the news articles and their publishers as constant data in English, Russian and Hindi. An
 * article points to its publisher by number, and the map of sources turns that number into a name.
 * Ages and view counts are starting values: an age is a distance from a moment that the reader of
 * the list chooses, and the views are those from before the server's own counting. The list is
 * kept in order by hand, with the smallest age first. Nothing here sorts, filters or checks it, so
 * whoever adds an article has to keep these rules.
 */
import type { Words } from "../core/texts";

/**
 * One article as it is written down here, not as the app receives it: the texts come in all
 * languages at once, and the time is still an age. Whoever serves it has to choose a language and
 * work out a date. The optional fields are simply left out when they don't apply, so code that
 * reads them must expect `undefined`. A field that every article needs should be required here, as
 * the compiler then points to each entry that lacks it.
 */
export interface Item {
  /**
   * Unique within the list, but no guide to the order: 26 stands between 22 and 21, because its
   * age of 34 hours lies between 28 and 40. Sort by age, not by id. A new article takes a number
   * that is still free, wherever it stands in the list. Giving an existing article another number
   * would make anything that remembers the old one point to the wrong article or to none.
   */
  id: number;
  /**
   * A key of `sources`: 2 stands for "Sunday Kitchen". The type is just a number, so the compiler
   * accepts 5 as well, although `sources.get(5)` would give `undefined`. A new publisher therefore
   * has to be entered in the map before an article uses its number, and a publisher can't be taken
   * out while articles still refer to it.
   */
  source: number;
  /**
   * A fixed key for code to compare, the same in every language, unlike the tags, which are
   * written for readers. A misspelt category fails to compile. A new one has to be added to this
   * union first, and any code that treats the categories one by one has to learn it too.
   */
  category: "spiritual" | "events" | "education" | "wellness";
  /** Name of the image: "news-lamps". */
  picture?: string;
  /**
   * An age instead of a date, so the news doesn't grow old along with the code: 3 means three
   * hours before the chosen moment, and 560 means 23 days and 8 hours before it. The list has to
   * rise by this value from top to bottom, as it promises the newest first and nothing here sorts
   * it. A new article therefore goes where its age fits, which isn't necessarily the top.
   */
  hoursAgo: number;
  /** Views before this server counted them. */
  views: number;
  /**
   * Set on two articles, 25 and 14, and left out elsewhere, so a missing value means no. It
   * doesn't affect the place in the list: 14 stands among the others according to its age.
   */
  isImportant?: boolean;
  /**
   * For an article that also exists elsewhere on the web. Article 22 is the only one that has it;
   * the others have no address to offer, so a link to the original can be shown only after
   * checking this field.
   */
  originalUrl?: string;
  /** For members of this tradition only. */
  tradition?: string;
  /**
   * One string per language with the tags separated by commas, not a list: "kirtan, evening" holds
   * two. Code that needs single tags has to split the string and trim the spaces. The languages
   * list the same tags in the same order, so that readers of each find the same topics. Many
   * articles have no tags at all, and then the whole field is missing instead of holding empty
   * strings.
   */
  tags?: Words;
  /**
   * Required, like the summary, so an article can be shown in a list with these two alone. Each
   * article here gives its title in `en`, `ru` and `hi`. A change of meaning in one language has
   * to be made in the other two as well, as nothing compares them.
   */
  title: Words;
  /**
   * Has to make sense by itself, because nine of the articles, such as 20 and 14, have nothing
   * beyond it. Code that opens an article must then do with the summary. Where there is a content,
   * it continues the summary and doesn't repeat it, so showing the content alone would lose the
   * beginning: in article 23 the summary tells of the cleaned ghat, and the content goes straight
   * on to the youngest helper. Longer contents separate their paragraphs with an empty line,
   * written as two line breaks, as in article 25.
   */
  summary: Words;
  /** Missing if the summary says it all. */
  content?: Words;
}

/** The publishers. */
export const sources = new Map<number, Words>([
  [1, { en: "Community Herald", ru: "Вестник общины", hi: "समुदाय वाणी" }],
  [2, { en: "Sunday Kitchen", ru: "Воскресная кухня", hi: "रविवार की रसोई" }],
  [3, { en: "Banks of the Yamuna", ru: "Берега Ямуны", hi: "यमुना के तट से" }],
  [4, { en: "Evening School", ru: "Вечерняя школа", hi: "सायंकालीन पाठशाला" }],
]);

/** Newest first. */
export const items: Item[] = [
  {
    id: 25,
    source: 1,
    category: "events",
    picture: "news-lamps",
    hoursAgo: 3,
    views: 412,
    isImportant: true,
    tags: { en: "kirtan, evening", ru: "киртан, вечер", hi: "कीर्तन, संध्या" },
    title: {
      en: "A thousand lamps: one evening of song in twelve cities",
      ru: "Тысяча огней: один вечер песен в двенадцати городах",
      hi: "एक हज़ार दीप: बारह नगरों में एक संगीत संध्या",
    },
    summary: {
      en: "On the next full moon we light lamps and sing together, each at home and all at once.",
      ru: "В ближайшее полнолуние мы зажжём огни и споём вместе: каждый у себя дома и все сразу.",
      hi: "अगली पूर्णिमा को हम दीप जलाएँगे और साथ गाएँगे: सब अपने-अपने घर से, एक ही समय पर।",
    },
    content: {
      en: "It began with eleven people in a courtyard in Vrindavan. This time Moscow, Mayapur, Kazan, New York and eight other cities join in.\n\nYou need a lamp or a candle, a window and half an hour. The singing goes out live in the rooms of the app. If you can't sing, hum, and if you can't hum, listen.",
      ru: "Всё началось с одиннадцати человек во дворике во Вриндаване. В этот раз присоединятся Москва, Маяпур, Казань, Нью-Йорк и ещё восемь городов.\n\nНужны лампада или свеча, окно и полчаса времени. Пение будет идти вживую в комнатах приложения. У кого нет голоса, тот напевает, а кто не напевает, тот слушает.",
      hi: "इसकी शुरुआत वृंदावन के एक आँगन में ग्यारह लोगों से हुई थी। इस बार मॉस्को, मायापुर, कज़ान, न्यूयॉर्क और आठ अन्य नगर जुड़ेंगे।\n\nएक दीपक या मोमबत्ती, एक खिड़की और आधा घंटा चाहिए। गायन ऐप के कमरों में सीधा सुनाई देगा। जो गा नहीं सकते, वे गुनगुनाएँ; जो गुनगुना नहीं सकते, वे सुनें।",
    },
  },
  {
    id: 24,
    source: 2,
    category: "events",
    picture: "charity-meals",
    hoursAgo: 9,
    views: 186,
    tags: { en: "kitchen, seva, Moscow", ru: "кухня, сева, Москва", hi: "रसोई, सेवा, मॉस्को" },
    title: {
      en: "The Sunday kitchen in Moscow looks for hands",
      ru: "Воскресной кухне в Москве нужны руки",
      hi: "मॉस्को की रविवार रसोई को सहायक चाहिए",
    },
    summary: {
      en: "Every Sunday the Moscow yatra cooks for a hundred guests, and the pots don't wash themselves.",
      ru: "Каждое воскресенье московская ятра готовит на сто гостей, а котлы сами себя не моют.",
      hi: "हर रविवार मॉस्को का भक्त समुदाय सौ अतिथियों के लिए भोजन पकाता है, और बर्तन अपने आप नहीं धुलते।",
    },
    content: {
      en: "Vera Sokolova is glad of anybody who can peel vegetables, wash pots or simply smile at the door. We begin at ten, lunch is at two, and everybody eats together.",
      ru: "Вера Соколова рада всем, кто может почистить овощи, помыть котлы или просто улыбнуться у входа. Начинаем в десять, обед в два, едим все вместе.",
      hi: "वेरा सोकोलोवा हर उस व्यक्ति से खुश हैं जो सब्ज़ी काट सके, बर्तन धो सके या दरवाज़े पर मुस्कुरा सके। दस बजे शुरुआत, दो बजे भोजन, और सब साथ खाते हैं।",
    },
  },
  {
    id: 23,
    source: 3,
    category: "wellness",
    picture: "charity-river",
    hoursAgo: 20,
    views: 233,
    tags: { en: "river, seva", ru: "река, сева", hi: "नदी, सेवा" },
    title: {
      en: "A clean morning on the Yamuna",
      ru: "Чистое утро на Ямуне",
      hi: "यमुना पर स्वच्छ सुबह",
    },
    summary: {
      en: "Forty people cleaned the ghat in Vrindavan and carried away thirty sacks of rubbish.",
      ru: "Сорок человек убрали гхат во Вриндаване и вынесли тридцать мешков мусора.",
      hi: "चालीस लोगों ने वृंदावन का घाट साफ़ किया और तीस बोरे कचरा उठाया।",
    },
    content: {
      en: "The youngest helper was six, the oldest eighty-one. The next cleaning is in two weeks, gloves are there for everybody.",
      ru: "Самому младшему помощнику было шесть лет, самому старшему восемьдесят один. Следующая уборка через две недели, перчаток хватит на всех.",
      hi: "सबसे छोटा सहायक छह वर्ष का था, सबसे बड़ा इक्यासी का। अगली सफ़ाई दो सप्ताह बाद है, दस्ताने सबके लिए हैं।",
    },
  },
  {
    id: 22,
    source: 4,
    category: "education",
    picture: "service-books",
    hoursAgo: 28,
    views: 154,
    originalUrl: "https://example.com/sanskrit-in-ten-evenings",
    tags: { en: "Sanskrit, course", ru: "санскрит, курс", hi: "संस्कृत, पाठ्यक्रम" },
    title: {
      en: "Sanskrit in ten evenings",
      ru: "Санскрит за десять вечеров",
      hi: "दस शामों में संस्कृत",
    },
    summary: {
      en: "A free course for people who have never seen the letters.",
      ru: "Бесплатный курс для тех, кто этих букв никогда не видел.",
      hi: "उन लोगों के लिए निःशुल्क पाठ्यक्रम जिन्होंने ये अक्षर कभी नहीं देखे।",
    },
    content: {
      en: "After the tenth evening you read a verse of the Gita slowly and by yourself. Resources for practice at home come with each lesson: cards, recordings and a notebook to print.\n\nThe first lesson is open to all.\nRead more",
      ru: "После десятого вечера вы сами, не торопясь, прочтёте стих из «Гиты». К каждому уроку есть материалы для занятий дома: карточки, записи и тетрадь для печати.\n\nПервый урок открыт для всех.\nЧитать далее",
      hi: "दसवीं शाम के बाद आप गीता का एक श्लोक धीरे-धीरे स्वयं पढ़ेंगे। हर पाठ के साथ घर पर अभ्यास की सामग्री है: कार्ड, रिकॉर्डिंग और छापने के लिए कॉपी।\n\nपहला पाठ सबके लिए खुला है।",
    },
  },
  {
    id: 26,
    source: 1,
    category: "events",
    picture: "channel-temple-dusk",
    hoursAgo: 34,
    views: 73,
    tradition: "ISKCON",
    title: {
      en: "Sunday programme: the hall moves upstairs",
      ru: "Воскресная программа переезжает этажом выше",
      hi: "रविवार का कार्यक्रम अब ऊपरी मंज़िल पर",
    },
    summary: {
      en: "Downstairs the floor gets a new coat of varnish. Shoes stay at the stairs.",
      ru: "Внизу покрывают лаком пол. Обувь оставляем у лестницы.",
      hi: "नीचे फ़र्श पर नई वार्निश हो रही है। जूते सीढ़ियों के पास छोड़ें।",
    },
  },
  {
    id: 21,
    source: 1,
    category: "spiritual",
    picture: "news-moon",
    hoursAgo: 40,
    views: 301,
    tags: { en: "Ekadashi", ru: "экадаши", hi: "एकादशी" },
    title: {
      en: "Ekadashi dinner in Bengaluru",
      ru: "Ужин на экадаши в Бенгалуру",
      hi: "बेंगलुरु में एकादशी का प्रसाद",
    },
    summary: {
      en: "Priya Sakhi invites friends to a dinner without grains on the coming Ekadashi.",
      ru: "В ближайший экадаши Прия Сакхи зовёт друзей на ужин без зерновых.",
      hi: "आने वाली एकादशी पर प्रिया सखी मित्रों को बिना अनाज के भोजन पर बुलाती हैं।",
    },
    content: {
      en: "Doors open at six in the evening, kirtan begins at seven. There will be buckwheat dosas, fruit and a long table.",
      ru: "Двери открыты с шести вечера, киртан начнётся в семь. Будут гречневые досы, фрукты и длинный стол.",
      hi: "शाम छह बजे से स्वागत है, कीर्तन सात बजे शुरू होगा। कुट्टू के डोसे, फल और एक लंबी मेज़ होगी।",
    },
  },
  {
    id: 20,
    source: 4,
    category: "education",
    picture: "channel-reading-night",
    hoursAgo: 52,
    views: 97,
    title: {
      en: "Reading aloud returns on Tuesdays",
      ru: "Чтение вслух снова по вторникам",
      hi: "मंगलवार को फिर सस्वर पाठ",
    },
    summary: {
      en: "Forty minutes, one chapter, no homework. The room opens at eight by Moscow time.",
      ru: "Сорок минут, одна глава, никаких домашних заданий. Комната открывается в восемь по Москве.",
      hi: "चालीस मिनट, एक अध्याय, कोई गृहकार्य नहीं। कमरा मॉस्को समय से आठ बजे खुलता है।",
    },
  },
  {
    id: 19,
    source: 3,
    category: "spiritual",
    picture: "dhama-govardhan",
    hoursAgo: 66,
    views: 268,
    tags: { en: "Govardhan, pilgrimage", ru: "Говардхан, паломничество", hi: "गोवर्धन, तीर्थयात्रा" },
    title: {
      en: "The path around Govardhan has shade again",
      ru: "На тропе вокруг Говардхана снова есть тень",
      hi: "गोवर्धन परिक्रमा मार्ग पर फिर छाया",
    },
    summary: {
      en: "Six hundred young kadamba trees have lived through their first summer.",
      ru: "Шестьсот молодых деревьев кадамба пережили своё первое лето.",
      hi: "कदंब के छह सौ पौधों ने अपनी पहली गर्मी पार कर ली है।",
    },
    content: {
      en: "Schoolchildren carried water to them at dawn, one pot for each tree. Pilgrims are asked to do the same: pots stand at the second milestone.",
      ru: "Школьники носили им воду на рассвете, по кувшину на каждое дерево. Паломников просят о том же: кувшины стоят у второго столба.",
      hi: "स्कूली बच्चे भोर में हर पेड़ के लिए एक घड़ा पानी लाते रहे। तीर्थयात्रियों से भी यही निवेदन है: घड़े दूसरे मील-पत्थर पर रखे हैं।",
    },
  },
  {
    id: 18,
    source: 2,
    category: "wellness",
    picture: "cafe-khichdi",
    hoursAgo: 75,
    views: 342,
    tags: { en: "recipe, winter", ru: "рецепт, зима", hi: "व्यंजन, सर्दी" },
    title: {
      en: "Khichdi for cold evenings",
      ru: "Кичри для холодных вечеров",
      hi: "ठंडी शामों के लिए खिचड़ी",
    },
    summary: {
      en: "One pot, twenty-five minutes, and the kitchen is warm as well.",
      ru: "Одна кастрюля, двадцать пять минут, и на кухне тоже тепло.",
      hi: "एक बर्तन, पच्चीस मिनट, और रसोई भी गरम।",
    },
    content: {
      en: "A cup of rice, half a cup of split mung beans, six cups of water. Fry cumin, ginger and turmeric in ghee, add the rest, and leave it in peace until it is soft. Salt comes last, lemon at the table.",
      ru: "Стакан риса, полстакана дроблёного маша, шесть стаканов воды. Обжарьте в гхи зиру, имбирь и куркуму, добавьте остальное и не трогайте, пока всё не станет мягким. Соль в конце, лимон за столом.",
      hi: "एक कप चावल, आधा कप मूँग दाल, छह कप पानी। घी में जीरा, अदरक और हल्दी भूनें, बाकी सब डालें और नरम होने तक छोड़ दें। नमक अंत में, नींबू थाली पर।",
    },
  },
  {
    id: 17,
    source: 1,
    category: "events",
    picture: "trip-lake",
    hoursAgo: 90,
    views: 175,
    title: {
      en: "Summer camp: the first forty places are taken",
      ru: "Летний лагерь: первые сорок мест заняты",
      hi: "ग्रीष्म शिविर: पहले चालीस स्थान भर गए",
    },
    summary: {
      en: "Twenty more tents will stand by the lake near Novosibirsk.",
      ru: "У озера под Новосибирском поставят ещё двадцать палаток.",
      hi: "नोवोसिबिर्स्क के पास झील के किनारे बीस और तंबू लगेंगे।",
    },
    content: {
      en: "Ten days of morning songs, boats, and evenings around the fire. Families with children choose their place first. We still look for two cooks and a drummer.",
      ru: "Десять дней утренних песен, лодок и вечеров у костра. Семьи с детьми выбирают место первыми. Мы всё ещё ищем двух поваров и барабанщика.",
      hi: "दस दिन सुबह के गीत, नावें और आग के पास की शामें। बच्चों वाले परिवार पहले स्थान चुनते हैं। हमें अब भी दो रसोइये और एक ढोलक वादक चाहिए।",
    },
  },
  {
    id: 16,
    source: 3,
    category: "wellness",
    picture: "service-yoga",
    hoursAgo: 101,
    views: 209,
    title: {
      en: "Twelve minutes before breakfast",
      ru: "Двенадцать минут до завтрака",
      hi: "नाश्ते से पहले बारह मिनट",
    },
    summary: {
      en: "Arjuna Das shows five movements for a back that has sat too long.",
      ru: "Арджуна Дас показывает пять движений для спины, которая слишком долго сидела.",
      hi: "अर्जुन दास उस पीठ के लिए पाँच आसन दिखाते हैं जो बहुत देर बैठी रही।",
    },
    content: {
      en: "No mat, no special clothes. Breathe out longer than you breathe in, and stop before it hurts. After a week the stairs seem shorter.",
      ru: "Не нужны ни коврик, ни особая одежда. Выдыхайте дольше, чем вдыхаете, и остановитесь раньше, чем станет больно. Через неделю лестница кажется короче.",
      hi: "न चटाई चाहिए, न विशेष वस्त्र। श्वास लेने से अधिक देर छोड़ें और दर्द से पहले रुक जाएँ। एक सप्ताह बाद सीढ़ियाँ छोटी लगती हैं।",
    },
  },
  {
    id: 15,
    source: 4,
    category: "education",
    picture: "market-books-cover",
    hoursAgo: 120,
    views: 88,
    title: {
      en: "Where do old prayer books go?",
      ru: "Куда уходят старые молитвенники?",
      hi: "पुरानी प्रार्थना-पुस्तकें कहाँ जाती हैं?",
    },
    summary: {
      en: "A workshop in Saint Petersburg gives them new spines and sends them on.",
      ru: "Мастерская в Петербурге делает им новые корешки и отправляет дальше.",
      hi: "सेंट पीटर्सबर्ग की एक कार्यशाला उनकी नई जिल्द बनाकर आगे भेजती है।",
    },
    content: {
      en: "Eighty-four books have found new readers since spring. If one of yours is falling apart, wrap it in paper and write whose it was.",
      ru: "С весны новых читателей нашли восемьдесят четыре книги. Если и ваша рассыпается, заверните её в бумагу и напишите, чья она была.",
      hi: "वसंत से अब तक चौरासी पुस्तकों को नए पाठक मिले। यदि आपकी कोई पुस्तक बिखर रही है, तो उसे कागज़ में लपेटें और लिखें कि वह किसकी थी।",
    },
  },
  {
    id: 14,
    source: 1,
    category: "spiritual",
    picture: "dhama-mayapur",
    hoursAgo: 140,
    views: 377,
    isImportant: true,
    title: {
      en: "Mayapur: the ferry runs an hour longer",
      ru: "Маяпур: паром ходит на час дольше",
      hi: "मायापुर: नौका अब एक घंटा देर तक",
    },
    summary: {
      en: "Until the end of the festival the last boat leaves at ten in the evening.",
      ru: "До конца фестиваля последний паром отходит в десять вечера.",
      hi: "उत्सव के अंत तक अंतिम नौका रात दस बजे चलेगी।",
    },
  },
  {
    id: 13,
    source: 2,
    category: "events",
    picture: "cafe-samovar-cover",
    hoursAgo: 163,
    views: 141,
    title: {
      en: "Tea for strangers",
      ru: "Чай для незнакомцев",
      hi: "अपरिचितों के लिए चाय",
    },
    summary: {
      en: "On Fridays a samovar stands on the street in Kazan, and nobody pays.",
      ru: "По пятницам в Казани на улице стоит самовар, и никто не платит.",
      hi: "कज़ान में हर शुक्रवार सड़क पर समोवार रखा जाता है, और कोई पैसे नहीं देता।",
    },
    content: {
      en: "Last week a tram driver stopped for a cup between two rounds. He has promised to bring cake.",
      ru: "На прошлой неделе между двумя рейсами за чашкой зашёл водитель трамвая. Он обещал принести пирог.",
      hi: "पिछले सप्ताह एक ट्राम चालक दो फेरों के बीच चाय पीने रुका। उसने केक लाने का वादा किया है।",
    },
  },
  {
    id: 12,
    source: 3,
    category: "spiritual",
    picture: "charity-cows",
    hoursAgo: 185,
    views: 256,
    title: {
      en: "Gauri has a calf",
      ru: "У Гаури родился телёнок",
      hi: "गौरी ने बछड़े को जन्म दिया",
    },
    summary: {
      en: "The shelter in Vraj asks for a name that is easy to call across a meadow.",
      ru: "Приют во Врадже просит придумать имя, которое легко крикнуть через луг.",
      hi: "व्रज की गोशाला ऐसा नाम चाहती है जिसे मैदान के पार से पुकारा जा सके।",
    },
  },
  {
    id: 11,
    source: 4,
    category: "education",
    hoursAgo: 210,
    views: 64,
    title: {
      en: "Questions for the teachers: now in writing too",
      ru: "Вопросы учителям теперь можно задать и письменно",
      hi: "गुरुजनों से प्रश्न अब लिखकर भी",
    },
    summary: {
      en: "Not everybody likes to speak up in a full room.",
      ru: "Не всем нравится говорить при всех.",
      hi: "सबके सामने बोलना सबको अच्छा नहीं लगता।",
    },
    content: {
      en: "Write your question by Thursday, with your name or without. Answers are read aloud on Sunday evening and kept for those who come later.",
      ru: "Напишите вопрос до четверга, с именем или без него. Ответы звучат вслух в воскресенье вечером и остаются для тех, кто придёт позже.",
      hi: "गुरुवार तक अपना प्रश्न लिखें, नाम के साथ या बिना नाम के। उत्तर रविवार शाम को पढ़े जाते हैं और बाद में आने वालों के लिए रखे जाते हैं।",
    },
  },
  {
    id: 10,
    source: 1,
    category: "events",
    picture: "media-drum",
    hoursAgo: 238,
    views: 193,
    title: {
      en: "Borrow a drum",
      ru: "Возьмите барабан напрокат",
      hi: "ढोलक उधार लें",
    },
    summary: {
      en: "Nine mridangas wait in Moscow for people who have always wanted to try.",
      ru: "В Москве девять мриданг ждут тех, кто всегда хотел попробовать.",
      hi: "मॉस्को में नौ मृदंग उन लोगों की प्रतीक्षा में हैं जो हमेशा से आज़माना चाहते थे।",
    },
    content: {
      en: "Take one home for a month. The first lesson is on the house; your neighbours may need one as well.",
      ru: "Заберите одну домой на месяц. Первый урок в подарок; соседям, возможно, он тоже понадобится.",
      hi: "एक महीने के लिए घर ले जाएँ। पहला पाठ निःशुल्क है; शायद पड़ोसियों को भी उसकी ज़रूरत पड़े।",
    },
  },
  {
    id: 9,
    source: 2,
    category: "wellness",
    picture: "cafe-herbTea",
    hoursAgo: 260,
    views: 165,
    title: {
      en: "Five herbs for a windowsill",
      ru: "Пять трав для подоконника",
      hi: "खिड़की के लिए पाँच जड़ी-बूटियाँ",
    },
    summary: {
      en: "Lemongrass, mint, thyme, lemon balm and patience.",
      ru: "Лемонграсс, мята, чабрец, мелисса и терпение.",
      hi: "लेमनग्रास, पुदीना, अजवायन के फूल, लेमन बाम और धैर्य।",
    },
    content: {
      en: "Lemongrass wants the sunniest place and no cold water. Mint needs a pot of its own, or soon there will be nothing but mint.",
      ru: "Лемонграсс любит самое солнечное место и не любит холодной воды. Мяте нужен отдельный горшок, иначе скоро останется одна мята.",
      hi: "लेमनग्रास को सबसे धूप वाली जगह चाहिए और ठंडा पानी नहीं। पुदीने को अलग गमला दें, वरना जल्द ही केवल पुदीना बचेगा।",
    },
  },
  {
    id: 8,
    source: 3,
    category: "spiritual",
    picture: "dhama-lamps",
    hoursAgo: 290,
    views: 219,
    title: {
      en: "How the evening lamps are made",
      ru: "Как делают вечерние лампады",
      hi: "संध्या के दीप कैसे बनते हैं",
    },
    summary: {
      en: "A family of potters has turned the same small bowl for seven generations.",
      ru: "Семья гончаров седьмое поколение крутит одну и ту же маленькую чашу.",
      hi: "कुम्हारों का एक परिवार सात पीढ़ियों से वही छोटा दीया बना रहा है।",
    },
    content: {
      en: "Four hundred a day, each in eleven seconds. “The clay knows,” says Ramesh. “I only keep it company.”",
      ru: "Четыреста штук в день, по одиннадцать секунд на каждую. «Глина сама знает, — говорит Рамеш. — Я только сижу рядом».",
      hi: "दिन में चार सौ, हर एक ग्यारह सेकंड में। रमेश कहते हैं: “मिट्टी सब जानती है। मैं तो बस उसके साथ बैठता हूँ।”",
    },
  },
  {
    id: 7,
    source: 4,
    category: "education",
    picture: "service-sky",
    hoursAgo: 320,
    views: 120,
    title: {
      en: "Why the day of fasting moves",
      ru: "Почему день поста не стоит на месте",
      hi: "व्रत की तिथि क्यों बदलती है",
    },
    summary: {
      en: "The moon keeps its own calendar. An explanation with two oranges and a lamp.",
      ru: "У луны свой календарь. Объясняем на двух апельсинах и лампе.",
      hi: "चंद्रमा का अपना पंचांग है। दो संतरों और एक दीपक से समझिए।",
    },
  },
  {
    id: 6,
    source: 1,
    category: "events",
    picture: "ad-chariot",
    hoursAgo: 350,
    views: 288,
    title: {
      en: "Carpenters wanted for the chariot",
      ru: "Для колесницы нужны плотники",
      hi: "रथ के लिए बढ़ई चाहिए",
    },
    summary: {
      en: "The wheels of last year have carried their last procession.",
      ru: "Прошлогодние колёса отслужили своё последнее шествие.",
      hi: "पिछले वर्ष के पहिये अपनी अंतिम यात्रा कर चुके हैं।",
    },
    content: {
      en: "We need four people who can work with oak and one who can read the old drawing. Tools, lunch and stories are there.",
      ru: "Нужны четверо, кто умеет работать с дубом, и один, кто разберёт старый чертёж. Инструменты, обед и истории есть.",
      hi: "चार लोग चाहिए जो ओक की लकड़ी पर काम कर सकें और एक जो पुराना नक्शा पढ़ सके। औज़ार, भोजन और कहानियाँ हमारे पास हैं।",
    },
  },
  {
    id: 5,
    source: 2,
    category: "wellness",
    picture: "media-silence",
    hoursAgo: 385,
    views: 147,
    title: {
      en: "An hour without telephones",
      ru: "Час без телефонов",
      hi: "बिना फ़ोन का एक घंटा",
    },
    summary: {
      en: "Yes, we say this in an app. Put it away after this line.",
      ru: "Да, мы говорим это в приложении. Отложите его после этой строки.",
      hi: "हाँ, यह हम एक ऐप में कह रहे हैं। इस पंक्ति के बाद उसे रख दें।",
    },
  },
  {
    id: 4,
    source: 3,
    category: "events",
    picture: "trip-rishikesh",
    hoursAgo: 420,
    views: 201,
    title: {
      en: "The hanging bridge in Rishikesh is open on foot",
      ru: "Подвесной мост в Ришикеше открыт для пешеходов",
      hi: "ऋषिकेश का झूला पुल पैदल यात्रियों के लिए खुला",
    },
    summary: {
      en: "Monkeys have been seen to cross first.",
      ru: "Первыми по нему прошли обезьяны.",
      hi: "सबसे पहले बंदर पार करते देखे गए।",
    },
  },
  {
    id: 3,
    source: 4,
    category: "education",
    picture: "market-colouring",
    hoursAgo: 460,
    views: 92,
    title: {
      en: "Stories for children, told by grandmothers",
      ru: "Истории для детей рассказывают бабушки",
      hi: "बच्चों के लिए दादी-नानी की कहानियाँ",
    },
    summary: {
      en: "Thirty recordings in three languages, the longest of nine minutes.",
      ru: "Тридцать записей на трёх языках, самая длинная девять минут.",
      hi: "तीन भाषाओं में तीस रिकॉर्डिंग, सबसे लंबी नौ मिनट की।",
    },
    content: {
      en: "If your grandmother tells them better, record her. We will add the story under her name.",
      ru: "Если ваша бабушка рассказывает лучше, запишите её. Мы добавим историю под её именем.",
      hi: "यदि आपकी दादी और अच्छा सुनाती हैं, तो उन्हें रिकॉर्ड करें। हम कहानी उनके नाम से जोड़ देंगे।",
    },
  },
  {
    id: 2,
    source: 1,
    category: "spiritual",
    picture: "dhama-puri",
    hoursAgo: 500,
    views: 310,
    title: {
      en: "A letter from Puri",
      ru: "Письмо из Пури",
      hi: "पुरी से एक पत्र",
    },
    summary: {
      en: "“The sea is loud, the kitchen is louder, and at noon everybody is quiet.”",
      ru: "«Море громкое, кухня ещё громче, а в полдень все молчат».",
      hi: "“समुद्र ऊँचा बोलता है, रसोई उससे भी ऊँचा, और दोपहर में सब मौन रहते हैं।”",
    },
  },
  {
    id: 1,
    source: 1,
    category: "events",
    picture: "charity-community",
    hoursAgo: 560,
    views: 530,
    title: {
      en: "Welcome to the news",
      ru: "Добро пожаловать в новости",
      hi: "समाचारों में आपका स्वागत है",
    },
    summary: {
      en: "Four small editorial teams write here. Follow those whose voice you like.",
      ru: "Здесь пишут четыре маленькие редакции. Следите за теми, чей голос вам по душе.",
      hi: "यहाँ चार छोटे संपादकीय दल लिखते हैं। जिनकी आवाज़ भाए, उन्हें फ़ॉलो करें।",
    },
  },
];
