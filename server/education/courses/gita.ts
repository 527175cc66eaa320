/*
 * Holds the course on the Gita as plain data: three modules that lead from the soul through work
 * to devotion, with eleven questions in all. Every text comes in English, Russian and Hindi, and
 * the three versions of an option have to mean the same, because one id stands for all of them.
 * The catalogue numbers the content by position and shows it in one language at a time. Each
 * question names the verse it rests on, which the app gets as a readable reference.
 */
import type { Course } from "./Course";

/**
 * With id 1, the modules become 11, 12 and 13, and their questions 111 to 114, 121 to 124 and 131
 * to 133. Moving a question changes its id and those of its neighbours. The first option is the
 * right one here, but sorting by English text may put it anywhere: in question 123 "Anger" stays
 * first as 1231, in 122 "Success and failure" comes second as 1222, and in 124 "A tortoise" comes
 * last as 1243. The English texts within a question should differ, since they alone decide the
 * order.
 */
export const gita: Course = {
  id: 1,
  organization: "ISKCON",
  book: "bg",
  cover: "course-gita.png",
  title: {
    en: "The Gita in three conversations",
    ru: "Гита в трёх беседах",
    hi: "तीन संवादों में गीता",
  },
  description: {
    en: "What remains of us, how to work without worry, and whom Krishna calls dear. A first way into the book, a few verses at a time.",
    ru: "Что в нас остаётся навсегда, как работать без тревоги и кого Кришна зовёт дорогим. Первое знакомство с книгой, по нескольку стихов.",
    hi: "हममें क्या शेष रहता है, चिंता के बिना कर्म कैसे करें, और कृष्ण किसे प्रिय कहते हैं। ग्रंथ से पहला परिचय, कुछ-कुछ श्लोकों में।",
  },
  modules: [
    {
      title: { en: "What never dies", ru: "То, что не умирает", hi: "जो कभी नहीं मरता" },
      description: {
        en: "The soul and its changing clothes",
        ru: "Душа и её сменные одежды",
        hi: "आत्मा और उसके बदलते वस्त्र",
      },
      lesson: {
        en: "Arjuna lowers his bow because he fears the death of those he loves. Krishna begins with the soul: it was never born and is not slain when the body is slain. Childhood, youth and old age change the body, but the one who lives in it stays the same. Death is one more such change, like putting on new clothes. Heat and cold, joy and pain come and go; one can learn to bear them.",
        ru: "Арджуна опускает лук: он боится смерти тех, кого любит. Кришна начинает с души: она не рождалась и не гибнет, когда гибнет тело. Детство, юность и старость меняют тело, но тот, кто в нём живёт, остаётся собой. Смерть — ещё одна такая перемена, словно новая одежда. Жара и холод, радость и боль приходят и уходят, и их можно научиться переносить.",
        hi: "अर्जुन धनुष रख देते हैं, क्योंकि उन्हें अपनों की मृत्यु का भय है। कृष्ण आत्मा से आरंभ करते हैं: वह कभी जन्मी नहीं और शरीर के मारे जाने पर नहीं मरती। बचपन, यौवन और बुढ़ापा शरीर को बदलते हैं, पर उसमें रहने वाला वही रहता है। मृत्यु भी ऐसा ही एक परिवर्तन है, जैसे नए वस्त्र पहनना। गर्मी-सर्दी, सुख-दुख आते-जाते हैं; उन्हें सहना सीखा जा सकता है।",
      },
      questions: [
        {
          text: {
            en: "Krishna wants Arjuna to see death in a new light. What does he compare it with?",
            ru: "Кришна хочет, чтобы Арджуна увидел смерть по-новому. С чем он её сравнивает?",
            hi: "कृष्ण चाहते हैं कि अर्जुन मृत्यु को नई दृष्टि से देखें। वे उसकी तुलना किससे करते हैं?",
          },
          verse: "bg 2.22",
          options: [
            {
              en: "With changing worn-out clothes for new ones",
              ru: "С заменой изношенной одежды на новую",
              hi: "पुराने वस्त्र छोड़कर नए पहनने से",
            },
            {
              en: "With a lamp that goes out at night",
              ru: "С лампой, которая гаснет ночью",
              hi: "रात में बुझ जाने वाले दीपक से",
            },
            {
              en: "With a river that runs dry",
              ru: "С рекой, которая пересыхает",
              hi: "सूख जाने वाली नदी से",
            },
          ],
        },
        {
          text: {
            en: "You look at a photo of yourself as a child: another face, other hands, and still you say “that’s me”. What does this show, in Krishna’s words?",
            ru: "Вы смотрите на свою детскую фотографию: другое лицо, другие руки, а вы говорите «это я». О чём это говорит, по словам Кришны?",
            hi: "आप अपने बचपन की तस्वीर देखते हैं: चेहरा अलग, हाथ अलग, फिर भी कहते हैं “यह मैं हूँ”। कृष्ण के अनुसार यह क्या दिखाता है?",
          },
          verse: "bg 2.13",
          options: [
            {
              en: "The body changes, the one who lives in it remains",
              ru: "Тело меняется, а тот, кто в нём живёт, остаётся",
              hi: "शरीर बदलता है, उसमें रहने वाला वही रहता है",
            },
            {
              en: "Memory is stronger than time",
              ru: "Память сильнее времени",
              hi: "स्मृति समय से बलवान है",
            },
            {
              en: "Children are closer to the truth than adults",
              ru: "Дети ближе к истине, чем взрослые",
              hi: "बच्चे बड़ों से अधिक सत्य के निकट होते हैं",
            },
          ],
        },
        {
          text: {
            en: "Weapons, fire, water and wind: what does Krishna say they can do to the soul?",
            ru: "Оружие, огонь, вода и ветер — что они, по словам Кришны, могут сделать с душой?",
            hi: "शस्त्र, अग्नि, जल और वायु: कृष्ण के अनुसार ये आत्मा का क्या कर सकते हैं?",
          },
          verse: "bg 2.23",
          options: [
            { en: "Nothing at all", ru: "Ровным счётом ничего", hi: "कुछ भी नहीं" },
            { en: "They make it purer", ru: "Они делают её чище", hi: "उसे और शुद्ध कर देते हैं" },
            {
              en: "Only fire can harm it",
              ru: "Повредить ей может только огонь",
              hi: "केवल अग्नि उसे हानि पहुँचा सकती है",
            },
          ],
        },
        {
          text: {
            en: "Winter cold, summer heat, praise, pain. What does Krishna advise towards what comes and goes?",
            ru: "Зимний холод, летний зной, похвала, боль. Как Кришна советует относиться к тому, что приходит и уходит?",
            hi: "जाड़े की ठंड, गर्मी की तपन, प्रशंसा, पीड़ा। जो आता-जाता है, उसके प्रति कृष्ण क्या सलाह देते हैं?",
          },
          verse: "bg 2.14",
          options: [
            { en: "Bear it patiently", ru: "Терпеливо переносить", hi: "धैर्य से सहना" },
            {
              en: "Avoid everything unpleasant",
              ru: "Избегать всего неприятного",
              hi: "हर अप्रिय वस्तु से बचना",
            },
            {
              en: "Pretend to feel nothing",
              ru: "Делать вид, что ничего не чувствуешь",
              hi: "दिखाना कि कुछ महसूस नहीं होता",
            },
          ],
        },
      ],
    },
    {
      title: { en: "Work without worry", ru: "Труд без тревоги", hi: "चिंता के बिना कर्म" },
      description: {
        en: "Your part, and what isn’t yours to decide",
        ru: "Что зависит от вас, а что нет",
        hi: "आपका भाग, और जो आपके हाथ में नहीं",
      },
      lesson: {
        en: "You have a right to your work, but not to its fruits: do what is yours to do with full care, and let the result come as it will. This doesn’t mean doing nothing. Krishna calls it yoga to stay the same in success and failure, and he calls yoga skill in action. Clinging is where trouble starts: thinking of things leads to clinging, clinging to desire, desire to anger, and anger clouds the mind.",
        ru: "У вас есть право на труд, но не на его плоды: делайте своё дело со всей заботой, а результат пусть будет таким, каким придёт. Это не значит бездействовать. Оставаться собой в успехе и в неудаче Кришна называет йогой, а йогу — искусством действия. Беда начинается с привязанности: мысли о вещах ведут к привязанности, она — к желанию, желание — к гневу, а гнев затуманивает ум.",
        hi: "आपका अधिकार कर्म पर है, उसके फल पर नहीं: अपना काम पूरे मन से करें और परिणाम को जैसा आए वैसा आने दें। इसका अर्थ निष्क्रिय रहना नहीं है। सफलता और असफलता में समान रहने को कृष्ण योग कहते हैं, और योग को कर्म की कुशलता। कठिनाई आसक्ति से शुरू होती है: विषयों का चिंतन आसक्ति लाता है, आसक्ति कामना, कामना क्रोध, और क्रोध मन को धुँधला कर देता है।",
      },
      questions: [
        {
          text: {
            en: "You have prepared a talk for weeks, and tomorrow you give it. What is yours in this, and what isn’t?",
            ru: "Вы неделями готовили выступление, завтра оно состоится. Что здесь ваше, а что нет?",
            hi: "आपने हफ़्तों एक भाषण तैयार किया है, कल उसे देना है। इसमें क्या आपका है और क्या नहीं?",
          },
          verse: "bg 2.47",
          options: [
            {
              en: "The work is mine, its result isn’t",
              ru: "Труд — мой, а результат — нет",
              hi: "कर्म मेरा है, उसका फल नहीं",
            },
            {
              en: "The applause is mine, I have earned it",
              ru: "Аплодисменты — мои: они заслужены",
              hi: "तालियाँ मेरी हैं, मैंने उन्हें कमाया है",
            },
            {
              en: "Nothing is, so preparing was in vain",
              ru: "Ничего, так что и готовиться было незачем",
              hi: "कुछ भी नहीं, इसलिए तैयारी व्यर्थ थी",
            },
          ],
        },
        {
          text: {
            en: "“This evenness is called yoga.” Evenness towards what?",
            ru: "«Эту ровность называют йогой». Ровность по отношению к чему?",
            hi: "“यही समता योग कहलाती है।” किसके प्रति समता?",
          },
          verse: "bg 2.48",
          options: [
            { en: "Success and failure", ru: "К успеху и неудаче", hi: "सफलता और असफलता के प्रति" },
            { en: "Right and wrong", ru: "К добру и злу", hi: "उचित और अनुचित के प्रति" },
            { en: "Work and idleness", ru: "К труду и безделью", hi: "कर्म और आलस्य के प्रति" },
          ],
        },
        {
          text: {
            en: "Krishna draws a chain that ends in a lost mind: thinking of things, clinging, desire… What comes next?",
            ru: "Кришна описывает цепочку, в конце которой человек теряет разум: мысли о вещах, привязанность, желание… Что дальше?",
            hi: "कृष्ण एक शृंखला बताते हैं जिसके अंत में बुद्धि नष्ट हो जाती है: विषयों का चिंतन, आसक्ति, कामना… आगे क्या?",
          },
          verse: "bg 2.62",
          options: [
            { en: "Anger", ru: "Гнев", hi: "क्रोध" },
            { en: "Laziness", ru: "Лень", hi: "आलस्य" },
            { en: "Fear", ru: "Страх", hi: "भय" },
          ],
        },
        {
          text: {
            en: "Which animal shows how the wise draw their senses back from the world when they need to?",
            ru: "Какое животное показывает, как мудрый, когда нужно, отвлекает чувства от мира?",
            hi: "कौन-सा जीव दिखाता है कि ज्ञानी आवश्यकता होने पर इंद्रियों को संसार से कैसे समेट लेता है?",
          },
          verse: "bg 2.58",
          options: [
            { en: "A tortoise", ru: "Черепаха", hi: "कछुआ" },
            { en: "A lion", ru: "Лев", hi: "सिंह" },
            { en: "A swan", ru: "Лебедь", hi: "हंस" },
          ],
        },
      ],
    },
    {
      title: { en: "Whom Krishna calls dear", ru: "Кого Кришна зовёт дорогим", hi: "कृष्ण किसे प्रिय कहते हैं" },
      description: {
        en: "Devotion, one step after another",
        ru: "Преданность, шаг за шагом",
        hi: "भक्ति, एक-एक कदम",
      },
      lesson: {
        en: "Love for God needs no wealth: a leaf, a flower, a fruit or a little water is enough when it comes from the heart. Krishna offers a stair for everybody. Keep your mind on Me; if you can’t, practise again and again; if that is too hard, work for Me; and if even this is too much, let go of the fruits of your work. Dear to him is whoever hates nobody and is a kind friend to every living being.",
        ru: "Любви к Богу не нужно богатство: довольно листка, цветка, плода или глотка воды, если они от сердца. Кришна предлагает лестницу для каждого. Держи ум на Мне; не выходит — упражняйся снова и снова; трудно и это — работай для Меня; а если и это слишком, отпусти плоды своего труда. Ему дорог тот, кто ни к кому не питает ненависти и всему живому добрый друг.",
        hi: "ईश्वर के प्रेम को धन नहीं चाहिए: हृदय से दिया एक पत्ता, फूल, फल या थोड़ा जल पर्याप्त है। कृष्ण सबके लिए एक सीढ़ी देते हैं। मन मुझमें रखो; न हो सके तो बार-बार अभ्यास करो; वह भी कठिन हो तो मेरे लिए कर्म करो; और यदि यह भी अधिक हो तो कर्मफल छोड़ दो। उन्हें वह प्रिय है जो किसी से द्वेष नहीं करता और हर जीव का दयालु मित्र है।",
      },
      questions: [
        {
          text: {
            en: "A leaf, a flower, a fruit, some water. What turns such a small thing into a gift that Krishna accepts?",
            ru: "Листок, цветок, плод, немного воды. Что делает из такой малости дар, который Кришна принимает?",
            hi: "एक पत्ता, फूल, फल, थोड़ा जल। इतनी छोटी वस्तु को कृष्ण के स्वीकार योग्य भेंट क्या बनाता है?",
          },
          verse: "bg 9.26",
          options: [
            {
              en: "The love with which it is given",
              ru: "Любовь, с которой его подносят",
              hi: "वह प्रेम जिससे वह दी जाती है",
            },
            { en: "That it is rare", ru: "То, что он редкий", hi: "उसका दुर्लभ होना" },
            {
              en: "The priest who carries it",
              ru: "Священник, который его несёт",
              hi: "उसे लाने वाला पुजारी",
            },
          ],
        },
        {
          text: {
            en: "Your mind won’t stay with God for even a minute. What does Krishna suggest first?",
            ru: "Ум не держится на Боге и минуты. Что Кришна предлагает прежде всего?",
            hi: "मन एक मिनट भी ईश्वर में नहीं टिकता। कृष्ण सबसे पहले क्या सुझाते हैं?",
          },
          verse: "bg 12.9",
          options: [
            {
              en: "Practise, again and again",
              ru: "Упражняться снова и снова",
              hi: "बार-बार अभ्यास करना",
            },
            {
              en: "Wait until the mind is pure",
              ru: "Подождать, пока ум очистится",
              hi: "मन के शुद्ध होने की प्रतीक्षा करना",
            },
            { en: "Leave home", ru: "Уйти из дома", hi: "घर छोड़ देना" },
          ],
        },
        {
          text: {
            en: "Krishna lists what makes a person dear to him. How does such a person treat others?",
            ru: "Кришна перечисляет, чем человек ему дорог. Как такой человек относится к другим?",
            hi: "कृष्ण गिनाते हैं कि कौन उन्हें प्रिय है। ऐसा व्यक्ति दूसरों से कैसा व्यवहार करता है?",
          },
          verse: "bg 12.13",
          options: [
            {
              en: "As a kind friend to every living being",
              ru: "Он добрый друг всему живому",
              hi: "हर जीव का दयालु मित्र बनकर",
            },
            {
              en: "Strictly, so that they improve",
              ru: "Строго, чтобы они исправлялись",
              hi: "कठोरता से, ताकि वे सुधरें",
            },
            {
              en: "Kindly towards those of the same faith",
              ru: "По-доброму к единоверцам",
              hi: "अपने ही मत वालों से स्नेह से",
            },
          ],
        },
      ],
    },
  ],
};
