/*
 * Gives the Russian and Hindi wording for trips and for stays: what organizers, hosts and guests
 * may do, how requests to join are answered, and what people are told when a trip moves or is
 * cancelled. Each English text leads to a pair, Russian first and Hindi second. The pairs become
 * part of the one table in index.ts, so the wording here and the wording at the place of use have
 * to change together.
 */
import type { Translations } from "../core/texts";

/**
 * Some keys end with a full stop and others don't: “This trip has already been published.” has
 * one, “You lead this trip yourself” has none. The stop is part of the key, so adding or dropping
 * it makes another key. In Russian, “{name} would like to come along” becomes a line spoken by the
 * person, “{name}: хочу поехать с вами”, because the first person needs no gender. Dates and
 * titles follow a colon for a similar reason: {when} and {about} then need no case ending.
 */
export const travelTexts = {
  "This trip is no longer available": ["Этой поездки больше нет", "यह यात्रा अब नहीं है"],
  "Only the organizer of this trip can do this": [
    "Это может только организатор поездки",
    "यह केवल यात्रा के आयोजक कर सकते हैं",
  ],
  "This trip has already been published.": [
    "Эта поездка уже опубликована.",
    "यह यात्रा पहले ही प्रकाशित हो चुकी है।",
  ],
  "The days of this trip have passed. Please choose new ones.": [
    "Дни этой поездки уже прошли. Выберите, пожалуйста, новые.",
    "इस यात्रा के दिन बीत चुके हैं। कृपया नए चुनें।",
  ],
  "This trip can't be stopped any more": [
    "Эту поездку уже нельзя остановить",
    "यह यात्रा अब रोकी नहीं जा सकती",
  ],
  "This trip is over. Its days stay as they were.": [
    "Поездка завершена. Её даты остаются прежними.",
    "यात्रा पूरी हो चुकी है। इसकी तिथियाँ वैसी ही रहेंगी।",
  ],
  "The trip can't end before it starts": [
    "Поездка не может закончиться раньше, чем начнётся",
    "यात्रा शुरू होने से पहले समाप्त नहीं हो सकती",
  ],
  "Confirm your consent to the daily QMX charge.": [
    "Подтвердите согласие на ежедневное списание QMX.",
    "प्रतिदिन QMX शुल्क के लिए अपनी सहमति दें।",
  ],
  "A day on the list of trips: {about}": ["День в списке поездок: {about}", "यात्रा सूची में एक दिन: {about}"],
  "You lead this trip yourself": ["Вы сами ведёте эту поездку", "यह यात्रा आप स्वयं करा रहे हैं"],
  "You have already asked to join this trip": [
    "Вы уже отправили заявку на эту поездку",
    "आप इस यात्रा के लिए पहले ही अनुरोध भेज चुके हैं",
  ],
  "This trip takes no more requests": [
    "Эта поездка больше не принимает заявок",
    "यह यात्रा अब अनुरोध नहीं ले रही है",
  ],
  "The trip is temporarily unavailable for new requests.": [
    "Поездка временно не принимает новые заявки.",
    "यात्रा अभी नए अनुरोध नहीं ले रही है।",
  ],
  "All places of this trip are taken": [
    "Все места в этой поездке уже заняты",
    "इस यात्रा की सभी जगहें भर चुकी हैं",
  ],
  "This request has been answered already": ["На эту заявку уже ответили", "इस अनुरोध का उत्तर दिया जा चुका है"],
  "{name} would like to come along": ["{name}: хочу поехать с вами", "{name} साथ चलना चाहते हैं"],
  "You are coming along!": ["Вы едете с нами!", "आप साथ चल रहे हैं!"],
  "Your request was not accepted": ["Вашу заявку не приняли", "आपका अनुरोध स्वीकार नहीं हुआ"],
  "Your trip": ["Ваша поездка", "आपकी यात्रा"],
  "The trip has moved: {when}": ["Поездка перенесена: {when}", "यात्रा की योजना बदल गई है: {when}"],
  "The trip has been cancelled": ["Поездка отменена", "यात्रा रद्द कर दी गई है"],
  "Those who came along can write a review, once the trip is over": [
    "Отзыв могут написать участники, когда поездка завершится",
    "यात्रा पूरी होने पर उसके यात्री समीक्षा लिख सकते हैं",
  ],
  "This stay is no longer available": ["Этого жилья больше нет", "ठहरने की यह जगह अब नहीं है"],
  "Only the host of this stay can do this": [
    "Это может только хозяин жилья",
    "यह केवल इस जगह के मेज़बान कर सकते हैं",
  ],
  "Reviews are written by guests": ["Отзывы пишут гости", "समीक्षाएँ अतिथि लिखते हैं"],
} satisfies Translations;
