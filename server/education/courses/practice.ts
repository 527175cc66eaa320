/*
 * Supplies one course as plain data: three modules, each with a lesson and three questions, and
 * every reader-facing text in English, Russian and Hindi. Nothing is computed here. The course
 * routes pick a language from these records, the exam route marks answers against the options, and
 * the tutor searches the lesson texts and quotes them or passes them to a language model. A change
 * of wording can therefore change what the tutor finds and says, as well as what the course page
 * shows.
 */
import type { Course } from "./Course";

/**
 * In every question the right option stands first, as the lessons bear out: 108 beads, the
 * mridanga, about twice a month. The education tests rely on that order when they pick right
 * answers from a module, so keep it when adding or rewording options, and change all three
 * languages together. With three questions and a pass mark of 0.6, two right answers pass (2/3 is
 * about 0.67) and one fails (about 0.33). The tests also quote this text: "108 beads" in the first
 * English lesson, and "Ekadashi is" at the start of the third.
 */
export const practice: Course = {
  id: 3,
  organization: "ISKCON",
  cover: "course-practice.png",
  title: {
    en: "A quiet corner in the day",
    ru: "Тихий уголок в каждом дне",
    hi: "दिन का एक शांत कोना",
  },
  description: {
    en: "Beads, songs and a day of rest for the stomach: three practices that fit into a busy week, and how to begin without strain.",
    ru: "Чётки, песни и день отдыха для желудка: три практики, которые уместятся в занятую неделю, и как начать без надрыва.",
    hi: "माला, गीत और पेट के विश्राम का एक दिन: व्यस्त सप्ताह में समा जाने वाली तीन साधनाएँ, और बिना दबाव के शुरुआत।",
  },
  modules: [
    {
      title: { en: "Beads in the morning", ru: "Чётки по утрам", hi: "सुबह की माला" },
      description: {
        en: "Japa: one round, one sound at a time",
        ru: "Джапа: один круг, звук за звуком",
        hi: "जप: एक माला, एक-एक ध्वनि",
      },
      lesson: {
        en: "Japa means repeating a mantra quietly on a string of 108 beads, one bead for each mantra. A round a day, every day, carries further than sixteen rounds once. The early morning helps, since nobody needs you yet. Say the words so that you hear them yourself: listening is the practice. The mind will wander off. That is no failure; noticing it and coming back to the sound is what you train.",
        ru: "Джапа — это тихое повторение мантры на чётках из 108 бусин, по бусине на мантру. Один круг каждый день ведёт дальше, чем шестнадцать за один раз. Помогает раннее утро: вы ещё никому не нужны. Произносите слова так, чтобы слышать себя: слушать — это и есть практика. Ум будет убегать. Это не провал: заметить и вернуться к звуку — вот чему вы учитесь.",
        hi: "जप का अर्थ है 108 मनकों की माला पर मंत्र को धीरे-धीरे दोहराना, हर मंत्र पर एक मनका। रोज़ की एक माला, एक दिन की सोलह मालाओं से आगे ले जाती है। भोर सहायक है, क्योंकि तब किसी को आपकी ज़रूरत नहीं होती। शब्द ऐसे कहें कि स्वयं सुन सकें: सुनना ही साधना है। मन भटकेगा। यह असफलता नहीं है; उसे पहचानकर ध्वनि पर लौटना ही अभ्यास है।",
      },
      questions: [
        {
          text: {
            en: "In the middle of a round you notice that you have been planning lunch. What now?",
            ru: "Посреди круга вы замечаете, что уже планируете обед. Что теперь?",
            hi: "माला के बीच आपको पता चलता है कि आप दोपहर के भोजन की योजना बना रहे हैं। अब क्या?",
          },
          options: [
            {
              en: "Come back to the sound, without scolding yourself",
              ru: "Вернуться к звуку и не ругать себя",
              hi: "स्वयं को डाँटे बिना ध्वनि पर लौट आएँ",
            },
            {
              en: "Stop: this round is spoilt",
              ru: "Остановиться: круг испорчен",
              hi: "रुक जाएँ: यह माला बिगड़ गई",
            },
            {
              en: "Speak faster, so that no thought fits in",
              ru: "Говорить быстрее, чтобы мысли не успевали",
              hi: "और तेज़ बोलें, ताकि विचार न आ सकें",
            },
          ],
        },
        {
          text: {
            en: "How many beads does a string for japa have, the large one not counted?",
            ru: "Сколько бусин в чётках для джапы, не считая большой?",
            hi: "जप की माला में बड़े मनके के अलावा कितने मनके होते हैं?",
          },
          options: [
            { en: "108", ru: "108", hi: "108" },
            { en: "64", ru: "64", hi: "64" },
            { en: "33", ru: "33", hi: "33" },
          ],
        },
        {
          text: {
            en: "You have ten minutes a day. Which beginning will most likely still be alive in a year?",
            ru: "У вас десять минут в день. Какое начало скорее всего доживёт до следующего года?",
            hi: "आपके पास रोज़ दस मिनट हैं। कौन-सी शुरुआत साल भर बाद भी जीवित रहेगी?",
          },
          options: [
            { en: "One round every morning", ru: "Один круг каждое утро", hi: "हर सुबह एक माला" },
            {
              en: "Sixteen rounds whenever I feel inspired",
              ru: "Шестнадцать кругов, когда найдёт вдохновение",
              hi: "जब प्रेरणा हो तब सोलह मालाएँ",
            },
            {
              en: "Waiting for a free month",
              ru: "Дождаться свободного месяца",
              hi: "किसी खाली महीने की प्रतीक्षा",
            },
          ],
        },
      ],
    },
    {
      title: { en: "One sings, all answer", ru: "Один поёт, все отвечают", hi: "एक गाए, सब उत्तर दें" },
      description: {
        en: "Kirtan for those who “can’t sing”",
        ru: "Киртан для тех, кто «не умеет петь»",
        hi: "उनके लिए कीर्तन जो “गा नहीं सकते”",
      },
      lesson: {
        en: "In kirtan one voice leads with a line, and everybody answers with the same line. So nobody has to know the words beforehand, and nobody performs. The mridanga, a drum of clay with two heads, and small hand cymbals called karatalas keep the time; the harmonium holds the tune. Kirtan begins slowly and gathers speed. Listen first, answer softly, and let your voice grow with the others.",
        ru: "В киртане один голос запевает строку, а все отвечают той же строкой. Поэтому не нужно знать слова заранее, и никто не выступает. Ритм держат мриданга, глиняный барабан с двумя мембранами, и караталы, маленькие ручные тарелочки; мелодию ведёт фисгармония. Киртан начинается медленно и набирает скорость. Сначала слушайте, отвечайте тихо, и пусть ваш голос растёт вместе с другими.",
        hi: "कीर्तन में एक स्वर पंक्ति गाता है और सब वही पंक्ति दोहराते हैं। इसलिए शब्द पहले से जानना आवश्यक नहीं, और कोई प्रदर्शन नहीं करता। मिट्टी का दो मुखों वाला मृदंग और छोटी करताल ताल रखते हैं; हारमोनियम धुन थामता है। कीर्तन धीमे शुरू होकर गति पकड़ता है। पहले सुनें, धीमे उत्तर दें, और अपने स्वर को औरों के साथ बढ़ने दें।",
      },
      questions: [
        {
          text: {
            en: "You are at a kirtan for the first time and don’t know the words. What do you do?",
            ru: "Вы впервые на киртане и не знаете слов. Что делать?",
            hi: "आप पहली बार कीर्तन में हैं और शब्द नहीं जानते। क्या करेंगे?",
          },
          options: [
            {
              en: "Listen to the leader’s line and repeat it with the others",
              ru: "Послушать строку ведущего и повторить её со всеми",
              hi: "आगे वाले की पंक्ति सुनकर सबके साथ दोहराएँगे",
            },
            {
              en: "Stay silent until I have learned them at home",
              ru: "Молчать, пока не выучу их дома",
              hi: "घर पर याद करने तक चुप रहेंगे",
            },
            {
              en: "Ask for the notes",
              ru: "Попросить ноты",
              hi: "स्वरलिपि माँगेंगे",
            },
          ],
        },
        {
          text: {
            en: "Which instrument is a drum with two heads, traditionally made of clay?",
            ru: "Какой инструмент — барабан с двумя мембранами, который по традиции делают из глины?",
            hi: "दो मुखों वाला, परंपरा से मिट्टी का बना ढोल कौन-सा है?",
          },
          options: [
            { en: "Mridanga", ru: "Мриданга", hi: "मृदंग" },
            { en: "Karatalas", ru: "Караталы", hi: "करताल" },
            { en: "Harmonium", ru: "Фисгармония", hi: "हारमोनियम" },
          ],
        },
        {
          text: {
            en: "Why does a kirtan need no audience?",
            ru: "Почему киртану не нужны зрители?",
            hi: "कीर्तन को दर्शकों की आवश्यकता क्यों नहीं?",
          },
          options: [
            {
              en: "Everybody in the room sings",
              ru: "Поют все, кто в комнате",
              hi: "कमरे में उपस्थित सभी गाते हैं",
            },
            {
              en: "It is sung in secret",
              ru: "Его поют втайне",
              hi: "वह गुप्त रूप से गाया जाता है",
            },
            {
              en: "The words are too difficult",
              ru: "Слова слишком трудны",
              hi: "शब्द बहुत कठिन हैं",
            },
          ],
        },
      ],
    },
    {
      title: { en: "The eleventh day", ru: "Одиннадцатый день", hi: "ग्यारहवाँ दिन" },
      description: {
        en: "A fast that gives more time than it takes",
        ru: "Пост, который дарит время",
        hi: "एक व्रत जो समय लौटाता है",
      },
      lesson: {
        en: "Ekadashi is the eleventh day of the waxing and of the waning moon, so it comes about twice a month. Grains and beans rest on that day. Vegetables, fruit, nuts, milk and buckwheat, which is no grain but a relative of sorrel, may be eaten. The fast is not a contest: whoever is ill, expecting or on medicine eats as the doctor says. The time that simple cooking saves goes to reading, singing and prayer.",
        ru: "Экадаши — одиннадцатый день растущей и убывающей луны, то есть примерно дважды в месяц. В этот день отдыхают от зерновых и бобовых. Можно овощи, фрукты, орехи, молоко и гречку: она не злак, а родственница щавеля. Пост не соревнование: кто болен, ждёт ребёнка или принимает лекарства, ест так, как велит врач. Время, которое сберегла простая еда, отдают чтению, пению и молитве.",
        hi: "एकादशी शुक्ल और कृष्ण पक्ष का ग्यारहवाँ दिन है, यानी महीने में लगभग दो बार। उस दिन अनाज और दालों को विश्राम मिलता है। सब्ज़ियाँ, फल, मेवे, दूध और कुट्टू खा सकते हैं; कुट्टू अनाज नहीं है। व्रत कोई प्रतियोगिता नहीं: जो बीमार हों, गर्भवती हों या दवा लेते हों, वे डॉक्टर के अनुसार खाएँ। सादे भोजन से बचा समय पाठ, गायन और प्रार्थना को मिलता है।",
      },
      questions: [
        {
          text: {
            en: "It is Ekadashi, and friends are coming for dinner. What can you put on the table?",
            ru: "Сегодня экадаши, а к ужину придут друзья. Что можно подать?",
            hi: "आज एकादशी है और मित्र भोजन पर आ रहे हैं। क्या परोस सकते हैं?",
          },
          options: [
            {
              en: "Baked potatoes with a salad and nuts",
              ru: "Печёный картофель с салатом и орехами",
              hi: "भुने आलू, सलाद और मेवे",
            },
            { en: "Rice with vegetables", ru: "Рис с овощами", hi: "सब्ज़ियों के साथ चावल" },
            { en: "Lentil soup", ru: "Чечевичный суп", hi: "मसूर का सूप" },
          ],
        },
        {
          text: {
            en: "How often does Ekadashi come?",
            ru: "Как часто бывает экадаши?",
            hi: "एकादशी कितनी बार आती है?",
          },
          options: [
            { en: "About twice a month", ru: "Примерно дважды в месяц", hi: "महीने में लगभग दो बार" },
            { en: "Every eleventh day", ru: "Каждый одиннадцатый день", hi: "हर ग्यारहवें दिन" },
            { en: "Once a year", ru: "Раз в год", hi: "वर्ष में एक बार" },
          ],
        },
        {
          text: {
            en: "Why is buckwheat allowed, though one cooks it like a grain?",
            ru: "Почему гречку можно, хотя её варят как крупу?",
            hi: "कुट्टू की अनुमति क्यों है, जबकि उसे अनाज की तरह पकाते हैं?",
          },
          options: [
            {
              en: "It isn’t a grain at all",
              ru: "Она вовсе не злак",
              hi: "वह अनाज है ही नहीं",
            },
            { en: "It is cheap", ru: "Она дешёвая", hi: "वह सस्ता है" },
            {
              en: "It cooks quickly",
              ru: "Она быстро варится",
              hi: "वह जल्दी पक जाता है",
            },
          ],
        },
      ],
    },
  ],
};
