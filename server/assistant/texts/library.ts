import type { Passage } from "../../core/knowledge";

/** A few verses of the Bhagavad-gita, retold, and short articles. */
export const library: Passage[] = [
  verse(2, "13", {
    en: "As the soul passes through childhood, youth and old age in this body, so it passes into another body at death. Those who are sober are not confused by such a change.",
    ru: "Как душа в этом теле проходит через детство, юность и старость, так в час смерти она переходит в другое тело. Рассудительного человека такая перемена не смущает.",
    hi: "जैसे आत्मा इसी शरीर में बचपन, जवानी और बुढ़ापे से गुज़रती है, वैसे ही मृत्यु के समय वह दूसरे शरीर में जाती है। धीर व्यक्ति इस परिवर्तन से भ्रमित नहीं होता।",
  }),
  verse(2, "47", {
    en: "You have a right to your work, but never to its fruits. Do not act for the sake of a reward, and do not cling to doing nothing.",
    ru: "Ты вправе исполнять свой долг, но плоды труда тебе не принадлежат. Не действуй ради награды и не ищи убежища в бездействии.",
    hi: "तुम्हारा अधिकार कर्म पर है, उसके फल पर कभी नहीं। फल के लिए कर्म मत करो और अकर्म से भी लगाव मत रखो।",
  }),
  verse(6, "5", {
    en: "Lift yourself up with your own mind and do not let yourself sink. The mind is a friend to those who have mastered it, and an enemy to those who have not.",
    ru: "Поднимай себя собственным умом и не давай себе упасть. Ум — друг тому, кто его обуздал, и враг тому, кто этого не сумел.",
    hi: "अपने मन से अपना उद्धार करो, अपने को गिरने मत दो। जिसने मन को जीत लिया, उसका मन मित्र है; जिसने नहीं जीता, उसका शत्रु।",
  }),
  verse(6, "17", {
    en: "Yoga ends the suffering of those who keep measure: in food and rest, in work, in sleep and in waking.",
    ru: "Йога избавляет от страданий того, кто знает меру: в еде и отдыхе, в труде, во сне и бодрствовании.",
    hi: "जो भोजन और विश्राम में, काम में, सोने और जागने में संयम रखता है, योग उसके दुखों का अंत कर देता है।",
  }),
  verse(9, "26", {
    en: "Whoever offers Me a leaf, a flower, a fruit or a little water with love, from that pure heart I accept the gift.",
    ru: "Кто с любовью поднесёт Мне лист, цветок, плод или немного воды, от того чистого сердцем Я приму этот дар.",
    hi: "जो प्रेम से मुझे पत्ता, फूल, फल या थोड़ा जल अर्पित करता है, उस शुद्ध हृदय की भेंट मैं स्वीकार करता हूँ।",
  }),
  verse(12, "13", {
    en: "Dear to Me is the one who hates nobody, who is a kind friend to every living being, free of pride and possessiveness, even in joy and in pain, and forgiving.",
    ru: "Дорог Мне тот, кто ни к кому не питает ненависти, кто всем живым существам добрый друг, кто свободен от гордости и чувства собственности, ровен в радости и в горе и умеет прощать.",
    hi: "मुझे वह प्रिय है जो किसी से द्वेष नहीं करता, सब प्राणियों का दयालु मित्र है, अहंकार और ममता से मुक्त, सुख-दुख में समान और क्षमाशील है।",
  }),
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

function verse(chapter: number, number: string, text: { en: string; ru: string; hi: string }): Passage {
  const place = `${chapter}.${number}`;
  return {
    id: `bg-${chapter}-${number}`,
    kind: "verse",
    title: { en: `Bhagavad-gita ${place}`, ru: `Бхагавад-гита ${place}`, hi: `भगवद्गीता ${place}` },
    text,
    url: `/library/verses?bookCode=bg&chapter=${chapter}&verse=${number}`,
    metadata: { bookCode: "bg", chapter, verse: number },
  };
}
