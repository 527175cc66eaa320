import { useTranslation } from "core/language/useTranslation";

// These values are stored in profiles and used by searches, in every language of the app.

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

/** What users look for in others. */
export const DATING_INTENTIONS = ["family", "business", "friendship", "seva"] as const;

/** Returns a function that translates a value, or returns it unchanged if there is no translation. */
export function useOptionTitle(): (value: string) => string {
  const { find } = useTranslation();
  return (value) => find(`profile.options.${value}`) ?? value;
}
