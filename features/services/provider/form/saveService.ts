import { ifThere } from "core/api/failure";
import type { BookableService, ServiceTariff, TariffRequest } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import type { ServiceDraft } from "./serviceValues";

/**
 * Saves a service, then its changed tariffs one by one. `onCreated` receives the id of a new service before its
 * tariffs are sent, so that a retry continues with the same service.
 */
export async function saveService(
  { tariffs, ...texts }: ServiceDraft,
  stored: BookableService | null,
  onCreated: (serviceId: number) => void,
): Promise<void> {
  const { formats, scheduleType } = stored ?? { formats: ["individual"], scheduleType: "booking" };
  const service = { ...texts, formats: JSON.stringify(formats), scheduleType };
  const id = stored?.id ?? (await servicesService.createService(service)).id;
  if (stored) await servicesService.updateService(id, service);
  else onCreated(id);

  const left = new Map(stored?.tariffs.map((tariff) => [String(tariff.id), tariff]));
  for (const { key, tariff } of tariffs) {
    await saveTariff(id, tariff, left.get(key));
    left.delete(key);
  }
  for (const tariff of left.values()) await ifThere(servicesService.deleteTariff(tariff.id));
}

async function saveTariff(serviceId: number, tariff: TariffRequest, stored?: ServiceTariff) {
  if (!stored) await servicesService.addTariff(serviceId, tariff);
  else if (describe(stored) !== describe(tariff)) await servicesService.updateTariff(stored.id, tariff);
}

const describe = ({ name, price, durationMinutes, sessionsCount, isDefault }: TariffRequest) =>
  JSON.stringify([name, price, durationMinutes, sessionsCount, isDefault]);
