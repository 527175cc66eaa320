import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { useState } from "react";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";
import { ServiceForm } from "./ServiceForm";
import { ServiceSaver } from "./ServiceSaver";
import { createValues, readValues, writeValues } from "./serviceValues";

/** A new service, or the one that is to be changed. */
export default function CreateServiceScreen({ serviceId }: { serviceId?: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [saver] = useState(() => new ServiceSaver(serviceId));
  const [start] = useState(() => createValues(t("portal.createService.tariffs.defaultName")));
  const { values, change, save, query } = useRecordForm({
    queryKey: [...servicesKeys.all(userId), "form", serviceId],
    queryFn: async () => (serviceId ? servicesService.getServiceById(serviceId) : null),
    fill: (service) => (service ? readValues(service, start.tariffs, saver.keyOf) : start),
    write: writeValues,
    save: async (draft, _, stored) => tellOfCover(await saver.save(draft, stored ?? undefined)),
    isNew: !serviceId,
    invalidates: [servicesKeys.all(userId)],
    whileOpen: true,
    onSaved: useEnding(serviceId ? "saved" : "created"),
    onFailure: (error) => showFailure(error, "portal.createService.alerts.saveFailed"),
  });
  return (
    <ServiceForm kind={serviceId ? "edit" : "create"} values={values} onChange={change} save={save}>
      <ReadState query={query} failedText={t("portal.createService.alerts.loadFailed")} />
    </ServiceForm>
  );
}

/** The rest is saved all the same. */
const tellOfCover = (isSent: boolean) => {
  if (!isSent) showFailure(undefined, "chat.uploadError");
};

function useEnding(outcome: "created" | "saved") {
  const { t } = useTranslation();
  const close = useClose();
  return () => {
    close();
    void dialog.alert({
      title: t(`portal.createService.alerts.${outcome}Title`),
      message: t(`portal.createService.alerts.${outcome}Text`),
    });
  };
}
