import { useTranslation } from "core/language/useTranslation";

// These are the values that profiles hold, and by which people are looked for, in every language of the app.

export const DATING_TRADITIONS = [
  "ISKCON",
  "Brahma-Madhva-Gaudiya",
  "Sri Sampradaya (Vishishtadvaita)",
  "Brahma Sampradaya (Dvaita)",
  "Rudra Sampradaya (Shuddhadvaita)",
  "Kumara Sampradaya (Dvaitadvaita)",
  "Шри Чайтанья Сарасват Матх",
  "Международное Общество Чистой Бхакти-йоги",
  "Шри Гопинатх Гаудия",
  "Шри Чайтанья Матх",
  "Other",
] as const;

export const YOGA_STYLES = ["Bhakti", "Hatha", "Jnana", "Karma", "Ashtanga", "Kriya", "Other"] as const;

export const GUNAS = ["Sattva (Goodness)", "Rajas (Passion)", "Tamas (Ignorance)", "Transcendental"] as const;

export const IDENTITY_OPTIONS = ["Yogi", "In Goodness"] as const;

export const GENDERS = ["Male", "Female"] as const;

export const DIETS = ["Vegan", "Vegetarian", "Prasad"] as const;

/** What people hope to find in others. */
export const DATING_INTENTIONS = ["family", "business", "friendship", "seva"] as const;

/** What people read for such a value: their own word where there is one, else the value itself. */
export function useOptionTitle(): (value: string) => string {
  const { find } = useTranslation();
  return (value) => find(`profile.options.${value}`) ?? value;
}
