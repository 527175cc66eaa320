import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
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
import { createTariff, createValues, readValues, type ServiceValues, writeValues } from "./serviceValues";

/** A new service, or the one that is to be changed. */
export default function CreateServiceScreen({ serviceId }: { serviceId?: number }) {
  return serviceId ? <EditService serviceId={serviceId} /> : <NewService />;
}

function NewService() {
  const { t } = useTranslation();
  const userId = useUserId();
  const [saver] = useState(() => new ServiceSaver());
  const [start] = useState(() => createValues(t("portal.createService.tariffs.defaultName")));
  const [values, setValues] = useState(start);
  const save = useAction(async () => tellOfCover(await saver.save(writeValues(values))), {
    invalidates: [servicesKeys.all(userId)],
    whileOpen: true,
    onSuccess: useEnding("created"),
    onFailure: tellFailure,
  });
  useUnsavedWords(values !== start, save.isRunning);
  const change = (changes: Partial<ServiceValues>) => setValues((now) => ({ ...now, ...changes }));
  return <ServiceForm kind="create" values={values} onChange={change} save={save} />;
}

function EditService({ serviceId }: { serviceId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [saver] = useState(() => new ServiceSaver(serviceId));
  const [first] = useState(() => createTariff(t("portal.createService.tariffs.defaultName"), "500", true));
  const { values, change, save, query } = useRecordForm({
    queryKey: [...servicesKeys.all(userId), "form", serviceId],
    queryFn: () => servicesService.getServiceById(serviceId),
    fill: (service) => readValues(service, first, saver.keyOf),
    write: writeValues,
    save: async (draft, _, stored) => tellOfCover(await saver.save(draft, stored)),
    invalidates: [servicesKeys.all(userId)],
    whileOpen: true,
    onSaved: useEnding("saved"),
    onFailure: tellFailure,
  });
  return (
    <ServiceForm kind="edit" values={values} onChange={change} save={save}>
      <ReadState query={query} failedText={t("portal.createService.alerts.loadFailed")} />
    </ServiceForm>
  );
}

const tellFailure = (error: unknown) => showFailure(error, "portal.createService.alerts.saveFailed");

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
