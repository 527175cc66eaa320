import type { TextKey } from "core/language/useTranslation";
import { showFailure } from "core/ui/showFailure";

/** Error handler for the settings: `onFailure: tellFailure("chat.uploadError")`. */
export const tellFailure = (fallback: TextKey) => (error: unknown) => showFailure(error, fallback);
