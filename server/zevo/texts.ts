import type { Translations } from "../core/texts";

export const zevoTexts = {
  "Quiz game: {about}": ["Игра-викторина: {about}", "क्विज़ गेम: {about}"],
  "Not enough bonus Qumari": ["Недостаточно бонусных Qumari", "पर्याप्त बोनस Qumari नहीं हैं"],
  "You have this already": ["Это у вас уже есть", "यह आपके पास पहले से है"],
  "This is a gift for somebody": ["Это подарок для кого-то", "यह किसी के लिए उपहार है"],
  "This can't be given away": ["Это нельзя подарить", "इसे उपहार में नहीं दिया जा सकता"],
  "This can't be bought that way": ["Так это купить нельзя", "इसे इस तरह नहीं खरीदा जा सकता"],
} satisfies Translations;
