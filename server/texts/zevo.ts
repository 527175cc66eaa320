/*
 * Gives the Russian and Hindi wording for the quiz game: its matches, rounds and answers, the
 * siddhis a player may use, and the store with its gifts and bonus Qumari. Like the other topics
 * it maps an English text to a Russian and Hindi pair and is spread into the table in index.ts,
 * there as the last one, so its pair would win if a key occurred twice.
 */
import type { Translations } from "../core/texts";

/**
 * Siddhi and Drishti are written in the letters of each language, while Qumari stays in Latin
 * letters in both. {mode} stands after a colon, so the name of a mode fits without a case ending.
 */
export const zevoTexts = {
  "Quiz game: {about}": ["Игра-викторина: {about}", "क्विज़ गेम: {about}"],
  "Not enough bonus Qumari": ["Недостаточно бонусных Qumari", "पर्याप्त बोनस Qumari नहीं हैं"],
  "You have this already": ["Это у вас уже есть", "यह आपके पास पहले से है"],
  "This is a gift for somebody": ["Это подарок для кого-то", "यह किसी के लिए उपहार है"],
  "This can't be given away": ["Это нельзя подарить", "इसे उपहार में नहीं दिया जा सकता"],
  "This can't be bought that way": ["Так это купить нельзя", "इसे इस तरह नहीं खरीदा जा सकता"],
  "Another match of yours is still going on: {mode}": [
    "У вас ещё идёт другой матч: {mode}",
    "आपका दूसरा मैच अभी चल रहा है: {mode}",
  ],
  "This match is not there": ["Такого матча нет", "ऐसा कोई मैच नहीं है"],
  "This round is over": ["Этот раунд уже закончился", "यह राउंड समाप्त हो चुका है"],
  "The time for this question is up": ["Время на этот вопрос вышло", "इस प्रश्न का समय समाप्त हो गया"],
  "This is not among the answers": ["Такого варианта ответа нет", "ऐसा कोई विकल्प नहीं है"],
  "You are out of this match, but you can watch its end": [
    "Вы выбыли из матча, но можете досмотреть его до конца",
    "आप इस मैच से बाहर हैं, पर अंत तक देख सकते हैं",
  ],
  "A siddhi works until the time for the question is up": [
    "Сиддхи действует, пока не вышло время на вопрос",
    "सिद्धि प्रश्न का समय रहते ही काम करती है",
  ],
  "This siddhi has worked already in this match": [
    "Эта сиддхи в этом матче уже использована",
    "यह सिद्धि इस मैच में काम आ चुकी है",
  ],
  "Drishti helps to choose, not to put in order": [
    "Дришти помогает выбирать, а не расставлять по порядку",
    "दृष्टि चुनने में मदद करती है, क्रम लगाने में नहीं",
  ],
  "This siddhi works only as the first one of a match": [
    "Эту сиддхи можно применить только первой за матч",
    "यह सिद्धि मैच में केवल पहली सिद्धि के रूप में काम करती है",
  ],
  "One siddhi in a match is free. The store has charges for more.": [
    "Одна сиддхи за матч бесплатна. Заряды для других есть в магазине.",
    "एक मैच में एक सिद्धि निःशुल्क है। और के लिए स्टोर में चार्ज हैं।",
  ],
} satisfies Translations;
