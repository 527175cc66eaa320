import { ApiFailure, UserError } from "core/api/failure";
import { text } from "core/api/records";
import type { TextKey } from "core/language/useTranslation";
import { showFailure } from "core/ui/showFailure";

/** Tells why something in the settings failed: `onFailure: tellFailure("chat.uploadError")`. */
export const tellFailure = (fallback: TextKey) => (error: unknown) => {
  // Of the settings the server also speaks in `message`.
  const said = error instanceof ApiFailure && !error.words ? text(error.body.message).trim() : "";
  showFailure(said ? new UserError(said) : error, fallback);
};
