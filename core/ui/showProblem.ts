import { getTranslation } from "core/language/useTranslation";
import { dialog } from "./dialog";

/** Shows an error dialog with the caller's message. For failed requests use `showFailure`. */
export const showProblem = (message: string): Promise<void> =>
  dialog.alert({ title: getTranslation().t("common.error"), message });
