import { useTranslation } from "core/language/useTranslation";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useMayLoseWords } from "core/ui/useMayLoseWords";
import { useState } from "react";
import type { ChannelShowcase } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { emptyShowcase, findFault, readShowcase, type ShowcaseValues, writeShowcase } from "./showcaseValues";

interface Opened {
  /** None for a new showcase. */
  id?: number;
  stored: ShowcaseValues;
  values: ShowcaseValues;
}

const openShowcase = (showcase?: ChannelShowcase): Opened => {
  const stored = showcase ? readShowcase(showcase) : emptyShowcase;
  return { id: showcase?.ID, stored, values: stored };
};

export type ShowcaseForm = ReturnType<typeof useShowcaseForm>;

/** The one form of the showcases: for a new one, or for the one that is being changed. */
export function useShowcaseForm(channelId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [{ id, stored, values }, setOpened] = useState(() => openShowcase());
  const isUnsaved = values !== stored;

  const reset = () => setOpened(openShowcase());
  const save = useAction(
    async () => {
      const showcase = writeShowcase(values);
      await (id
        ? channelService.updateShowcase(channelId, id, showcase)
        : channelService.createShowcase(channelId, { ...showcase, isActive: true }));
    },
    {
      invalidates: [channelsKeys.showcases(userId, channelId)],
      onSuccess: () => {
        reset();
        const message = t(`portal.channelManage.alerts.${id ? "showcaseUpdated" : "showcaseAdded"}`);
        void dialog.alert({ title: t("common.done"), message });
      },
      onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseSaveFailed"),
    },
  );
  useUnsavedWords(isUnsaved, save.isRunning);
  const mayLoseWords = useMayLoseWords(isUnsaved, save.isRunning);
  return {
    id,
    values,
    reset,
    isSaving: save.isRunning,
    submit: () => {
      const fault = findFault(values);
      if (fault) void dialog.alert({ title: t("common.error"), message: t(fault) });
      else void save.run();
    },
    change: (changes: Partial<ShowcaseValues>) =>
      setOpened((now) => ({ ...now, values: { ...now.values, ...changes } })),
    /** Tells whether it was opened: words that were typed may be worth more. */
    open: async (showcase: ChannelShowcase) => {
      const isFree = !isUnsaved || (await mayLoseWords());
      if (isFree) setOpened(openShowcase(showcase));
      return isFree;
    },
  };
}
