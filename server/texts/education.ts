/*
 * Translates the messages about courses and the tutor's replies into Russian and Hindi.
 */
import type { Translations } from "../core/texts";

/**
 * {topic} and {question} are slots that both translations must keep under the same names. The
 * quotation marks around {topic} are part of each text, so the value goes in without its own.
 * {question} comes last and brings its own punctuation, as no mark follows it in any language.
 */
export const educationTexts = {
  "This course is no longer available": ["Этого курса больше нет", "यह कोर्स अब नहीं है"],
  "This module is no longer available": ["Этого модуля больше нет", "यह मॉड्यूल अब नहीं है"],
  "The tutor is having a rest. Please come back later.": [
    "Наставник отдыхает. Загляните позже.",
    "AI ट्यूटर अभी विश्राम पर है। कृपया बाद में आएँ।",
  ],
  "I found nothing about this in the courses. Ask me about “{topic}”, or about a word from a lesson.": [
    "В курсах об этом ничего нет. Спросите меня о теме «{topic}» или о слове из урока.",
    "कोर्स में इसके बारे में कुछ नहीं मिला। मुझसे “{topic}” के बारे में या पाठ के किसी शब्द के बारे में पूछें।",
  ],
  "And what do you say? {question}": ["А что скажете вы? {question}", "और आप क्या कहेंगे? {question}"],
} satisfies Translations;
