/**
 * Holds the text of the account deletion policy in English, Russian and Hindi. The three versions
 * have the same shape, a title, a date line and numbered sections of paragraphs, so the screen can
 * draw any of them alike. When the policy changes, all three need the same edit, including the
 * date, which is plain text written in each language's own way. The {{privacyEmail}} mark must
 * stay exactly as it is in a translation, because it is replaced with the address from the
 * settings before the text is shown.
 */
export const accountDeletion = {
  en: {
    title: "Account Deletion Policy",
    updatedAt: "Updated: 2026-02-20",
    sections: [
      {
        title: "1. How to delete your account",
        paragraphs: ["Open Settings → Delete account in the app and confirm."],
      },
      {
        title: "2. What happens then",
        paragraphs: [
          "Your access is revoked and all your sessions become invalid. Your personal data are deleted, or anonymised where the law demands that records are kept.",
        ],
      },
      {
        title: "3. Questions",
        paragraphs: ["For requests about deletion and privacy, write to {{privacyEmail}}."],
      },
    ],
  },
  ru: {
    title: "Политика удаления аккаунта",
    updatedAt: "Обновлено: 20.02.2026",
    sections: [
      {
        title: "1. Как удалить аккаунт",
        paragraphs: ["Откройте в приложении «Настройки» → «Удалить аккаунт» и подтвердите удаление."],
      },
      {
        title: "2. Что будет дальше",
        paragraphs: [
          "Доступ закроется, и все ваши сессии станут недействительны. Персональные данные удаляются, а там, где закон требует хранить записи, обезличиваются.",
        ],
      },
      {
        title: "3. Вопросы",
        paragraphs: ["По вопросам удаления и конфиденциальности пишите на {{privacyEmail}}."],
      },
    ],
  },
  hi: {
    title: "अकाउंट डिलीशन नीति",
    updatedAt: "अपडेट: 2026-02-20",
    sections: [
      {
        title: "1. खाता कैसे हटाएँ",
        paragraphs: ["ऐप में सेटिंग्स → खाता हटाएँ खोलें और पुष्टि करें।"],
      },
      {
        title: "2. उसके बाद क्या होता है",
        paragraphs: [
          "आपकी पहुँच बंद हो जाती है और आपके सभी सत्र अमान्य हो जाते हैं। आपका निजी डेटा हटा दिया जाता है; जहाँ कानून रिकॉर्ड रखने की माँग करता है, वहाँ उससे पहचान मिटा दी जाती है।",
        ],
      },
      {
        title: "3. सवाल",
        paragraphs: ["खाता हटाने और गोपनीयता से जुड़े अनुरोधों के लिए {{privacyEmail}} पर लिखें।"],
      },
    ],
  },
};
