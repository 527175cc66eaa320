import { isDeclined, isGone } from "core/api/failure";
import { type Picture, storePicture } from "core/files/pictures";
import { log } from "core/log";
import type { BookableService, TariffRequest } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import type { ServiceDraft } from "./serviceValues";

/**
 * Brings a service and its tariffs to the server, one by one. It remembers what has arrived: after a failure the next try
 * sends only what is missing, and no second service comes into being.
 */
export class ServiceSaver {
  #serviceId: number | undefined;
  /** What the server has, by the keys in the form. */
  #tariffs = new Map<string, { id: number; sent: string }>();

  constructor(serviceId?: number) {
    this.#serviceId = serviceId;
  }

  /** A tariff that has arrived keeps the key which it was given here. */
  readonly keyOf = (id: number): string =>
    [...this.#tariffs].find(([, tariff]) => tariff.id === id)?.[0] ?? String(id);

  /**
   * Takes the whole service, and the one that the server has now, if it had it before. False when only the cover could not be
   * sent.
   */
  async save({ cover, tariffs, ...texts }: ServiceDraft, stored?: BookableService): Promise<boolean> {
    if (stored)
      this.#tariffs = new Map(
        stored.tariffs.map((tariff) => [this.keyOf(tariff.id), { id: tariff.id, sent: describe(tariff) }]),
      );
    const coverImageUrl = cover ? await sendCover(cover) : undefined;
    const { formats, scheduleType } = stored ?? { formats: ["individual"], scheduleType: "booking" };
    const service = {
      ...texts,
      coverImageUrl: coverImageUrl ?? (stored?.coverImageUrl || undefined),
      formats: JSON.stringify(formats),
      scheduleType,
    };
    if (this.#serviceId) await servicesService.updateService(this.#serviceId, service);
    else this.#serviceId = (await servicesService.createService(service)).id;
    for (const { key, tariff } of tariffs) await this.#saveTariff(this.#serviceId, key, tariff);
    const kept = tariffs.map(({ key }) => key);
    for (const key of [...this.#tariffs.keys()]) if (!kept.includes(key)) await this.#deleteTariff(key);
    return !cover || coverImageUrl !== undefined;
  }

  async #saveTariff(serviceId: number, key: string, tariff: TariffRequest) {
    const known = this.#tariffs.get(key);
    const sent = describe(tariff);
    if (known?.sent === sent) return;
    if (known) await servicesService.updateTariff(known.id, tariff);
    const id = known?.id ?? (await servicesService.addTariff(serviceId, tariff)).id;
    this.#tariffs.set(key, { id, sent });
  }

  async #deleteTariff(key: string) {
    const known = this.#tariffs.get(key);
    if (!known) return;
    // Perhaps the last try has deleted it, and only the answer was lost.
    await servicesService.deleteTariff(known.id).catch((error) => {
      if (!isGone(error)) throw error;
    });
    this.#tariffs.delete(key);
  }
}

const describe = ({ name, price, durationMinutes, sessionsCount, isDefault }: TariffRequest) =>
  JSON.stringify([name, price, durationMinutes, sessionsCount, isDefault]);

/** Nothing when it fails: the words matter more than the picture. */
async function sendCover(cover: Picture): Promise<string | undefined> {
  try {
    return await storePicture(cover, ({ uri }) => servicesService.uploadServicePhoto(uri));
  } catch (error) {
    if (isDeclined(error)) throw error;
    log.failure("Photo upload failed:", error);
    return undefined;
  }
}
