import { isDeclined } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import type { PickedFile } from "platform/files.types";
import { useRef, useState } from "react";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";
import { ServiceForm } from "./ServiceForm";
import { saveService } from "./saveService";
import { createValues, readValues, writeValues } from "./serviceValues";

/** Creates a service, or edits the one with the given id. */
export default function CreateServiceScreen({ serviceId }: { serviceId?: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  /** Set once the server has created the service, even if saving the tariffs then fails. */
  const id = useRef(serviceId);
  const [start] = useState(() => createValues(t("portal.createService.tariffs.defaultName")));
  const { values, change, save, query } = useRecordForm({
    queryKey: [...servicesKeys.all(userId), "form", serviceId],
    queryFn: async () => (id.current ? servicesService.getServiceById(id.current) : null),
    fill: (service) => (service ? readValues(service, start.tariffs) : start),
    pictures: { cover: sendCover },
    write: writeValues,
    save: (draft, _, stored) =>
      saveService(draft, stored, (created) => {
        id.current = created;
      }),
    // If the tariffs failed to save after the service was created, the form offers the default ones again.
    isDue: (service) => service?.tariffs.length === 0,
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

/** Returns undefined if the upload fails, so that the texts are saved all the same. */
const sendCover = ({ uri }: PickedFile): Promise<string | undefined> =>
  servicesService.uploadServicePhoto(uri).catch((error) => {
    if (isDeclined(error)) throw error;
    log.failure("Photo upload failed:", error);
    showFailure(undefined, "chat.uploadError");
    return undefined;
  });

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
