/**
 * Holds the terms of use in the same shape as the privacy policy: a title, a date line and
 * numbered sections for each of three languages. The paragraphs take the operator's name and the
 * legal e-mail address from the configuration when getLocalLegalDocument builds the document;
 * titles aren't filled in, so a placeholder there would be shown as it is. The operator's name
 * follows a colon, so that it fits into each language without inflection. The date line is plain
 * text written once per language, so a new date has to be entered three times. The statements on
 * QMX have counterparts in section 4 of the privacy policy.
 */
export const terms = {
  en: {
    title: "Terms of Use",
    updatedAt: "Updated: 2026-02-20",
    sections: [
      {
        title: "1. Accepting these terms",
        paragraphs: ["By using the Selvara app, you accept these terms."],
      },
      {
        title: "2. Who runs Selvara",
        paragraphs: [
          "The Selvara app is operated by: {{operatorFullName}}.",
          "Should a company take over, we will publish new terms before the change applies.",
          "For legal matters, write to {{legalEmail}}.",
        ],
      },
      {
        title: "3. How we treat each other",
        paragraphs: [
          "Do not post or send anything that is illegal, abusive or fraudulent, or that infringes the rights of others.",
        ],
      },
      {
        title: "4. Moderation",
        paragraphs: ["We may remove content and limit accounts that break these terms."],
      },
      {
        title: "5. QMX points",
        paragraphs: [
          "QMX are internal points of the Selvara app. They have no monetary value.",
          "QMX are not legal tender, not electronic money and not a payment instrument.",
          "The mobile app processes no purchases of QMX.",
          "QMX cannot be withdrawn, redeemed, or exchanged for cash or cryptocurrency.",
        ],
      },
    ],
  },
  ru: {
    title: "Условия использования",
    updatedAt: "Обновлено: 20.02.2026",
    sections: [
      {
        title: "1. Принятие условий",
        paragraphs: ["Пользуясь приложением Selvara, вы принимаете эти условия."],
      },
      {
        title: "2. Кто управляет Selvara",
        paragraphs: [
          "Оператор приложения Selvara: {{operatorFullName}}.",
          "Если оператором станет компания, мы опубликуем новые условия до того, как это изменение начнёт действовать.",
          "По юридическим вопросам пишите на {{legalEmail}}.",
        ],
      },
      {
        title: "3. Как мы общаемся",
        paragraphs: [
          "Не публикуйте и не отправляйте ничего незаконного, оскорбительного или мошеннического, а также того, что нарушает права других людей.",
        ],
      },
      {
        title: "4. Модерация",
        paragraphs: ["Мы можем удалять материалы и ограничивать аккаунты, которые нарушают эти условия."],
      },
      {
        title: "5. Баллы QMX",
        paragraphs: [
          "QMX — это внутренние баллы приложения Selvara. Денежной стоимости у них нет.",
          "QMX не являются законным платёжным средством, электронными деньгами или платёжным инструментом.",
          "Мобильное приложение не обрабатывает покупки QMX.",
          "QMX нельзя вывести, обналичить или обменять на криптовалюту.",
        ],
      },
    ],
  },
  hi: {
    title: "उपयोग की शर्तें",
    updatedAt: "अपडेट: 2026-02-20",
    sections: [
      {
        title: "1. शर्तों की स्वीकृति",
        paragraphs: ["Selvara ऐप का उपयोग करके आप इन शर्तों को स्वीकार करते हैं।"],
      },
      {
        title: "2. Selvara कौन चलाता है",
        paragraphs: [
          "Selvara ऐप के संचालक: {{operatorFullName}}।",
          "यदि संचालन किसी कंपनी के पास जाता है, तो बदलाव लागू होने से पहले हम नई शर्तें प्रकाशित करेंगे।",
          "कानूनी मामलों के लिए {{legalEmail}} पर लिखें।",
        ],
      },
      {
        title: "3. हम एक-दूसरे से कैसे पेश आते हैं",
        paragraphs: [
          "ऐसा कुछ भी पोस्ट न करें और न भेजें जो गैरकानूनी, अपमानजनक या धोखाधड़ी वाला हो, या जो दूसरों के अधिकारों का उल्लंघन करता हो।",
        ],
      },
      {
        title: "4. मॉडरेशन",
        paragraphs: ["इन शर्तों को तोड़ने वाली सामग्री हम हटा सकते हैं और ऐसे खातों को सीमित कर सकते हैं।"],
      },
      {
        title: "5. QMX पॉइंट",
        paragraphs: [
          "QMX, Selvara ऐप के आंतरिक पॉइंट हैं। इनका कोई मौद्रिक मूल्य नहीं है।",
          "QMX न वैध मुद्रा हैं, न इलेक्ट्रॉनिक मनी और न ही भुगतान का साधन।",
          "मोबाइल ऐप QMX की कोई खरीदारी प्रोसेस नहीं करता।",
          "QMX को न निकाला जा सकता है, न भुनाया जा सकता है और न ही नकद या क्रिप्टोकरेंसी से बदला जा सकता है।",
        ],
      },
    ],
  },
};
