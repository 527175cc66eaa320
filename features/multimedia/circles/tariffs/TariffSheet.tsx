import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { type Form, FormField, useFault } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import type { VideoTariff } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";
import { fillTariff, findFault, readTariff, type TariffValues, tariffCodes } from "./tariffValues";
import { useTariffTitle } from "./useTariffTitle";

interface Props {
  /** Undefined for a new one. */
  tariff?: VideoTariff;
  /** Also called if the sheet has been closed meanwhile. */
  onSaved: () => void;
  onClose: () => void;
}

export function TariffSheet({ tariff, onSaved, onClose }: Props) {
  const { t } = useTranslation();
  const { check, formOf } = useFault<TariffValues>();
  const { values, change, save, query, isUnsaved } = useRecordForm({
    queryKey: circlesKeys.tariffs(useUserId()),
    queryFn: videoCirclesService.getVideoTariffs,
    fill: (tariffs) => fillTariff(tariffs.find(({ id }) => id === tariff?.id) ?? tariff),
    write: (values) => values,
    save: async (all) => {
      const wish = readTariff(all);
      if (!wish) return;
      await (tariff
        ? videoCirclesService.updateVideoTariff(tariff.id, wish)
        : videoCirclesService.createVideoTariff(wish));
    },
    isNew: !tariff,
    onSaved,
    onFailure: (error) => showFailure(error, "videoTariffs.errorSave"),
  });
  const submit = () => check(values && findFault(values), save.run);

  return (
    <Sheet
      title={t(tariff ? "videoTariffs.editTariff" : "videoTariffs.newTariff")}
      onClose={onClose}
      isUnsaved={isUnsaved}
      isSending={save.isRunning}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={save.isRunning} onPress={onClose} />
          <Button title={t("common.save")} busy={save.isRunning} onPress={submit} />
        </ButtonRow>
      }
    >
      {values ? (
        <TariffFields form={formOf(values, change, !tariff && save.isRunning)} />
      ) : (
        <ReadState query={query} />
      )}
    </Sheet>
  );
}

function TariffFields({ form }: { form: Form<TariffValues> }) {
  const { t } = useTranslation();
  const { values, change } = form;
  const titleOf = useTariffTitle();
  return (
    <>
      <RadioGroup
        label={t("videoTariffs.title")}
        value={values.code}
        options={tariffCodes}
        titleOf={titleOf}
        onChange={(code) => change({ code })}
        solid
      />
      <FormField form={form} name="price" label={t("videoTariffs.priceQmx")} keyboardType="decimal-pad" />
      <FormField
        form={form}
        name="duration"
        label={t("videoTariffs.durationMinutes")}
        keyboardType="decimal-pad"
      />
      <SwitchRow
        title={t("videoTariffs.isActive")}
        value={values.isActive}
        onChange={(isActive) => change({ isActive })}
      />
    </>
  );
}
