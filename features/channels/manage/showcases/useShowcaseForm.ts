import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import { useConfirmDiscard } from "core/ui/useConfirmDiscard";
import { useState } from "react";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { emptyShowcase, findFault, readShowcase, type ShowcaseValues, writeShowcase } from "./showcaseValues";

export type ShowcaseForm = ReturnType<typeof useShowcaseForm>;

/** Form for a new showcase, or for the one being edited. */
export function useShowcaseForm(channelId: number) {
  const { t } = useTranslation();
  /** Undefined for a new showcase. */
  const [id, setId] = useState<number>();
  const { forget, ...form } = useRecordForm({
    queryKey: channelsKeys.showcases(useUserId(), channelId),
    queryFn: () => channelService.listShowcases(channelId),
    fill: (showcases) => {
      const showcase = showcases.find(({ ID }) => ID === id);
      return showcase ? readShowcase(showcase) : emptyShowcase;
    },
    write: writeShowcase,
    save: (showcase) =>
      id
        ? channelService.updateShowcase(channelId, id, showcase)
        : channelService.createShowcase(channelId, { ...showcase, isActive: true }),
    isNew: !id,
    onSaved: () => {
      show();
      const message = t(`portal.channelManage.alerts.${id ? "showcaseUpdated" : "showcaseAdded"}`);
      void dialog.alert({ title: t("common.done"), message });
    },
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseSaveFailed"),
  });
  const { check, formOf } = useFault<ShowcaseValues>();
  const mayLoseWords = useConfirmDiscard(form.isUnsaved, form.save.isRunning);
  const show = (showcaseId?: number) => {
    forget();
    setId(showcaseId);
  };
  return {
    ...form,
    id,
    reset: () => show(),
    formOf,
    submit: () => check(form.values && findFault(form.values), form.save.run),
    /** Resolves to false if the user prefers to keep the unsaved text. */
    open: async (showcaseId: number) => {
      const isFree = !form.isUnsaved || (await mayLoseWords());
      if (isFree) show(showcaseId);
      return isFree;
    },
  };
}
