import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { reloadTab, watchOtherTabs } from "platform/otherTabs";
import { changeSession, getSession } from "./session";
import { describeChange, isChangedElsewhere } from "./whoIsHere";

/** Whoever keeps this tab for the words in it reads once what has become of the session. */
export function followOtherTabs(): () => void {
  let end = new AbortController();
  const stopWatching = watchOtherTabs(() => {
    const isChanged = isChangedElsewhere();
    if (isChanged === getSession().isChangedElsewhere) return;
    changeSession({ isChangedElsewhere: isChanged });
    end.abort();
    end = new AbortController();
    const { signal } = end;
    if (isChanged) reloadTab(() => void (signal.aborted || tellWhoIsHere(signal)));
  });
  return () => {
    stopWatching();
    end.abort();
  };
}

async function tellWhoIsHere(signal: AbortSignal): Promise<void> {
  const { t } = getTranslation();
  const [yes, no] = [t("app.loadAgain"), t("app.changedAccount.copy")];
  if (await dialog.confirm({ ...describeChange(), yes, no, isOffer: true, signal })) reloadTab();
}
