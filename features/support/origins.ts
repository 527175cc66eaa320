import type { TextKey, Translate } from "core/language/useTranslation";

const names: Partial<Record<string, TextKey>> = {
  in_app: "support.from.in_app",
  app: "support.from.app",
  support: "support.from.support",
};

/** Returns the translated origin of a ticket or message, or the origin itself. */
export function nameOrigin(origin: string, t: Translate): string {
  const name = names[origin.toLowerCase()];
  return name ? t(name) : origin;
}
