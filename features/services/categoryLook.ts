/*
 * Maps the category and channel names used by services to icons and translated labels. Names that
 * are not known here still get a result, a general icon or the name itself, so a new one doesn't
 * break the screens.
 */
import type { TextKey } from "core/language/useTranslation";
import type { LucideIcon } from "lucide-react-native";
import BookOpen from "lucide-react-native/icons/book-open";
import Brain from "lucide-react-native/icons/brain";
import Flame from "lucide-react-native/icons/flame";
import InfinityIcon from "lucide-react-native/icons/infinity";
import Leaf from "lucide-react-native/icons/leaf";
import Sparkles from "lucide-react-native/icons/sparkles";
import Star from "lucide-react-native/icons/star";
import Target from "lucide-react-native/icons/target";
import { categories, channels } from "./serviceRecords";

/**
 * Keyed by plain strings, so the compiler won't report a category that lacks an icon; the fallback
 * below covers it.
 */
const icons: Record<string, LucideIcon> = {
  astrology: Star,
  psychology: Brain,
  coaching: Target,
  spirituality: InfinityIcon,
  yagya: Flame,
  education: BookOpen,
  health: Leaf,
};

/** Sparkles for "all", "other" and unknown categories. */
export const getCategoryIcon = (category: string): LucideIcon => icons[category] ?? Sparkles;

type Translate = (key: TextKey) => string;

/** Label of a category. Unknown ones show the server's name. */
export function nameCategory(category: string, t: Translate): string {
  // The search returns the matching name with its literal type, so the key built from it is a
  // valid `TextKey`. "all" gives "portal.servicesHome.categories.all", while an unlisted name
  // never reaches `t`.
  const known = (["all", ...categories] as const).find((name) => name === category);
  return known ? t(`portal.servicesHome.categories.${known}`) : category;
}

/**
 * Works like `nameCategory`, but without "all", which would come back untranslated unless
 * `channels` lists it.
 */
export function nameChannel(channel: string, t: Translate): string {
  const known = channels.find((name) => name === channel);
  return known ? t(`portal.serviceDetail.channels.${known}`) : channel;
}
