import type { TextKey, Translate } from "core/language/useTranslation";

const names: Partial<Record<string, TextKey>> = {
  in_app: "support.from.in_app",
  app: "support.from.app",
  support: "support.from.support",
};

/** Where a ticket or a message came from, in words if there are any for it. */
export function nameOrigin(origin: string, t: Translate): string {
  const name = names[origin.toLowerCase()];
  return name ? t(name) : origin;
}
