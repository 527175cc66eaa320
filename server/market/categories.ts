/*
 * Defines the categories a product or a shop can have, each with a label in three languages. Both
 * lists reuse the same objects for what they share, so a change to one of those shows in both.
 */
import type { MarketCategory } from "features/market";

/**
 * The labels are three plain strings in a row, so the compiler can't notice swapped languages:
 * English, Russian, Hindi.
 */
const category = (id: string, emoji: string, en: string, ru: string, hi: string): MarketCategory => ({
  id,
  emoji,
  label: { en, ru, hi },
});

const books = category("books", "📚", "Books", "Книги", "पुस्तकें");
const clothes = category("clothes", "👕", "Clothes", "Одежда", "कपड़े");
const food = category("food", "🍲", "Food", "Еда", "भोजन");
/**
 * Stands last in both lists, after the specific categories.
 */
const other = category("other", "🏷️", "Other", "Другое", "अन्य");

export const productCategories: MarketCategory[] = [
  books,
  clothes,
  food,
  category("altar", "🪔", "For the altar", "Для алтаря", "पूजा सामग्री"),
  category("music", "🎵", "Music", "Музыка", "संगीत"),
  category("care", "🌿", "Ayurveda and care", "Аюрведа и уход", "आयुर्वेद और देखभाल"),
  category("crafts", "🧵", "Handmade", "Рукоделие", "हस्तशिल्प"),
  other,
];

export const shopCategories: MarketCategory[] = [
  books,
  clothes,
  food,
  category("workshop", "🪵", "Workshop", "Мастерская", "कार्यशाला"),
  category("health", "🌿", "Health", "Здоровье", "स्वास्थ्य"),
  other,
];
