import { getTranslation } from "core/language/useTranslation";
import { isPageOutdated } from "platform/newVersion";
import { reloadTab } from "platform/otherTabs";
import { dialog } from "./dialog";

/**
 * Call it when code fails to load: the server may have a newer version, without the old files. Then offers to reload.
 */
export async function offerNewVersion(): Promise<void> {
  if (!(await isPageOutdated())) return;
  const { t } = getTranslation();
  const [title, message] = [t("app.newVersion.title"), t("app.newVersion.body")];
  const [yes, no] = [t("app.loadAgain"), t("common.close")];
  if (await dialog.confirm({ title, message, yes, no, isOffer: true })) reloadTab();
}
