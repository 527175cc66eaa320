/*
 * Holds articles on spiritual practice as plain data, each in English, Russian and Hindi. The
 * search compares a question with all languages at once, while a source is shown in the reader's
 * language, so the three versions should say the same. The snippet below an answer keeps about the
 * first 180 characters, which is why the opening sentence has to explain the subject by itself.
 */
import type { Passage } from "../../core/knowledge";

/**
 * Each `id` has to be unique here and should stay stable, since source ids are built from it. No
 * article has a `city`, so all stay candidates when a question names a town. Words in a title
 * weigh more: "экадаши" scores 1 for the first article, while "гречка", which stands only in its
 * text, scores 0.8.
 */
export const library: Passage[] = [
  {
    id: "ekadashi",
    kind: "article",
    title: { en: "What is Ekadashi?", ru: "Что такое экадаши?", hi: "एकादशी क्या है?" },
    text: {
      en: "Ekadashi is the eleventh day after the new and after the full moon. On this day people eat no grains and no beans, and give the time that this saves to prayer, reading and kirtan. Fruit, vegetables, nuts, milk and buckwheat are fine. Those who can't fast simply eat less and more plainly.",
      ru: "Экадаши — одиннадцатый день после новолуния и после полнолуния. В этот день не едят зерновых и бобовых, а освободившееся время отдают молитве, чтению и киртану. Фрукты, овощи, орехи, молоко и гречка подходят. Кому поститься трудно, тот просто ест меньше и проще.",
      hi: "एकादशी अमावस्या और पूर्णिमा के बाद का ग्यारहवाँ दिन है। इस दिन अनाज और दालें नहीं खाई जातीं, और बचा हुआ समय प्रार्थना, पाठ और कीर्तन को दिया जाता है। फल, सब्ज़ियाँ, मेवे, दूध और कुट्टू चलते हैं। जिनके लिए व्रत कठिन हो, वे बस कम और सादा भोजन करें।",
    },
  },
  {
    id: "kirtan",
    kind: "article",
    title: { en: "How to sing kirtan", ru: "Как петь киртан", hi: "कीर्तन कैसे गाएँ" },
    text: {
      en: "Kirtan is singing together: one voice leads, all others answer. You need neither a good voice nor the words by heart. Listen to the first lines, clap along, and answer when you feel like it. Harmonium, mridanga and hand cymbals keep the time.",
      ru: "Киртан поют вместе: один голос ведёт, остальные отвечают. Не нужно ни хорошего голоса, ни слов наизусть. Послушайте первые строки, хлопайте в такт и отвечайте, когда захочется. Ритм держат фисгармония, мриданга и караталы.",
      hi: "कीर्तन साथ मिलकर गाया जाता है: एक स्वर आगे चलता है, बाकी उत्तर देते हैं। न अच्छी आवाज़ चाहिए, न शब्द याद होने चाहिए। पहली पंक्तियाँ सुनिए, ताली दीजिए और जब मन हो तब गाइए। हारमोनियम, मृदंग और करताल ताल बनाए रखते हैं।",
    },
  },
  {
    id: "japa",
    kind: "article",
    title: {
      en: "Japa: the first week",
      ru: "Джапа: первая неделя",
      hi: "जप: पहला सप्ताह",
    },
    text: {
      en: "Japa is the quiet repetition of a mantra on a string of 108 beads. Begin with one round in the early morning, when the house still sleeps. Say each word so that you can hear it yourself. When the mind wanders off, don't scold it, bring it back to the sound.",
      ru: "Джапа — тихое повторение мантры на чётках из 108 бусин. Начните с одного круга рано утром, пока дом ещё спит. Произносите каждое слово так, чтобы слышать его самому. Ум убегает — не ругайте его, а верните к звуку.",
      hi: "जप 108 मनकों की माला पर मंत्र को धीरे-धीरे दोहराना है। सुबह जल्दी, जब घर सो रहा हो, एक माला से शुरू करें। हर शब्द ऐसे बोलें कि स्वयं सुन सकें। मन भटके तो उसे डाँटें नहीं, ध्वनि पर लौटा लाएँ।",
    },
  },
];
