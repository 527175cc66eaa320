import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { SwitchRow } from "core/ui/SwitchRow";
import { useState } from "react";
import type { VideoTariff } from "../circleRecords";
import { type VideoTariffRequest, videoCirclesService } from "../videoCirclesService";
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
  const titleOf = useTariffTitle();
  const [before] = useState(() => fillTariff(tariff));
  const [values, setValues] = useState(before);
  const change = (changes: Partial<TariffValues>) => setValues((now) => ({ ...now, ...changes }));
  const tell = (message: string) => void dialog.alert({ title: t("common.error"), message });

  const save = useAction(
    (wish: VideoTariffRequest): Promise<unknown> =>
      tariff
        ? videoCirclesService.updateVideoTariff(tariff.id, wish)
        : videoCirclesService.createVideoTariff(wish),
    { onSuccess: onSaved, onFailure: () => tell(t("videoTariffs.errorSave")) },
  );
  const submit = () => {
    const wish = readTariff(values);
    if (wish) void save.run(wish);
    else tell(t("videoTariffs.validationError"));
  };

  return (
    <Sheet
      title={t(tariff ? "videoTariffs.editTariff" : "videoTariffs.newTariff")}
      onClose={onClose}
      isUnsaved={JSON.stringify(values) !== JSON.stringify(before)}
      isSending={save.isRunning}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={save.isRunning} onPress={onClose} />
          <Button title={t("common.save")} busy={save.isRunning} onPress={submit} />
        </ButtonRow>
      }
    >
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
    </Sheet>
  );
}
