import type { Translate } from "core/language/useTranslation";
import { dialog } from "./dialog";

/** Asks before unsaved words are given up. */
export const mayLoseWords = (t: Translate): Promise<boolean> =>
  dialog.confirm({
    title: t("app.unsaved.title"),
    message: t("app.unsaved.message"),
    yes: t("app.unsaved.leave"),
    no: t("app.unsaved.stay"),
    danger: true,
  });
