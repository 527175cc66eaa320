import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { reloadTab, watchOtherTabs } from "platform/otherTabs";
import { changeSession } from "./session";
import { describeAccountChange, isChangedElsewhere } from "./storedAccount";

/**
 * When another tab has signed in or out, this tab reloads. If the user cancels that because of unsaved changes, a
 * dialog tells them once which account is signed in now.
 */
export function followOtherTabs(): () => void {
  let title: string | undefined;
  let end = new AbortController();
  const stopWatching = watchOtherTabs(() => {
    const change = isChangedElsewhere() ? describeAccountChange() : undefined;
    if (change?.title === title) return;
    const isFirst = title === undefined;
    title = change?.title;
    changeSession({ isChangedElsewhere: change !== undefined });
    end.abort();
    end = new AbortController();
    const { signal } = end;
    const notify = () => void (change && !signal.aborted && tellWhoIsHere(change, signal));
    if (isFirst) reloadTab(notify);
    else notify();
  });
  return () => {
    stopWatching();
    end.abort();
  };
}

async function tellWhoIsHere(
  change: ReturnType<typeof describeAccountChange>,
  signal: AbortSignal,
): Promise<void> {
  const { t } = getTranslation();
  const [yes, no] = [t("app.loadAgain"), t("app.changedAccount.copy")];
  if (await dialog.confirm({ ...change, yes, no, isOffer: true, signal })) reloadTab();
}
