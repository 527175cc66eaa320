/**
 * Holds the text of the privacy policy in English, Russian and Hindi, which getLocalLegalDocument
 * picks by language, with English for other languages. It then replaces the names in double braces
 * in the paragraphs; a name that applyTemplate doesn't know would stay visible to the reader. The
 * tests want each translation to have the same sections, paragraph counts and placeholders as the
 * English one, and titles numbered from 1. They also find the retention periods by position, in
 * the fifth section after its first paragraph. Russian puts the day counts after a colon, since
 * the form of its word for days depends on the number.
 */
export const privacy = {
  en: {
    title: "Privacy Policy",
    updatedAt: "Updated: 2026-02-20",
    sections: [
      {
        title: "1. Who runs Selvara",
        paragraphs: [
          "The Selvara app is operated by: {{operatorFullName}}.",
          "For questions about your personal data, write to {{privacyEmail}}. For everything else, our support is at {{supportEmail}}.",
        ],
      },
      {
        title: "2. What data we process",
        paragraphs: [
          "We may process your account data (such as name, e-mail address and profile), what you upload (messages, photos, audio and video), and technical identifiers of your device and session. Your location is processed only while you have location features switched on.",
        ],
      },
      {
        title: "3. Why we process it",
        paragraphs: [
          "We need these data to sign you in, to deliver messages and media, to send notifications, to prevent abuse, to keep the app stable and to help you when you write to support.",
        ],
      },
      {
        title: "4. QMX points",
        paragraphs: [
          "QMX are internal points of the Selvara app. They have no monetary value.",
          "QMX are not legal tender, not electronic money and not a payment instrument.",
          "QMX are not sold in the mobile app.",
          "QMX cannot be exchanged for cash or cryptocurrency, nor withdrawn as such.",
        ],
      },
      {
        title: "5. Deleting your account",
        paragraphs: [
          "You can delete your account in the app under Settings → Delete account, or on the account deletion page of our web site.",
          "After that, all your sessions are revoked, and your personal data are deleted or anonymised.",
          "Unless the law demands otherwise, account data are kept for {{retentionAccountDays}} days, media for {{retentionMediaDays}} days and technical logs for {{retentionLogDays}} days.",
          "Records that we must keep for legal and tax reasons stay for {{retentionLegalTaxDays}} days.",
        ],
      },
      {
        title: "6. If the operator changes",
        paragraphs: [
          "Should the operator's legal status change to that of a company, we will publish updated documents with a new effective date before the change applies.",
        ],
      },
    ],
  },
  ru: {
    title: "Политика конфиденциальности",
    updatedAt: "Обновлено: 20.02.2026",
    sections: [
      {
        title: "1. Кто управляет Selvara",
        paragraphs: [
          "Оператор приложения Selvara: {{operatorFullName}}.",
          "По вопросам о персональных данных пишите на {{privacyEmail}}. По всем остальным вопросам поможет поддержка: {{supportEmail}}.",
        ],
      },
      {
        title: "2. Какие данные мы обрабатываем",
        paragraphs: [
          "Мы можем обрабатывать данные аккаунта (например, имя, адрес почты и профиль), то, что вы загружаете (сообщения, фото, аудио и видео), а также технические идентификаторы устройства и сессии. Местоположение обрабатывается, только пока у вас включены функции, которым оно нужно.",
        ],
      },
      {
        title: "3. Зачем это нужно",
        paragraphs: [
          "Эти данные нужны, чтобы вы могли войти, чтобы доставлять сообщения и медиа, присылать уведомления, предотвращать злоупотребления, поддерживать стабильную работу приложения и помогать вам, когда вы пишете в поддержку.",
        ],
      },
      {
        title: "4. Баллы QMX",
        paragraphs: [
          "QMX — это внутренние баллы приложения Selvara. Денежной стоимости у них нет.",
          "QMX не являются законным платёжным средством, электронными деньгами или платёжным инструментом.",
          "QMX не продаются в мобильном приложении.",
          "QMX нельзя обменять на наличные или криптовалюту и нельзя вывести в таком виде.",
        ],
      },
      {
        title: "5. Удаление аккаунта",
        paragraphs: [
          "Удалить аккаунт можно в приложении: «Настройки» → «Удалить аккаунт», или на странице удаления аккаунта на нашем сайте.",
          "После этого все ваши сессии завершаются, а персональные данные удаляются или обезличиваются.",
          "Если закон не требует иного, сроки хранения такие. Данные аккаунта, дней: {{retentionAccountDays}}. Медиа, дней: {{retentionMediaDays}}. Технические журналы, дней: {{retentionLogDays}}.",
          "Записи, которые мы обязаны хранить по юридическим и налоговым причинам, остаются дольше. Срок, дней: {{retentionLegalTaxDays}}.",
        ],
      },
      {
        title: "6. Если оператор изменится",
        paragraphs: [
          "Если оператором станет компания, мы опубликуем обновлённые документы с новой датой вступления в силу до того, как это изменение начнёт действовать.",
        ],
      },
    ],
  },
  hi: {
    title: "गोपनीयता नीति",
    updatedAt: "अपडेट: 2026-02-20",
    sections: [
      {
        title: "1. Selvara कौन चलाता है",
        paragraphs: [
          "Selvara ऐप के संचालक: {{operatorFullName}}।",
          "अपने निजी डेटा से जुड़े सवालों के लिए {{privacyEmail}} पर लिखें। बाकी सभी सवालों में हमारी सहायता टीम मदद करेगी: {{supportEmail}}।",
        ],
      },
      {
        title: "2. हम कौन-सा डेटा प्रोसेस करते हैं",
        paragraphs: [
          "हम आपके खाते का डेटा (जैसे नाम, ईमेल पता और प्रोफ़ाइल), आपकी अपलोड की हुई सामग्री (संदेश, फ़ोटो, ऑडियो और वीडियो) और आपके डिवाइस व सत्र के तकनीकी पहचानकर्ता प्रोसेस कर सकते हैं। आपकी लोकेशन तभी प्रोसेस होती है जब आपने लोकेशन वाली सुविधाएँ चालू रखी हों।",
        ],
      },
      {
        title: "3. हमें इसकी ज़रूरत क्यों है",
        paragraphs: [
          "यह डेटा आपको साइन इन कराने, संदेश और मीडिया पहुँचाने, सूचनाएँ भेजने, दुरुपयोग रोकने, ऐप को स्थिर रखने और सहायता टीम को लिखने पर आपकी मदद करने के लिए चाहिए।",
        ],
      },
      {
        title: "4. QMX पॉइंट",
        paragraphs: [
          "QMX, Selvara ऐप के आंतरिक पॉइंट हैं। इनका कोई मौद्रिक मूल्य नहीं है।",
          "QMX न वैध मुद्रा हैं, न इलेक्ट्रॉनिक मनी और न ही भुगतान का साधन।",
          "QMX मोबाइल ऐप में नहीं बेचे जाते।",
          "QMX को नकद या क्रिप्टोकरेंसी से बदला नहीं जा सकता और न ही इस रूप में निकाला जा सकता है।",
        ],
      },
      {
        title: "5. खाता हटाना",
        paragraphs: [
          "आप अपना खाता ऐप में सेटिंग्स → खाता हटाएँ से, या हमारी वेबसाइट के खाता हटाने वाले पेज से हटा सकते हैं।",
          "इसके बाद आपके सभी सत्र रद्द हो जाते हैं और आपका निजी डेटा हटा दिया जाता है या उससे पहचान मिटा दी जाती है।",
          "यदि कानून कुछ और न माँगे, तो खाते का डेटा {{retentionAccountDays}} दिन, मीडिया {{retentionMediaDays}} दिन और तकनीकी लॉग {{retentionLogDays}} दिन तक रखे जाते हैं।",
          "जो रिकॉर्ड हमें कानूनी और कर संबंधी कारणों से रखने होते हैं, वे {{retentionLegalTaxDays}} दिन तक रहते हैं।",
        ],
      },
      {
        title: "6. यदि संचालक बदले",
        paragraphs: [
          "यदि संचालक की कानूनी स्थिति बदलकर कंपनी की हो जाती है, तो बदलाव लागू होने से पहले हम नई प्रभावी तारीख के साथ अपडेट किए गए दस्तावेज़ प्रकाशित करेंगे।",
        ],
      },
    ],
  },
};
