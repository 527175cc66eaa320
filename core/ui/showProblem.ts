import { getTranslation } from "core/language/useTranslation";
import { dialog } from "./dialog";

/** Tells a person what doesn't work, in the caller's words. What a request says of its failure `showFailure` knows. */
export const showProblem = (message: string): Promise<void> =>
  dialog.alert({ title: getTranslation().t("common.error"), message });
