/*
 * Gives the Russian and Hindi wording for services and their bookings: prices, free hours,
 * refusals and notices. Each pair puts Russian first and Hindi second; both are strings, so the
 * types would not notice a swap.
 */
import type { Translations } from "../core/texts";

/**
 * Some keys hold two sentences, and their full stops and colons belong to the key. “{name}:
 * {service}” is the same in all three languages, since only the inserted values carry words.
 */
export const servicesTexts = {
  "This service is no longer available": ["Этой услуги больше нет", "यह सेवा अब नहीं है"],
  "Add a price first": ["Сначала добавьте тариф", "पहले एक टैरिफ़ जोड़ें"],
  "People have booked this service. Hold these sessions, or reject them: the money goes back.": [
    "На эту услугу есть записи. Проведите эти встречи или отклоните их: деньги вернутся клиентам.",
    "इस सेवा की बुकिंग हैं। ये मुलाक़ातें पूरी करें या इन्हें अस्वीकार करें: पैसे ग्राहकों को लौट जाएँगे।",
  ],
  "No week has been set up yet": ["Расписание ещё не составлено", "अभी सप्ताह का समय तय नहीं है"],
  "This hour is taken. Please choose another one.": [
    "Это время уже занято. Выберите, пожалуйста, другое.",
    "यह समय ले लिया गया है। कृपया दूसरा चुनें।",
  ],
  "You have booked this hour already": ["Вы уже записаны на это время", "आप यह समय पहले ही बुक कर चुके हैं"],
  "You can't book your own service": [
    "Записаться на собственную услугу нельзя",
    "आप अपनी ही सेवा बुक नहीं कर सकते",
  ],
  "This booking is not there": ["Такой записи нет", "ऐसी कोई बुकिंग नहीं है"],
  "This can't be done with the booking any more": [
    "С этой записью так поступить уже нельзя",
    "इस बुकिंग के साथ अब ऐसा नहीं हो सकता",
  ],
  "New booking": ["Новая запись", "नई बुकिंग"],
  "Your booking is confirmed": ["Ваша запись подтверждена", "आपकी बुकिंग पक्की हो गई है"],
  "{name}: {service}": ["{name}: {service}", "{name}: {service}"],
} satisfies Translations;
