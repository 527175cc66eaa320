import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { SwitchRow } from "core/ui/SwitchRow";
import { ReadState } from "core/ui/states";
import type { VideoTariff } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";
import { fillTariff, readTariff, type TariffValues, tariffCodes } from "./tariffValues";
import { useTariffTitle } from "./useTariffTitle";

interface Props {
  /** None for a new one. */
  tariff?: VideoTariff;
  /** Also when the sheet was closed meanwhile. */
  onSaved: () => void;
  onClose: () => void;
}

export function TariffSheet({ tariff, onSaved, onClose }: Props) {
  const { t } = useTranslation();
  const tell = (text: TextKey) => void dialog.alert({ title: t("common.error"), message: t(text) });
  const { values, change, save, query, isUnsaved } = useRecordForm({
    queryKey: circlesKeys.tariffs(useUserId()),
    queryFn: videoCirclesService.getVideoTariffs,
    fill: (tariffs) => fillTariff(tariffs.find(({ id }) => id === tariff?.id) ?? tariff),
    write: (values) => values,
    save: async (_, all) => {
      const wish = readTariff(all);
      if (!wish) return;
      await (tariff
        ? videoCirclesService.updateVideoTariff(tariff.id, wish)
        : videoCirclesService.createVideoTariff(wish));
    },
    onSaved,
    onFailure: () => tell("videoTariffs.errorSave"),
  });
  const submit = () =>
    values && readTariff(values) ? void save.run() : tell("videoTariffs.validationError");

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
      {values ? <TariffFields values={values} onChange={change} /> : <ReadState query={query} />}
    </Sheet>
  );
}

interface FieldsProps {
  values: TariffValues;
  onChange: (changes: Partial<TariffValues>) => void;
}

function TariffFields({ values, onChange: change }: FieldsProps) {
  const { t } = useTranslation();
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
      <Field
        label={t("videoTariffs.priceQmx")}
        value={values.price}
        onChange={(price) => change({ price })}
        keyboardType="decimal-pad"
      />
      <Field
        label={t("videoTariffs.durationMinutes")}
        value={values.duration}
        onChange={(duration) => change({ duration })}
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
