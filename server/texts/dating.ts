/*
 * Holds the Russian and Hindi texts of the dating section, which the messages call the union. They
 * fall into three groups: who may enter and what a profile may contain, sentences that tell two
 * people what they have in common, and the steps by which friends and reviewers approve a profile.
 * The steps read in order: write about yourself and save, ask three friends, wait for the review,
 * then be seen while the profile is switched on. Nothing here decides which sentence applies; the
 * table only pairs each English key with its translations.
 */
import type { Translations } from "../core/texts";

/**
 * Two age messages cover different cases: one asks for a missing date of birth, the other is for a
 * date that gives less than 18 years. The limit of 18 and the three friends are written out in
 * each language, the latter as words (“трое”, “तीन”), so a search for the digit 3 won't find them.
 * The sentences about a pair each end with their own full stop and lean on no other, so they can
 * stand alone or follow one another. Those on like and differing elements contradict each other
 * and don't belong in one text. {name} must stay spelled the same in all three languages.
 */
export const datingTexts = {
  "This profile is not shown any more": ["Этот профиль больше не показывают", "यह प्रोफ़ाइल अब नहीं दिखाई जाती"],
  "The union is for adults. Please add your date of birth first.": [
    "Союз — для взрослых. Сначала укажите дату рождения.",
    "मिलन वयस्कों के लिए है। कृपया पहले अपनी जन्म तिथि जोड़ें।",
  ],
  "The union is for people of 18 years and over. Please look at your date of birth.": [
    "Союз открыт людям от 18 лет. Проверьте дату рождения.",
    "“मिलन” सेक्शन 18 वर्ष और उससे अधिक उम्र के लोगों के लिए है। कृपया अपनी जन्म तिथि देख लें।",
  ],
  "You and {name}": ["Вы и {name}", "आप और {name}"],
  "You walk in the same tradition. What is holy to one needs no explaining to the other.": [
    "Вы идёте в одной традиции. То, что свято для одного, другому не нужно объяснять.",
    "आप एक ही परंपरा में चलते हैं। जो एक के लिए पवित्र है, उसे दूसरे को समझाना नहीं पड़ता।",
  ],
  "You practice in the same way, and a shared morning is a good beginning.": [
    "У вас похожая практика, а общее утро — хорошее начало.",
    "आपकी साधना एक जैसी है, और साथ बिताई सुबह अच्छी शुरुआत होती है।",
  ],
  "Your natures are close: it will be easy to keep the same pace.": [
    "Вы близки по складу: вам легко будет идти в одном ритме.",
    "आपके स्वभाव मिलते-जुलते हैं: एक ही लय में चलना आसान होगा।",
  ],
  "You show care in the same way, and that is half of understanding.": [
    "Вы одинаково проявляете заботу, а это уже половина понимания.",
    "आप एक ही तरह से परवाह जताते हैं, और यही आधी समझ है।",
  ],
  "Your elements are alike. You will recognize each other at once, and need patience with the same faults.": [
    "У вас одна стихия. Вы сразу узнаете друг в друге себя, а терпение понадобится к одним и тем же слабостям.",
    "आपका तत्व एक है। आप एक-दूसरे को तुरंत पहचान लेंगे, और एक जैसी कमियों पर धैर्य रखना होगा।",
  ],
  "Your elements differ: where one hurries, the other steadies.": [
    "У вас разные стихии: где один спешит, другой даёт опору.",
    "आपके तत्व अलग हैं: जहाँ एक जल्दी करता है, वहाँ दूसरा संभालता है।",
  ],
  "You live in the same city: a first talk over tea takes no more than an evening.": [
    "Вы живёте в одном городе: для первого разговора за чаем хватит одного вечера.",
    "आप एक ही शहर में रहते हैं: चाय पर पहली बातचीत के लिए एक शाम काफ़ी है।",
  ],
  "Your paths differ, so you have much to tell each other.": [
    "Ваши пути разные, и вам есть что рассказать друг другу.",
    "आपकी राहें अलग हैं, इसलिए एक-दूसरे को बताने के लिए बहुत कुछ है।",
  ],
  "The stars only hint. What two people can be to each other shows in a calm, honest talk.": [
    "Звёзды лишь подсказывают. Кем два человека могут стать друг для друга, покажет спокойный и честный разговор.",
    "तारे केवल संकेत देते हैं। दो लोग एक-दूसरे के लिए क्या बन सकते हैं, यह शांत और सच्ची बातचीत से पता चलता है।",
  ],
  "This photo is no longer available": ["Этой фотографии больше нет", "यह फ़ोटो अब नहीं है"],
  "Please leave out addresses and phone numbers: there is a place for them in the profile": [
    "Уберите, пожалуйста, адреса и телефоны: для них есть место в профиле",
    "कृपया पते और फ़ोन नंबर हटा दें: उनके लिए प्रोफ़ाइल में जगह है",
  ],
  "Please tell others about yourself and save it, then submit the profile again": [
    "Расскажите немного о себе, сохраните и отправьте профиль ещё раз",
    "कृपया अपने बारे में कुछ बताकर सहेजें, फिर प्रोफ़ाइल दोबारा भेजें",
  ],
  "Ask your friends for approval: three of them have to vouch for you": [
    "Попросите друзей об одобрении: за вас должны поручиться трое",
    "मित्रों से मंज़ूरी माँगें: उनमें से तीन को आपके लिए हामी भरनी होगी",
  ],
  "Your profile is being reviewed. It takes a few minutes.": [
    "Ваш профиль просматривают. Это займёт несколько минут.",
    "आपकी प्रोफ़ाइल देखी जा रही है। इसमें कुछ मिनट लगेंगे।",
  ],
  "Others see your profile as long as it is switched on. New words and photos are reviewed first.": [
    "Другие видят ваш профиль, пока он включён. Новые слова и фото сначала просматривают.",
    "जब तक प्रोफ़ाइल चालू है, दूसरे उसे देख सकते हैं। नए शब्द और फ़ोटो पहले देखे जाते हैं।",
  ],
  "Only friends can be asked": ["Об этом можно просить только друзей", "यह केवल मित्रों से पूछा जा सकता है"],
  "You have answered this request already": ["Вы уже ответили на этот запрос", "आप इस अनुरोध का उत्तर दे चुके हैं"],
  "A friend asks you to vouch for them": ["Друг просит вашего слова", "एक मित्र को आपकी राय चाहिए"],
  "{name} would like you to approve their union profile": [
    "{name} просит вас одобрить профиль в Союзе",
    "{name} ने अपनी मिलन प्रोफ़ाइल के लिए आपकी मंज़ूरी माँगी है",
  ],
} satisfies Translations;
