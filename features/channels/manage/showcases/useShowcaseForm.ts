import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { useItemForm } from "../../useItemForm";
import { emptyShowcase, findFault, readShowcase, type ShowcaseValues, writeShowcase } from "./showcaseValues";

export type ShowcaseForm = ReturnType<typeof useShowcaseForm>;

/** Form for a new showcase, or for the one being edited. */
export function useShowcaseForm(channelId: number) {
  const { t } = useTranslation();
  const form = useItemForm({
    queryKey: channelsKeys.showcases(useUserId(), channelId),
    queryFn: () => channelService.listShowcases(channelId),
    fill: (showcases, id) => {
      const showcase = showcases.find(({ ID }) => ID === id);
      return showcase ? readShowcase(showcase) : emptyShowcase;
    },
    write: writeShowcase,
    save: (showcase, id) =>
      id
        ? channelService.updateShowcase(channelId, id, showcase)
        : channelService.createShowcase(channelId, { ...showcase, isActive: true }),
    onSaved: (id) => {
      const message = t(`portal.channelManage.alerts.${id ? "showcaseUpdated" : "showcaseAdded"}`);
      void dialog.alert({ title: t("common.done"), message });
    },
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseSaveFailed"),
  });
  const { check, formOf } = useFault<ShowcaseValues>();
  const submit = () => check(form.values && findFault(form.values), form.save.run);
  return { ...form, formOf, submit };
}
