/*
 * Holds a course on cooking as plain data, in English, Russian and Hindi. The first of its two
 * modules is about offering and sharing food, the second about dal, rice and spices, and each has
 * three questions. Unlike a course that follows a scripture, it names no book, and most of its
 * questions cite no verse; the answers rest on the lessons instead. Numbering, sorting of options
 * and choice of language happen where the catalogue is built and described.
 */
import type { Course } from "./Course";

/**
 * Without `book`, the programme has no `scripture_book`. The question about the apple can still
 * cite "bg 9.26", because a reference is resolved by the code in the verse and not by the course's
 * book; the other five give no reference. With id 4, the modules become 41 and 42, and the last
 * question 423. Its options sort by English text as "Put them into the freezer" 4231, "Salt them"
 * 4232 and "Soak them" 4233, so the first one written here, "Soak them", is found as 4233.
 */
export const kitchen: Course = {
  id: 4,
  organization: "Brahma-Madhva-Gaudiya",
  cover: "course-kitchen.png",
  title: {
    en: "The kitchen as a temple",
    ru: "Кухня как храм",
    hi: "रसोई, एक मंदिर",
  },
  description: {
    en: "How a pot of dal becomes prasad, why spices go into hot ghee first, and how to cook for people you love. Or will love.",
    ru: "Как кастрюля дала становится прасадом, зачем специи сначала кладут в горячее масло и как готовить для тех, кого любишь. Или полюбишь.",
    hi: "दाल का बर्तन प्रसाद कैसे बनता है, मसाले पहले गरम घी में क्यों जाते हैं, और जिनसे प्रेम है, या होगा, उनके लिए कैसे पकाएँ।",
  },
  modules: [
    {
      title: {
        en: "Cook, offer, share",
        ru: "Приготовить, предложить, разделить",
        hi: "पकाएँ, अर्पित करें, बाँटें",
      },
      description: {
        en: "What makes food prasad",
        ru: "Что делает еду прасадом",
        hi: "भोजन प्रसाद कैसे बनता है",
      },
      lesson: {
        en: "Prasad means mercy: food that was offered to God first and is then shared. The cook washes, puts the phone away and cooks without tasting, because the first taste belongs to the one for whom it is cooked. A small plate is set before the altar with a prayer, and after some minutes it goes back to the pot, so that everybody gets a part. The offering needs no luxury, only clean hands and love.",
        ru: "Прасад значит «милость»: это еда, которую сначала предложили Богу, а потом разделили. Повар моет руки, откладывает телефон и готовит не пробуя, ведь первый вкус принадлежит тому, для кого готовят. Маленькую тарелку ставят с молитвой перед алтарём, а через несколько минут возвращают в общую кастрюлю, чтобы часть досталась каждому. Роскошь не нужна, нужны чистые руки и любовь.",
        hi: "प्रसाद का अर्थ है कृपा: वह भोजन जो पहले ईश्वर को अर्पित हुआ और फिर बाँटा गया। पकाने वाला हाथ धोता है, फ़ोन अलग रखता है और बिना चखे पकाता है, क्योंकि पहला स्वाद उसका है जिसके लिए पकाया जा रहा है। एक छोटी थाली प्रार्थना के साथ वेदी के सामने रखी जाती है, और कुछ मिनट बाद बर्तन में लौटा दी जाती है, ताकि सबको अंश मिले। वैभव नहीं, स्वच्छ हाथ और प्रेम चाहिए।",
      },
      questions: [
        {
          text: {
            en: "The soup smells wonderful. Is there enough salt in it? Why does the cook not taste it?",
            ru: "Суп чудесно пахнет. Хватает ли в нём соли? Почему повар его не пробует?",
            hi: "सूप की सुगंध अद्भुत है। नमक ठीक है? पकाने वाला चखता क्यों नहीं?",
          },
          options: [
            {
              en: "The first taste belongs to God",
              ru: "Первый вкус принадлежит Богу",
              hi: "पहला स्वाद ईश्वर का है",
            },
            {
              en: "A good cook never errs",
              ru: "Хороший повар не ошибается",
              hi: "अच्छा रसोइया कभी नहीं चूकता",
            },
            {
              en: "Tasting makes one too full",
              ru: "Пробуя, можно наесться",
              hi: "चखने से पेट भर जाता है",
            },
          ],
        },
        {
          text: {
            en: "All you have at home today is an apple. Can it be an offering?",
            ru: "Дома сегодня только яблоко. Можно ли его предложить?",
            hi: "आज घर में केवल एक सेब है। क्या वह अर्पित किया जा सकता है?",
          },
          verse: "bg 9.26",
          options: [
            {
              en: "Yes: a fruit given with love is enough",
              ru: "Да: довольно и плода, поднесённого с любовью",
              hi: "हाँ: प्रेम से दिया एक फल पर्याप्त है",
            },
            {
              en: "No, it has to be a cooked meal",
              ru: "Нет, нужна приготовленная еда",
              hi: "नहीं, पका हुआ भोजन ही चाहिए",
            },
            {
              en: "Only on a feast day",
              ru: "Только в праздник",
              hi: "केवल त्योहार के दिन",
            },
          ],
        },
        {
          text: {
            en: "What happens with the plate after the offering?",
            ru: "Что делают с тарелкой после предложения?",
            hi: "अर्पण के बाद थाली का क्या होता है?",
          },
          options: [
            {
              en: "It goes back to the pot, and everybody gets a part",
              ru: "Её возвращают в общую кастрюлю, и часть достаётся каждому",
              hi: "वह बर्तन में लौटती है और सबको अंश मिलता है",
            },
            {
              en: "Only the cook may eat it",
              ru: "Съесть её может только повар",
              hi: "उसे केवल पकाने वाला खा सकता है",
            },
            { en: "It is thrown away", ru: "Еду выбрасывают", hi: "उसे फेंक दिया जाता है" },
          ],
        },
      ],
    },
    {
      title: { en: "Dal, rice and a hot spoon", ru: "Дал, рис и горячая ложка", hi: "दाल, चावल और गरम तड़का" },
      description: {
        en: "A simple dinner that feeds a crowd",
        ru: "Простой ужин на большую компанию",
        hi: "सादा भोजन, जो बहुतों का पेट भरे",
      },
      lesson: {
        en: "Lentils and rice complete each other: what protein lacks in one, the other has. Dried beans are soaked overnight, which makes them cook faster and sit lighter; split lentils only need a wash. The flavour comes last, with the tadka: cumin, ginger and chilli sizzle for some seconds in hot ghee or oil and are poured over the dal. Fat draws the aroma out of spices; water alone hardly does.",
        ru: "Чечевица и рис дополняют друг друга: чего не хватает белку одной, есть в другом. Сушёные бобы замачивают на ночь, тогда они быстрее варятся и легче усваиваются; колотую чечевицу достаточно промыть. Вкус приходит последним, с тадкой: кумин, имбирь и чили несколько секунд шипят в горячем масле, и их выливают в дал. Аромат из специй вытягивает жир, одной воде это почти не под силу.",
        hi: "दाल और चावल एक-दूसरे को पूरा करते हैं: एक के प्रोटीन में जो कमी है, वह दूसरे में है। सूखी फलियाँ रात भर भिगोई जाती हैं, तब वे जल्दी पकती हैं और हल्की रहती हैं; दली हुई दाल को केवल धोना होता है। स्वाद अंत में तड़के से आता है: जीरा, अदरक और मिर्च कुछ क्षण गरम घी या तेल में चटकते हैं और दाल पर डाले जाते हैं। मसालों की सुगंध चिकनाई निकालती है, केवल पानी नहीं।",
      },
      questions: [
        {
          text: {
            en: "Your dal tastes flat, although all spices went into the water. What helps?",
            ru: "Дал вышел скучным, хотя все специи положили в воду. Что поможет?",
            hi: "सारे मसाले पानी में डाले, फिर भी दाल फीकी है। क्या काम आएगा?",
          },
          options: [
            {
              en: "Let some spices sizzle in hot ghee and pour them over it",
              ru: "Прогреть часть специй в горячем масле и вылить в дал",
              hi: "कुछ मसाले गरम घी में चटकाकर ऊपर डालना",
            },
            {
              en: "Boil it for another hour",
              ru: "Поварить ещё час",
              hi: "एक घंटा और उबालना",
            },
            {
              en: "Add twice as much water",
              ru: "Добавить вдвое больше воды",
              hi: "दुगुना पानी मिलाना",
            },
          ],
        },
        {
          text: {
            en: "Why do lentils and rice stand on the same plate in so many homes?",
            ru: "Почему во многих домах чечевица и рис лежат на одной тарелке?",
            hi: "इतने घरों में दाल और चावल एक ही थाली में क्यों होते हैं?",
          },
          options: [
            {
              en: "Together they give complete protein",
              ru: "Вместе они дают полноценный белок",
              hi: "साथ मिलकर वे पूर्ण प्रोटीन देते हैं",
            },
            {
              en: "They need the same time on the fire",
              ru: "Они варятся одинаково долго",
              hi: "दोनों एक ही समय में पकते हैं",
            },
            {
              en: "Rice takes the bitterness out of lentils",
              ru: "Рис убирает горечь чечевицы",
              hi: "चावल दाल की कड़वाहट मिटाता है",
            },
          ],
        },
        {
          text: {
            en: "Chickpeas for tomorrow’s lunch for twenty. What do you do tonight?",
            ru: "Завтра на обед нут для двадцати человек. Что делаете сегодня вечером?",
            hi: "कल बीस लोगों के लिए छोले बनेंगे। आज रात क्या करेंगे?",
          },
          options: [
            { en: "Soak them", ru: "Замачиваю его", hi: "उन्हें भिगो देंगे" },
            { en: "Salt them", ru: "Солю его", hi: "उनमें नमक मिला देंगे" },
            { en: "Put them into the freezer", ru: "Кладу его в морозилку", hi: "उन्हें फ़्रीज़र में रख देंगे" },
          ],
        },
      ],
    },
  ],
};
