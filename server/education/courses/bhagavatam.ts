/*
 * Holds the course on the Bhagavatam as plain data: two modules with three questions each, all
 * texts in English, Russian and Hindi. Nothing is computed here. The ids of modules, questions and
 * options come from their positions when the catalogue is built, and the texts are picked by
 * language when the app asks. Each lesson contains what its questions ask about, so a lesson and
 * its questions should be changed together.
 */
import type { Course } from "./Course";

/**
 * With id 2, the modules become 21 and 22 and the questions 211 to 213 and 221 to 223. Put the
 * right option first: it is recognised by that place alone. The app's order follows the English
 * texts, so "Remember", "Fast", "Travel" in question 221 become Fast 2211, Remember 2212 and
 * Travel 2213, and the right id is 2212. Rewording an English option can therefore change the ids,
 * while the Russian and Hindi texts have no influence. Verses start with the library's code "sb",
 * then one space and the place.
 */
export const bhagavatam: Course = {
  id: 2,
  organization: "Brahma-Madhva-Gaudiya",
  book: "sb",
  cover: "course-bhagavatam.png",
  title: {
    en: "Bhagavatam: the art of listening",
    ru: "«Бхагаватам»: искусство слушать",
    hi: "भागवत: सुनने की कला",
  },
  description: {
    en: "Sages ask, a king has seven days to live, and a young man begins to tell. How the great book opens, and what it asks of its readers.",
    ru: "Мудрецы спрашивают, царю осталось жить семь дней, и юноша начинает рассказ. Как открывается великая книга и чего она просит от читателя.",
    hi: "ऋषि पूछते हैं, एक राजा के पास सात दिन हैं, और एक युवक कथा आरंभ करता है। यह महान ग्रंथ कैसे खुलता है और पाठक से क्या चाहता है।",
  },
  modules: [
    {
      title: { en: "The questions of the sages", ru: "Вопросы мудрецов", hi: "ऋषियों के प्रश्न" },
      description: {
        en: "One morning in the forest of Naimisha",
        ru: "Однажды утром в лесу Наймиша",
        hi: "नैमिष वन की एक सुबह",
      },
      lesson: {
        en: "In the forest of Naimisha Shaunaka and other sages begin a sacrifice that is to last a thousand years. One morning they offer Suta a seat of honour and ask him what the greatest good for people is. They ask for the essence, because people of this age live short and restless lives and can’t study every book. The Bhagavatam calls itself the ripe fruit of the tree of the Vedas, sweeter still since it came from the lips of Shuka.",
        ru: "В лесу Наймиша Шаунака и другие мудрецы начинают жертвоприношение на тысячу лет. Однажды утром они усаживают Суту на почётное место и спрашивают, что для людей величайшее благо. Они просят о сути: люди этого века живут недолго и беспокойно, всех книг им не изучить. «Бхагаватам» называет себя зрелым плодом на древе Вед, который стал ещё слаще в устах Шукадевы.",
        hi: "नैमिष वन में शौनक और अन्य ऋषि एक हज़ार वर्ष चलने वाला यज्ञ आरंभ करते हैं। एक सुबह वे सूत को सम्मान का आसन देकर पूछते हैं कि लोगों का सबसे बड़ा हित क्या है। वे सार माँगते हैं, क्योंकि इस युग के लोगों का जीवन छोटा और अशांत है और वे सब ग्रंथ नहीं पढ़ सकते। भागवत स्वयं को वेद-वृक्ष का पका फल कहता है, जो शुक के मुख से आकर और मीठा हो गया।",
      },
      questions: [
        {
          text: {
            en: "The sages could ask Suta about anything at all. What do they want to know?",
            ru: "Мудрецы могли спросить Суту о чём угодно. Что они хотят узнать?",
            hi: "ऋषि सूत से कुछ भी पूछ सकते थे। वे क्या जानना चाहते हैं?",
          },
          verse: "sb 1.1.9",
          options: [
            {
              en: "What the greatest good for people is",
              ru: "В чём величайшее благо для людей",
              hi: "लोगों का सबसे बड़ा हित क्या है",
            },
            {
              en: "How to live for a thousand years",
              ru: "Как прожить тысячу лет",
              hi: "हज़ार वर्ष कैसे जिया जाए",
            },
            {
              en: "Who will rule the world",
              ru: "Кто будет править миром",
              hi: "संसार पर कौन राज करेगा",
            },
          ],
        },
        {
          text: {
            en: "Why do they ask for the essence of all books, and not for one more book?",
            ru: "Почему они просят о сути всех книг, а не ещё об одной книге?",
            hi: "वे एक और ग्रंथ नहीं, सब ग्रंथों का सार क्यों माँगते हैं?",
          },
          verse: "sb 1.1.10",
          options: [
            {
              en: "People’s lives are short and restless",
              ru: "Жизнь людей коротка и беспокойна",
              hi: "लोगों का जीवन छोटा और अशांत है",
            },
            { en: "The old books are lost", ru: "Старые книги утеряны", hi: "पुराने ग्रंथ खो गए हैं" },
            {
              en: "Suta is in a hurry",
              ru: "Сута торопится",
              hi: "सूत जल्दी में हैं",
            },
          ],
        },
        {
          text: {
            en: "The Bhagavatam gives itself a name that makes one hungry. Which one?",
            ru: "«Бхагаватам» даёт себе имя, от которого просыпается аппетит. Какое?",
            hi: "भागवत अपने लिए ऐसा नाम चुनता है जिससे भूख जाग उठे। कौन-सा?",
          },
          verse: "sb 1.1.3",
          options: [
            {
              en: "The ripe fruit of the tree of the Vedas",
              ru: "Зрелый плод древа Вед",
              hi: "वेद-वृक्ष का पका फल",
            },
            {
              en: "The honey of the forest of Naimisha",
              ru: "Мёд леса Наймиша",
              hi: "नैमिष वन का मधु",
            },
            { en: "The butter of Vrindavan", ru: "Масло Вриндавана", hi: "वृंदावन का माखन" },
          ],
        },
      ],
    },
    {
      title: { en: "The first step", ru: "Первый шаг", hi: "पहला कदम" },
      description: {
        en: "How a life gets past its noise",
        ru: "Как жизнь пробивается сквозь свой шум",
        hi: "जीवन अपने शोर से कैसे पार पाए",
      },
      lesson: {
        en: "A king who is soon to die asks Shuka what one should hear about. Shuka praises the question: most people have a thousand things to hear about, sleep takes their nights, money and family their days, and so life passes. Whoever wants to be free of fear should hear of the Lord, speak of him and remember him. Whatever road one takes, a life has reached its goal when one remembers God at its end.",
        ru: "Царь, которому скоро умирать, спрашивает Шукадеву, о чём стоит слушать. Шукадева хвалит вопрос: у большинства тысяча дел, о которых надо слушать, ночи забирает сон, дни — деньги и семья, и так проходит жизнь. Кто хочет избавиться от страха, пусть слушает о Господе, говорит о нём и помнит его. Какой бы дорогой ни идти, жизнь достигла цели, если в конце человек помнит о Боге.",
        hi: "एक राजा, जिसकी मृत्यु निकट है, शुक से पूछता है कि क्या सुनना चाहिए। शुक इस प्रश्न की प्रशंसा करते हैं: अधिकतर लोगों के पास सुनने को हज़ार बातें हैं, रातें नींद ले जाती है, दिन धन और परिवार, और जीवन बीत जाता है। जो भय से मुक्त होना चाहे, वह भगवान के बारे में सुने, बोले और उन्हें याद रखे। मार्ग कोई भी हो, जीवन तब सफल है जब अंत में ईश्वर याद रहे।",
      },
      questions: [
        {
          text: {
            en: "Hear, speak and… Which third thing does Shuka name for those who want to be free of fear?",
            ru: "Слушать, говорить и… Что третье называет Шукадева тем, кто хочет избавиться от страха?",
            hi: "सुनना, बोलना और… जो भय से मुक्त होना चाहते हैं, उनके लिए शुक तीसरी बात क्या बताते हैं?",
          },
          verse: "sb 2.1.5",
          options: [
            { en: "Remember", ru: "Помнить", hi: "स्मरण करना" },
            { en: "Fast", ru: "Поститься", hi: "उपवास करना" },
            { en: "Travel", ru: "Странствовать", hi: "यात्रा करना" },
          ],
        },
        {
          text: {
            en: "Nights go to sleep, days to money and family. What does Shuka want to show the king with this picture?",
            ru: "Ночи уходят на сон, дни — на деньги и семью. Что Шукадева хочет показать царю этой картиной?",
            hi: "रातें नींद में जाती हैं, दिन धन और परिवार में। इस चित्र से शुक राजा को क्या दिखाना चाहते हैं?",
          },
          verse: "sb 2.1.3",
          options: [
            {
              en: "How life slips by unnoticed",
              ru: "Как незаметно проходит жизнь",
              hi: "जीवन कैसे चुपचाप बीत जाता है",
            },
            {
              en: "That a family is a mistake",
              ru: "Что семья — это ошибка",
              hi: "कि परिवार एक भूल है",
            },
            {
              en: "That one should sleep by day",
              ru: "Что спать надо днём",
              hi: "कि दिन में सोना चाहिए",
            },
          ],
        },
        {
          text: {
            en: "Knowledge, yoga, duty: there are many roads. By what does Shuka recognise that a life has reached its goal?",
            ru: "Знание, йога, долг — дорог много. По чему Шукадева узнаёт, что жизнь достигла цели?",
            hi: "ज्ञान, योग, कर्तव्य: मार्ग अनेक हैं। शुक किससे पहचानते हैं कि जीवन ने लक्ष्य पा लिया?",
          },
          verse: "sb 2.1.6",
          options: [
            {
              en: "One remembers God at its end",
              ru: "В конце человек помнит о Боге",
              hi: "अंत में ईश्वर का स्मरण रहता है",
            },
            {
              en: "One has read all the books",
              ru: "Прочитаны все книги",
              hi: "सब ग्रंथ पढ़ लिए गए हैं",
            },
            {
              en: "One leaves many pupils behind",
              ru: "После человека осталось много учеников",
              hi: "पीछे बहुत-से शिष्य रह जाते हैं",
            },
          ],
        },
      ],
    },
  ],
};
