import { useTranslation } from "core/language/useTranslation";
import type { Action } from "core/query/useAction";
import { useFault } from "core/ui/FormField";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import Save from "lucide-react-native/icons/save";
import type { ReactNode } from "react";
import { ServicesScreen } from "../../ServicesScreen";
import { CoverField } from "./CoverField";
import { MainFields } from "./MainFields";
import { findFault, findTariffMistake, type ServiceValues } from "./serviceValues";
import { TariffFields } from "./TariffFields";

interface Props {
  kind: "create" | "edit";
  /** Undefined until the service has loaded. */
  values: ServiceValues | undefined;
  onChange: (changes: Partial<ServiceValues>) => void;
  save: Action<[]>;
  /** Shown instead of the fields until then. */
  children?: ReactNode;
}

/** Form for a service's texts and tariffs. */
export function ServiceForm({ kind, values, onChange, save, children }: Props) {
  const { t } = useTranslation();
  const { check, formOf } = useFault<ServiceValues>();
  const findMistake = (values: ServiceValues) => {
    const mistake = findTariffMistake(values);
    if (!mistake) return undefined;
    return { text: { sentence: t(`portal.createService.alerts.${mistake.text}`, { index: mistake.index }) } };
  };
  const press = () => check(values && (findFault(values) ?? findMistake(values)), save.run);
  const header = (
    <Header
      title={t(`portal.createService.header.${kind}Title`)}
      detail={t(`portal.createService.header.${kind}Subtitle`)}
      actions={
        <IconButton
          filled
          icon={Save}
          label={t("common.save")}
          onPress={press}
          busy={save.isRunning}
          disabled={!values}
        />
      }
    />
  );
  if (!values) return <ServicesScreen header={header}>{children}</ServicesScreen>;
  const form = formOf(values, onChange, kind === "create" && save.isRunning);
  return (
    <ServicesScreen header={header} scroll>
      <CoverField form={form} />
      <MainFields form={form} />
      <TariffFields form={form} />
    </ServicesScreen>
  );
}
