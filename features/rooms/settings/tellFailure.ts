import type { TextKey } from "core/language/useTranslation";
import { showFailure } from "core/ui/showFailure";

/** Tells why something in the settings failed: `onFailure: tellFailure("chat.uploadError")`. */
export const tellFailure = (fallback: TextKey) => (error: unknown) => showFailure(error, fallback);
