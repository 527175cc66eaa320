/*
 * Sets the vocabulary of the check-in and the shape of a practice, and holds the texts that belong
 * to a mood or a kind of exercise rather than to a single practice. Mood, energy and minutes from
 * the check-in lead `choosePractice` to a practice. Its kind then leads to the format shown with
 * the step and to two of the assistant's replies, while the mood leads to the words of comfort.
 * The lists exist at run time and the types are derived from them, so the checking of input and
 * the compiler can't disagree.
 */
import type { Language, Words } from "../../core/texts";

/**
 * These codes are stored with the users' days, so renaming one leaves old rows with a mood for
 * which `comfort` has no entry, and asking for support on such a day would fail. A new mood needs
 * an entry there too, and practices that name it; otherwise no practice gets the points for mood
 * and only energy and the time since it was last given decide. Without `as const` the derived type
 * would be any string.
 */
export const moods = ["calm", "anxious", "tired", "inspired", "heavy"] as const;
export type Mood = (typeof moods)[number];
/**
 * Energy weighs less than mood: 1 point against 2. Low fits practices that aren't lively, high
 * fits lively ones, and medium fits both. For an anxious user with high energy, a lively practice
 * for anxious moods gets 3 points, a quiet one for anxious moods 2, and a lively one for other
 * moods 1.
 */
export const energies = ["low", "medium", "high"] as const;
export type Energy = (typeof energies)[number];
/**
 * Unlike mood and energy, the length isn't weighed but obeyed: it selects the list of practices,
 * so a user with 5 minutes doesn't get a 3-minute one, however well it suits. A new length needs a
 * list of its own with more than three practices, because the last three given are left out and
 * one must remain. Zero can't be a length, since the check-in treats it as missing.
 */
export const lengths = [3, 5, 10] as const;
/**
 * A union of the numbers 3, 5 and 10, not any number, so that looking up the list for a length
 * can't miss.
 */
export type Minutes = (typeof lengths)[number];

/**
 * There is no list of values beside this type, as there is for moods, because kinds come from the
 * practices and not from requests. A new kind must get its texts in `kinds`, or the table there no
 * longer compiles.
 */
export type Kind = "breathing" | "reading" | "writing" | "service" | "singing" | "moving";

/** A small exercise for one day. */
export interface Practice extends Record<Language, [title: string, ...instructions: string[]]> {
  /** Stored with the user's day, so it must never change. */
  name: string;
  /**
   * Isn't stored with the day but read from the practice again, so a change also alters how past
   * steps are labelled and explained. The section suggested from it is stored when the step is
   * given, and stays as it was.
   */
  kind: Kind;
  /** The moods that it suits. */
  moods: Mood[];
  /** Needs the user to stand up or use their voice. */
  isLively?: true;
}

/**
 * The texts that all practices of one kind share. The assistant sends `why` for "explain" and
 * `further` for "deepen".
 */
interface KindWords {
  /**
   * Shown as the step's format, in place of the key: a practice of kind `moving` appears as
   * "movement" in English.
   */
  name: Words;
  /** Its benefit. */
  why: Words;
  /** A suggestion for going further. */
  further: Words;
}

/**
 * Two breathing practices of 3 and 10 minutes get the same sentences, so these can't mention
 * details of one practice. Conversely, a practice should have a kind only if the sentences hold
 * for it: those for `breathing` speak of a way out that is longer than the way in, and those for
 * `service` of doing something for another.
 */
export const kinds: Record<Kind, KindWords> = {
  breathing: {
    name: { en: "breathing", ru: "дыхание", hi: "श्वास" },
    why: {
      en: "The mind follows the breath. When the way out is longer than the way in, the body understands that there is no danger, and thoughts slow down by themselves.",
      ru: "Ум следует за дыханием. Когда выдох длиннее вдоха, тело понимает, что опасности нет, и мысли замедляются сами.",
      hi: "मन साँस के पीछे चलता है। जब साँस छोड़ना लेने से लंबा होता है, तो शरीर समझ जाता है कि कोई खतरा नहीं, और विचार अपने आप धीमे हो जाते हैं।",
    },
    further: {
      en: "Stay a little after the last breath and don't begin anything yet. Notice who it is that has been watching the breath all this time.",
      ru: "После последнего выдоха задержитесь ненадолго и ничего не начинайте. Заметьте, кто всё это время наблюдал за дыханием.",
      hi: "आखिरी साँस के बाद थोड़ा ठहरिए और कुछ शुरू न कीजिए। देखिए कि इतनी देर से साँस को कौन देख रहा था।",
    },
  },
  reading: {
    name: { en: "reading", ru: "чтение", hi: "पाठ" },
    why: {
      en: "A verse that is read once informs. A verse that is carried through the day begins to speak at the moment when it is needed.",
      ru: "Стих, прочитанный один раз, сообщает. Стих, который носят с собой весь день, начинает говорить тогда, когда он нужен.",
      hi: "एक बार पढ़ा श्लोक जानकारी देता है। दिन भर साथ रखा श्लोक उसी घड़ी बोलने लगता है जब उसकी ज़रूरत होती है।",
    },
    further: {
      en: "Learn one line by heart and say it before you fall asleep. Tomorrow see whether it comes back to you by itself.",
      ru: "Выучите одну строку наизусть и произнесите её перед сном. Завтра посмотрите, вспомнится ли она сама.",
      hi: "एक पंक्ति याद कर लीजिए और सोने से पहले उसे बोलिए। कल देखिए कि क्या वह अपने आप याद आती है।",
    },
  },
  writing: {
    name: { en: "writing", ru: "записи", hi: "लेखन" },
    why: {
      en: "What stands on paper no longer goes round in the head. You see it from outside, and it is usually smaller than it seemed.",
      ru: "То, что легло на бумагу, больше не ходит по кругу в голове. Вы видите это со стороны, и обычно оно меньше, чем казалось.",
      hi: "जो कागज़ पर उतर आया, वह दिमाग में चक्कर नहीं काटता। आप उसे बाहर से देखते हैं, और अक्सर वह उतना बड़ा नहीं होता जितना लगता था।",
    },
    further: {
      en: "Read what you have written as if a dear friend had sent it to you. Write them one sentence in answer.",
      ru: "Прочитайте написанное так, будто это прислал дорогой друг. Напишите ему в ответ одно предложение.",
      hi: "जो लिखा है उसे ऐसे पढ़िए मानो किसी प्रिय मित्र ने भेजा हो। उसे उत्तर में एक वाक्य लिखिए।",
    },
  },
  service: {
    name: { en: "service", ru: "служение", hi: "सेवा" },
    why: {
      en: "While the hands do something for another, attention leaves one's own worries. It needn't be large: what counts is for whom it is done.",
      ru: "Пока руки делают что-то для другого, внимание отпускает собственные тревоги. Дело может быть маленьким: важно, для кого оно.",
      hi: "जब हाथ किसी और के लिए कुछ करते हैं, तो ध्यान अपनी चिंताओं से हट जाता है। काम छोटा हो सकता है: मायने यह रखता है कि वह किसके लिए है।",
    },
    further: {
      en: "Do one more thing of this kind today, and tell nobody about it. See what that leaves in the heart.",
      ru: "Сделайте сегодня ещё одно такое дело и никому о нём не рассказывайте. Посмотрите, что останется в сердце.",
      hi: "आज ऐसा ही एक और काम कीजिए और किसी को न बताइए। देखिए कि हृदय में क्या रह जाता है।",
    },
  },
  singing: {
    name: { en: "singing", ru: "пение", hi: "कीर्तन" },
    why: {
      en: "Singing makes the breath long and even without any effort, and a sacred sound gives the mind something good to hold on to.",
      ru: "Пение само делает дыхание длинным и ровным, а священный звук даёт уму то хорошее, за что можно держаться.",
      hi: "गाने से साँस बिना प्रयास के लंबी और सम हो जाती है, और पवित्र ध्वनि मन को थामने के लिए कुछ अच्छा देती है।",
    },
    further: {
      en: "Sing the same line once more, so quietly that only you can hear it. Then hear it in silence.",
      ru: "Спойте ту же строку ещё раз, так тихо, чтобы слышали только вы. Затем услышьте её в тишине.",
      hi: "वही पंक्ति एक बार फिर गाइए, इतना धीरे कि केवल आप सुनें। फिर उसे मौन में सुनिए।",
    },
  },
  moving: {
    name: { en: "movement", ru: "движение", hi: "गति" },
    why: {
      en: "Worry and weariness settle in the body. A few minutes of attentive movement release them better than a long talk with oneself.",
      ru: "Тревога и усталость оседают в теле. Несколько минут внимательного движения отпускают их лучше, чем долгий разговор с собой.",
      hi: "चिंता और थकान शरीर में बैठ जाती हैं। कुछ मिनट की सजग गति उन्हें अपने आप से लंबी बातचीत से बेहतर खोलती है।",
    },
    further: {
      en: "Do the last minute at half the speed. Offer each movement like a flower.",
      ru: "Последнюю минуту двигайтесь вдвое медленнее. Подносите каждое движение, как цветок.",
      hi: "आखिरी मिनट में आधी गति से चलिए। हर गति को फूल की तरह अर्पित कीजिए।",
    },
  },
};

/** Encouragement by the mood of the check-in. */
export const comfort: Record<Mood, Words> = {
  calm: {
    en: "Calm is a good ground to stand on. You needn't add anything to it: take the step lightly, as one waters a plant that is growing well.",
    ru: "Спокойствие — хорошая почва. К нему не нужно ничего добавлять: сделайте шаг легко, как поливают растение, которое и так растёт.",
    hi: "शांति एक अच्छी ज़मीन है। इसमें कुछ जोड़ना नहीं है: यह कदम सहजता से उठाइए, जैसे अच्छे से बढ़ते पौधे को पानी देते हैं।",
  },
  anxious: {
    en: "It is all right to be uneasy. Nothing has to be solved in these minutes. Feel the floor beneath your feet: it carries you, now too.",
    ru: "Тревожиться — нормально. За эти минуты не нужно ничего решать. Почувствуйте пол под ногами: он держит вас и сейчас.",
    hi: "बेचैन होना ठीक है। इन कुछ मिनटों में कुछ हल नहीं करना है। पैरों के नीचे ज़मीन को महसूस कीजिए: वह अभी भी आपको थामे है।",
  },
  tired: {
    en: "You have carried a lot. Even half of this step is a whole one today, and rest afterwards belongs to it.",
    ru: "Вы много несли на себе. Сегодня даже половина этого шага считается целым, и отдых после него — тоже часть пути.",
    hi: "आपने बहुत कुछ सँभाला है। आज इस कदम का आधा भी पूरा है, और उसके बाद का आराम भी इसी का हिस्सा है।",
  },
  inspired: {
    en: "What a lovely spark! Put it into this one small thing and do it with love: that lasts longer than ten plans.",
    ru: "Какой подъём! Вложите его в это одно маленькое дело и сделайте его с любовью: это дольше, чем десять планов.",
    hi: "कितना अच्छा उत्साह है! इसे इस एक छोटे काम में लगाइए और प्रेम से कीजिए: यह दस योजनाओं से ज़्यादा टिकता है।",
  },
  heavy: {
    en: "I'm glad that you are here in spite of the weight. You needn't feel better at once. One small step, and someone close to talk to, are enough for today.",
    ru: "Хорошо, что вы здесь, несмотря на тяжесть. Не нужно, чтобы сразу стало легче. На сегодня хватит одного маленького шага и разговора с кем-то близким.",
    hi: "अच्छा है कि मन भारी होने पर भी आप यहाँ हैं। तुरंत बेहतर महसूस करना ज़रूरी नहीं। आज के लिए एक छोटा कदम और किसी अपने से बात काफ़ी है।",
  },
};
