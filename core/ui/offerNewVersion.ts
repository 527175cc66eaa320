import { getTranslation } from "core/language/useTranslation";
import { isPageOutdated } from "platform/newVersion";
import { reloadTab } from "platform/otherTabs";
import { dialog } from "./dialog";

/** For what was opened and whose code doesn't come: the server may have that of a newer version alone. */
export async function offerNewVersion(): Promise<void> {
  if (!(await isPageOutdated())) return;
  const { t } = getTranslation();
  const [title, message] = [t("app.newVersion.title"), t("app.newVersion.body")];
  const [yes, no] = [t("app.loadAgain"), t("common.close")];
  if (await dialog.confirm({ title, message, yes, no, isOffer: true })) reloadTab();
}
